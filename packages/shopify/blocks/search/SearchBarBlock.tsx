import type { BlockViewProps } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord } from '@plovista/core/types';
import { SearchBar } from '@plovista/ui/inputs/SearchBar';
import { useSearch } from '../../hooks/search/useSearch';

interface SearchBarAttributes {
  label?: string;
  debounceInterval?: number;
  /** Gets the text as its `searchQuery` and `title`. */
  plovistaAction?: ActionRecord;
}

/** Writes what is typed to the page's `searchQuery`, and runs its action once the shopper starts the search. */
export function SearchBarBlock({ attributes, onAction }: BlockViewProps<SearchBarAttributes>) {
  const { label, debounceInterval, plovistaAction } = attributes;
  const { setQuery, suggestLoading } = useSearch();

  const search = (query: string) => {
    analytics.track('product_search', { query });
    emitEvent('product.search', query);
    const params = { ...plovistaAction?.params, title: query, searchQuery: query };
    void onAction?.({ ...plovistaAction, params });
  };

  return (
    <SearchBar
      label={label}
      searchLoading={Boolean(suggestLoading)}
      debounceInterval={debounceInterval}
      debounceOnChange={setQuery}
      onPress={search}
    />
  );
}
