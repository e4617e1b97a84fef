import { valueAt } from '@plovista/core/dataSources/values';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useEffect } from 'react';
import type { PredictiveResults } from './usePredictiveSearch';

/** The search that the page shows the results of. */
export function useSearch() {
  const query = usePageState((state) => state.searchQuery);
  const suggestLoading = usePageState((state) => state.suggestLoading);
  const searchResultCount = usePageState((state) =>
    valueAt(state.dataSourceResponse, 'productList.data.data.products.totalCount'),
  );
  const page = usePageStateApi();
  return {
    query,
    suggestLoading,
    searchResultCount,
    /** Other words bring other products, which the choice made among the former ones need not fit. */
    setQuery(text: string) {
      const { searchQuery, filter, setPageState } = page.getState();
      const startsAfresh = filter && text !== searchQuery;
      setPageState({
        searchQuery: text,
        ...(startsAfresh ? { filter: null, crear_all_filters: true } : null),
      });
    },
  };
}

/** For whoever loads what the search finds: its field shows that this is under way. */
export function useSearchLoading(isLoading: boolean): void {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  useEffect(() => setPageStateVar('suggestLoading', isLoading), [isLoading, setPageStateVar]);
}

/** The text in the search box. */
export function useSearchQuery() {
  const searchQuery = usePageState((state) => state.searchInputValue || '') as string;
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  return { searchQuery, setSearchQuery: (text: string) => setPageStateVar('searchInputValue', text) };
}

/** What the shop suggests for it. */
export function useSearchResult() {
  const query = usePageState((state) => state.searchQuery);
  const suggestionsResponse = usePageState((state) => state.suggestionsResponse);
  const predictiveSearchResult = usePageState((state) => state.predictiveResults) as
    | PredictiveResults
    | undefined;
  return { query, suggestionsResponse, predictiveSearchResult };
}

/** The terms that a search service suggests, when it has any. */
export function useSearchSuggest({ blockData }: { blockData?: unknown }) {
  const terms = valueAt(blockData, 'data.terms') as { items?: unknown[] } | undefined;
  return { data: blockData, terms: terms?.items?.length ? terms : [] };
}
