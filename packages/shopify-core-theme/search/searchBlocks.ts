import type { BlockTable } from '@plovista/core/types';
import { CollectionSuggest } from './CollectionSuggest';
import { SearchBlock } from './SearchBlock';
import { SearchSuggest } from './SearchSuggest';

/** The parts of the search page. They meet in what is typed, `searchInputValue`, and in `predictiveResults`. */
export const searchBlocks: BlockTable = {
  'shopify/collection-suggest': () => CollectionSuggest,
  'shopify/search-block': () => SearchBlock,
  'shopify/search-suggest': () => SearchSuggest,
};
