import type { BlockViewProps } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import type { SearchBarAttributes } from '@plovista/shopify/blocks/search/SearchBarBlock';
import { startSearch } from '@plovista/shopify/blocks/search/startSearch';
import { useSearch } from '@plovista/shopify/hooks/search/useSearch';
import type { ViewStyle } from 'react-native';
import { HvnSearchInput } from './HvnSearchInput';

interface HvnSearchBarAttributes extends SearchBarAttributes {
  wholeContainerStyle?: ViewStyle;
}

/** Searches while the shopper types, and runs its action once he starts the search himself. */
export function HvnSearchBar({ attributes, onAction }: BlockViewProps<HvnSearchBarAttributes>) {
  const { label, debounceInterval, wholeContainerStyle, plovistaAction } = attributes;
  const { setQuery, suggestLoading } = useSearch();

  // An empty field leaves what was found last.
  const searchInline = (query: string) => {
    if (!query) return;
    setQuery(query);
    analytics.track('product_search_inline', { query });
  };
  return (
    <HvnSearchInput
      label={label}
      searchLoading={Boolean(suggestLoading)}
      debounceInterval={debounceInterval}
      debounceOnChange={searchInline}
      onPress={(query) => startSearch(query, plovistaAction, onAction)}
      wholeContainerStyle={wholeContainerStyle}
    />
  );
}
