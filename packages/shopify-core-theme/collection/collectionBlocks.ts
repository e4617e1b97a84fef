import type { BlockTable } from '@plovista/core/types';
import { CollectionFilter } from './CollectionFilter';
import { ProductsCollection } from './ProductsCollection';

/** Lists of products in the theme's own grid. */
export const collectionBlocks: BlockTable = {
  'plovista/shopify-collection-filter': () => CollectionFilter,
  'shopify/products-collection': () => ProductsCollection,
};
