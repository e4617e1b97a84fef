import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { readPageInfo } from '@plovista/shopify/hooks/lists/productRequest';
import { useCollectionListV2 } from '@plovista/shopify/hooks/lists/useCollection';
import { useEffect } from 'react';

/** What the grid asks the shop for: the collection chosen on the page, its own, or what the page was opened for. */
export function useListParams(productParams?: UnknownRecord): UnknownRecord {
  const { currentCollection } = useCollectionListV2();
  const opened = usePageState((state) => state.currentAction?.params);
  const params = (currentCollection as UnknownRecord | undefined) ?? productParams ?? opened ?? {};
  return { ...params, surface: params.searchResult === true ? 'search-result' : 'collection-page' };
}

const products = {
  source: 'shopify',
  methodName: 'products',
  dataExtractor: (page: unknown) => valueAt(page, 'data.data.products.edges') ?? [],
};

/** The products of a list, page after page, as the shopper has filtered and sorted them. */
export function useCollectionProducts(params: UnknownRecord) {
  const filter = usePageState((state) => state.filter);
  const sort = usePageState((state) => state.sort);
  const filterParams = { filter, sort };
  const [query, { list }] = useInfiniteDataSource<ProductEdge>({
    dataSource: { ...products, params },
    enabled: true,
    filterParams,
    pageInfoExtractor: readPageInfo,
  });
  const firstPage = query.data?.pages[0];

  // Only searches count what they have found.
  const count = valueAt(firstPage, 'data.data.products.totalCount');
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  useEffect(() => {
    if (typeof count === 'number') setPageStateVar('productsCount', count);
  }, [count, setPageStateVar]);

  return { query, list, filterParams, firstPage };
}
