import type { BlockView } from '@plovista/core/types';
import { ConditionBlock, ConditionBlockItem } from './ConditionBlock';

/** Blocks that show only to some customers, or on some phones. */
export const conditionBlocks: Record<string, BlockView> = {
  'plovista/app-condition-block': ConditionBlock,
  'plovista/app-condition-block-item': ConditionBlockItem,
};
