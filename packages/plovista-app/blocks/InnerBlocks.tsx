import { readBlocks } from '@plovista/core/pages/readPage';
import type { PageAttributes } from '../page/pageAttributes';
import type { BlocksViewProps, BlockViewProps } from '../types';

interface InnerBlocksProps
  extends Pick<BlockViewProps, 'BlocksView' | 'onAction'>,
    Pick<BlocksViewProps, 'customBlockData'> {
  /** Those of the view, or others in their place. */
  innerBlocks?: unknown;
  /** How they are laid out, as the attributes of a page say it; one below the other where nothing is said. */
  pageAttributes?: PageAttributes;
}

const oneBelowTheOther: PageAttributes = { renderType: 'normal' };

/**
 * Draws the inner blocks of a block. They show the data of the page, or `customBlockData`: a view passes its own
 * `blockData` there to share it with them.
 */
export function InnerBlocks({
  innerBlocks,
  pageAttributes = oneBelowTheOther,
  customBlockData,
  BlocksView,
  onAction,
}: InnerBlocksProps) {
  return BlocksView ? (
    <BlocksView
      inAppPage={{ blocks: readBlocks(innerBlocks), attributes: { ...pageAttributes } }}
      customBlockData={customBlockData}
      onAction={onAction}
    />
  ) : null;
}
