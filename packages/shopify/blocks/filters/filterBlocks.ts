import type { BlockTable } from '@plovista/core/types';
import { CollectionSortFilter } from './CollectionSortFilter';
import { Filter } from './Filter';

/** What filters and sorts a list of products. */
export const filterBlocks: BlockTable = {
  'shopify/collection-filter': () => Filter,
  'shopify/collection-sort-filter': () => CollectionSortFilter,
};
