import type { BlockTable } from '@plovista/core/types';
import { SearchBarBlock } from './SearchBarBlock';
import { EmptySearchQuery, SearchResult } from './SearchResult';

/** The parts of a page that searches by its variable `searchQuery`. */
export const searchBlocks: BlockTable = {
  'shopify/empty-search-query': () => EmptySearchQuery,
  'shopify/search-bar': () => SearchBarBlock,
  'shopify/search-result': () => SearchResult,
};
