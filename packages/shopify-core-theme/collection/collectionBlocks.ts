import type { BlockView } from '@plovista/core/types';
import { CollectionFilter } from './CollectionFilter';
import { ProductsCollection } from './ProductsCollection';

/** Lists of products in the theme's own grid. */
export const collectionBlocks: Record<string, BlockView> = {
  'plovista/shopify-collection-filter': CollectionFilter,
  'shopify/products-collection': ProductsCollection,
};
