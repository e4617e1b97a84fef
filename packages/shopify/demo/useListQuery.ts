import { usePageState } from '@plovista/core/state/pageState';
import { useSearch } from '../hooks/search/useSearch';

interface OpenedSearch {
  searchQuery?: string;
  search?: string;
}

/** The search that the page shows: the shopper's last one, else the one that it was opened with. */
export function useSearchedText(): string {
  const { query } = useSearch();
  const opened = usePageState((state) => state.blockData) as OpenedSearch | null | undefined;
  return typeof query === 'string' ? query : (opened?.searchQuery ?? opened?.search ?? '');
}

/** What the page lists: the results of a search, else what the page was opened for. */
export function useListQuery() {
  const searchQuery = useSearchedText();
  const params = usePageState((state) => state.currentAction?.params);
  return searchQuery ? { searchQuery } : params;
}
