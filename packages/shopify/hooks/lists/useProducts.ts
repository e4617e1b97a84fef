/*
 * Builds a request from a product query and loads it through `useInfiniteDataSource`, which reads
 * how to go on from `readPageInfo`; the loaded edges come back as `productList` beside the rest of
 * the state.
 */
import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { isEmpty } from '@plovista/core/dataSources/values';
import type { UnknownRecord } from '@plovista/core/types';
import omitBy from 'lodash/omitBy';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import type { FilterSelection } from '../../data/fields/filters';
import { buildProductRequest, type ProductQuery, readPageInfo } from './productRequest';

interface ProductsOptions extends UnknownRecord {
  query?: ProductQuery;
  filters?: FilterSelection | null;
  sort?: unknown;
  limit?: number;
  surface?: string;
}

/** A list of products, page after page. It waits while its query names none. */
export function useProducts({ query, filters, sort, ...options }: ProductsOptions) {
  // Filters and sort were taken out of `options` above, so they travel as `filterParams`, not
  // within the request built here.
  const dataSource = buildProductRequest(query, options);
  const [state, { list: productList }] = useInfiniteDataSource<ProductEdge>({
    dataSource,
    enabled: Boolean(dataSource),
    filterParams: omitBy({ filter: filters, sort, searchQuery: query?.searchQuery }, isEmpty),
    pageInfoExtractor: readPageInfo,
  });
  return { ...state, productList };
}
