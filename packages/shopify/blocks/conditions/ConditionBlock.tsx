import type { BlockViewProps } from '@plovista/app/types';
import type { Condition } from '../../hooks/conditions/isVisible';
import { useCondition } from '../../hooks/conditions/useCondition';

/** Its inner blocks one below the other. Those that depend on something are `ConditionBlockItem`s. */
export function ConditionBlock({
  innerBlocks,
  BlocksView,
  onAction,
}: Pick<BlockViewProps, 'innerBlocks' | 'BlocksView' | 'onAction'>) {
  return BlocksView ? (
    <BlocksView
      inAppPage={{ blocks: innerBlocks, attributes: { renderType: 'normal' } }}
      onAction={onAction}
    />
  ) : null;
}

/** The same while its condition holds. */
export function ConditionBlockItem(props: BlockViewProps<Condition>) {
  return useCondition(props).isBlockVisible ? <ConditionBlock {...props} /> : null;
}
