/*
 * Draws a collection's page as a single products grid, built from the block's own attributes and
 * fed with the page's data.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { GridLayout } from './gridItems';

/**
 * Spread before the block's attributes, so a layout set there replaces this one whole.
 */
const defaultLayoutConfig: GridLayout = { id: 'default', numColumns: 2, spanEvery: 5 };

/** The grid of a collection's page. */
export function CollectionWrapper({ attributes, BlocksView, blockData, ...props }: BlockViewProps) {
  if (!BlocksView) return null;
  // These two belong to the wrapper and aren't handed on to the grid.
  const { blockItem, __plovistaCustomStyles, ...own } = attributes;
  const grid = {
    name: 'shopify/products-collection',
    clientId: 'product-collection-block',
    // They have been evaluated.
    attributes: { defaultLayoutConfig, ...own, ___excludeParsing: Object.keys(own) },
  };
  return <BlocksView {...props} customBlockData={blockData} inAppPage={{ blocks: [grid] }} />;
}
