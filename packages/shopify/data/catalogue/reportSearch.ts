import type { UnknownRecord } from '@plovista/core/types';
import { multipleProductParams } from '../analytics/productParams';
import type { StorefrontClient } from '../client/StorefrontClient';
import type { ListedProduct } from './productList';

const name = 'product_search_result';

/** Reports the first page of what a shopper's search has found. */
export function reportSearch(
  client: StorefrontClient,
  text: string,
  products: ListedProduct[],
  extra?: UnknownRecord,
): void {
  const params = multipleProductParams(products, { item_list_name: name, list_query: text });
  void client.analyticsTrack(name, params, { products, query: text, ...extra });
}
