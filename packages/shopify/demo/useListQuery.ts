import { usePageState } from '@plovista/core/state/pageState';
import { useSearch } from '../hooks/search/useSearch';

/** What the page lists: what the shopper has searched for, else what the page was opened for. */
export function useListQuery() {
  const { query } = useSearch();
  const params = usePageState((state) => state.currentAction?.params);
  return typeof query === 'string' && query ? { searchQuery: query } : params;
}
