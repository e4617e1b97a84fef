import type { BlockViewProps } from '../../types';

/** Its inner blocks as a list. */
export const MenuBlock = ({ innerBlocks, BlocksView, onAction }: BlockViewProps) =>
  BlocksView ? <BlocksView inAppPage={{ blocks: innerBlocks, attributes: {} }} onAction={onAction} /> : null;
