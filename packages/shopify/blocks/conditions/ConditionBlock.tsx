import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import type { BlockViewProps } from '@plovista/app/types';
import type { Condition } from '../../hooks/conditions/isVisible';
import { useCondition } from '../../hooks/conditions/useCondition';

/** Its inner blocks one below the other. Those that depend on something are `ConditionBlockItem`s. */
export const ConditionBlock = (props: BlockViewProps) => <InnerBlocks {...props} />;

/** The same while its condition holds. */
export function ConditionBlockItem(props: BlockViewProps<Condition>) {
  return useCondition(props).isBlockVisible ? <InnerBlocks {...props} /> : null;
}
