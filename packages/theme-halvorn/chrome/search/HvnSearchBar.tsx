import type { BlockViewProps } from '@plovista/app/types';
import { analytics } from '@plovista/core/analytics/analytics';
import type { SearchBarAttributes } from '@plovista/shopify/blocks/search/SearchBarBlock';
import { startSearch } from '@plovista/shopify/blocks/search/startSearch';
import { useSearch } from '@plovista/shopify/hooks/search/useSearch';
import { useEffect, useEffectEvent } from 'react';
import type { ViewStyle } from 'react-native';
import { HvnSearchInput } from './HvnSearchInput';

interface HvnSearchBarAttributes extends SearchBarAttributes {
  /** What is searched for as the page opens. */
  defaultText?: string;
  wholeContainerStyle?: ViewStyle;
}

/** Searches while the shopper types, and runs its action once he starts the search himself. */
export function HvnSearchBar({ attributes, onAction }: BlockViewProps<HvnSearchBarAttributes>) {
  const { defaultText, label, debounceInterval, wholeContainerStyle, plovistaAction } = attributes;
  const { setQuery, suggestLoading } = useSearch();
  const searchAtFirst = useEffectEvent(() => {
    if (defaultText) setQuery(defaultText);
  });
  useEffect(() => searchAtFirst(), []);

  /** What was found for the last text is no answer to none. */
  const clear = (text: string) => {
    if (!text) setQuery(text);
  };
  const searchInline = (query: string) => {
    if (!query) return;
    setQuery(query);
    analytics.track('product_search_inline', { query });
  };
  return (
    <HvnSearchInput
      defaultText={defaultText}
      setFocus={!defaultText}
      label={label}
      searchLoading={Boolean(suggestLoading)}
      debounceInterval={debounceInterval}
      onChange={clear}
      debounceOnChange={searchInline}
      onPress={(query) => startSearch(query, plovistaAction, onAction)}
      wholeContainerStyle={wholeContainerStyle}
    />
  );
}
