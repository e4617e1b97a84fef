import { valueAt } from '@plovista/core/dataSources/values';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import isEmpty from 'lodash/isEmpty';

interface Recipe {
  methodName: string;
  /** Where the items stand in the data of an answer. Without it the whole answer counts. */
  items?: string;
  pageInfo?: string;
  /** Parameters of which at least one must be a text, list or record that is not empty. */
  needs?: string[];
}

type RequestBuilder = (params?: UnknownRecord) => DataSourceRecord | undefined;

const dataAt = (path: string) => (response: unknown) => valueAt(response, `data.data.${path}`);

function builder({ methodName, items, pageInfo, needs }: Recipe): RequestBuilder {
  const extractors = {
    dataExtractor: items ? dataAt(items) : (response: unknown) => response,
    ...(pageInfo && { pageInfoExtractor: dataAt(pageInfo) as DataSourceRecord['pageInfoExtractor'] }),
  };
  return (params = {}) =>
    needs?.every((name) => isEmpty(params[name]))
      ? undefined
      : { source: 'shopify', methodName, params, ...extractors };
}

/**
 * The requests that screens make of the shop, for `useDataSourceV2` and `useInfiniteDataSource`. A builder gives
 * nothing while the parameters that its request needs are missing, which keeps the query switched off.
 */
export const ShopifyDataSourceConfig = {
  Reviews: builder({ methodName: 'getReviews', items: 'judgemeReviews.reviews', needs: ['productId'] }),
  Orders: builder({ methodName: 'orders', items: 'customer.orders.edges' }),
  Product: builder({ methodName: 'product', items: 'product' }),
  ProductsByCollection: builder({
    methodName: 'products',
    items: 'products.edges',
    pageInfo: 'products.pageInfo',
    needs: ['collectionHandle', 'collectionId'],
  }),
  ProductsByIdHandles: builder({
    methodName: 'products',
    items: 'products.edges',
    needs: ['ids', 'handles'],
  }),
  ProductsBySearch: builder({ methodName: 'products', items: 'products.edges', needs: ['searchQuery'] }),
  ProductFilters: builder({ methodName: 'productFilters', items: 'collection.products.filters' }),
  ProductRecommendations: builder({ methodName: 'productRecommendations', items: 'productRecommendations' }),
  ProductsByHandles: builder({
    methodName: 'productsByHandles',
    items: 'products.edges',
    needs: ['handles'],
  }),
  ProductFiltersNext: builder({ methodName: 'productFiltersNext', items: 'collection.products.filters' }),
  ProductSort: builder({ methodName: 'productSort' }),
  ReviewSummary: builder({
    methodName: 'getReviewSummary',
    items: 'judgemeReviewCount',
    needs: ['productId'],
  }),
};
