import type { BlockView } from '@plovista/core/types';
import { CollectionSortFilter } from './CollectionSortFilter';
import { Filter } from './Filter';

/** What filters and sorts a list of products. */
export const filterBlocks: Record<string, BlockView> = {
  'shopify/collection-filter': Filter,
  'shopify/collection-sort-filter': CollectionSortFilter,
};
