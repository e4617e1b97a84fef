import { valueAt } from '@plovista/core/dataSources/values';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import { useSearch, useSearchResult } from '../../hooks/search/useSearch';

/** The names under `products` of what a search service suggests. */
function suggestedProducts(response: unknown): string[] {
  const products = valueAt(response, 'products');
  const labels = Array.isArray(products) ? products.map((product) => valueAt(product, 'label')) : [];
  return labels.filter((label) => typeof label === 'string');
}

/** Says what was searched for, how many products there are, and which ones are suggested. */
export function SearchResult() {
  const { query, searchResultCount } = useSearch();
  const { suggestionsResponse } = useSearchResult();
  if (!query) return null;
  return (
    <View>
      <ThemeText>{`SearchResult for ${query}`}</ThemeText>
      {typeof searchResultCount === 'number' && <ThemeText>{`Products ${searchResultCount}`}</ThemeText>}
      {suggestedProducts(suggestionsResponse).map((label, index) => (
        <ThemeText key={index}>{label}</ThemeText>
      ))}
    </View>
  );
}

/** Shows until something is searched for. */
export function EmptySearchQuery() {
  const { query } = useSearch();
  return query ? null : (
    <View>
      <ThemeText>EmptySearchQuery</ThemeText>
    </View>
  );
}
