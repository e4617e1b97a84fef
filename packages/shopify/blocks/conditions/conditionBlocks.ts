import { blocks } from '@plovista/core/registries/blocks';
import { ConditionBlock, ConditionBlockItem } from './ConditionBlock';

export function registerConditionBlocks(): void {
  blocks.registerBlockType({ name: 'plovista/app-condition-block', View: ConditionBlock });
  blocks.registerBlockType({ name: 'plovista/app-condition-block-item', View: ConditionBlockItem });
}
