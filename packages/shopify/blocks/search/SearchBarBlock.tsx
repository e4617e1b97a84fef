import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { SearchBar } from '@plovista/ui/inputs/SearchBar';
import { useSearch } from '../../hooks/search/useSearch';
import { startSearch } from './startSearch';

export interface SearchBarAttributes {
  label?: string;
  debounceInterval?: number;
  /** Gets the text as its `searchQuery` and `title`. */
  plovistaAction?: ActionRecord;
}

/** Writes what is typed to the page's `searchQuery`, and runs its action once the shopper starts the search. */
export function SearchBarBlock({ attributes, onAction }: BlockViewProps<SearchBarAttributes>) {
  const { label, debounceInterval, plovistaAction } = attributes;
  const { setQuery, suggestLoading } = useSearch();

  return (
    <SearchBar
      label={label}
      searchLoading={Boolean(suggestLoading)}
      debounceInterval={debounceInterval}
      debounceOnChange={setQuery}
      onPress={(query) => startSearch(query, plovistaAction, onAction)}
    />
  );
}
