import type { PluginRecord } from '@plovista/core/types';
import { recordSearches } from '@plovista/shopify/hooks/search/searchHistory';
import { RecentSearchItem } from './RecentSearchItem';
import { RecentSearchWrapper } from './RecentSearchWrapper';

/** Remembers what the shopper searches for, and has blocks that show it. */
export const searchHistoryPlugin: PluginRecord = {
  id: 'search-history',
  name: 'Search History',
  activate: recordSearches,
  blocks: {
    'plovista/recent-search-wrapper': () => RecentSearchWrapper,
    'plovista/recent-search-item': () => RecentSearchItem,
  },
};
