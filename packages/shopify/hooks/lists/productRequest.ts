import { valueAt } from '@plovista/core/dataSources/values';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import pickBy from 'lodash/pickBy';
import { ShopifyDataSourceConfig as requests } from '../../data/requests/ShopifyDataSourceConfig';

/** Names the products of a list in one of several ways; the first that is given counts. */
export interface ProductQuery {
  productIds?: string[];
  searchQuery?: string;
  collectionHandle?: string;
  collectionId?: string;
  /** Asks for what goes with this product. */
  productRecommendationId?: string;
  handles?: string[];
}

interface ListOptions extends UnknownRecord {
  limit?: number;
  surface?: string;
}

type Build = (query: ProductQuery, more: UnknownRecord) => DataSourceRecord | undefined;

/** In the order in which they are looked for. */
const builders: [keyof ProductQuery, Build][] = [
  [
    'productIds',
    // Whoever names products wants them, also those that no list shows.
    ({ productIds: ids, handles }, more) =>
      requests.ProductsByIdHandles({ ids, handles, showHiddenProducts: true, ...more }),
  ],
  ['searchQuery', ({ searchQuery }, more) => requests.ProductsBySearch({ searchQuery, ...more })],
  [
    'collectionHandle',
    ({ collectionHandle }, more) => requests.ProductsByCollection({ collectionHandle, ...more }),
  ],
  ['collectionId', ({ collectionId }, more) => requests.ProductsByCollection({ collectionId, ...more })],
  [
    'productRecommendationId',
    ({ productRecommendationId: productId }, { productsLimit: limit, ...more }) =>
      requests.ProductRecommendations({ productId, ...pickBy({ limit }), ...more }),
  ],
  ['handles', ({ handles }, more) => requests.ProductsByHandles({ handles, ...more })],
];

/** The request for a list of products; nothing when the query names none. What else is given goes along, and wins. */
export function buildProductRequest(
  query: ProductQuery = {},
  { limit, surface, ...others }: ListOptions = {},
): DataSourceRecord | undefined {
  const [, build] = builders.find(([key]) => query[key]) ?? [];
  return build?.(query, { ...pickBy({ productsLimit: limit, surface }), ...others });
}

/** Where an answer tells whether more products follow; recommendations and lists of handles don't. */
export const readPageInfo = (response: unknown) =>
  valueAt(response, 'data.data.products.pageInfo') as { hasNextPage?: boolean } | undefined;
