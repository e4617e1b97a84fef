import type { BlockTable } from '@plovista/core/types';
import { ConditionBlock, ConditionBlockItem } from './ConditionBlock';

/** Blocks that show only to some customers, or on some phones. */
export const conditionBlocks: BlockTable = {
  'plovista/app-condition-block': () => ConditionBlock,
  'plovista/app-condition-block-item': () => ConditionBlockItem,
};
