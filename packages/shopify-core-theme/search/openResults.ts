import { emitEvent } from '@plovista/core/hooks/events';
import { ShopifyNavigation } from '@plovista/shopify/actions/navigation/ShopifyNavigation';

/** Searches for exactly this text. The page with the results takes the place of the one that searches. */
export function openResults(query: string): void {
  emitEvent('product.search', query);
  void ShopifyNavigation.openProductSearchResult({ query, pageTitle: query });
}
