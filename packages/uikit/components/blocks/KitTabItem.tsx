import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import type { BlockViewProps } from '@plovista/app/types';

/** What a tab shows. */
export const KitTabItem = ({
  innerBlocks,
  BlocksView,
  onAction,
}: Pick<BlockViewProps, 'innerBlocks' | 'BlocksView' | 'onAction'>) => (
  <InnerBlocks innerBlocks={innerBlocks} BlocksView={BlocksView} onAction={onAction} pageAttributes={{}} />
);
