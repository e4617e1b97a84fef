import { listLife, useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { type PageState, usePageState } from '@plovista/core/state/pageState';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { isShopifyId, shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { readPageInfo } from '@plovista/shopify/hooks/lists/productRequest';

/** The id of the page's collection. The action that opened the page may name it before the shop has told of it. */
function collectionIdOf({ blockData, currentAction }: PageState): unknown {
  const asked = shopifyIdHelper(currentAction?.params?.collectionId);
  return valueAt(blockData, 'collection.id') ?? (isShopifyId(asked) ? asked : undefined);
}

/**
 * The products of the page's collection or search as the shopper has filtered and sorted them, page after page. Whoever
 * asks on the same page shares one answer.
 */
export function useGridProducts(isSearch: boolean) {
  const filter = usePageState((state) => state.filter);
  const sort = usePageState((state) => state.sort);
  const searchQuery = usePageState((state) => state.searchQuery);
  const collectionId = usePageState(collectionIdOf);
  // A link may lead to a part of the collection, such as what has a tag.
  const filters = usePageState((state) => state.currentAction?.params?.filters);
  const { ProductsBySearch, ProductsByCollection } = ShopifyDataSourceConfig;
  const dataSource = isSearch
    ? ProductsBySearch({ searchQuery })
    : ProductsByCollection({ collectionId, filters });
  const filterParams = { filter, searchQuery, sort };
  const listKey = JSON.stringify([collectionId, filterParams]);
  const [query, { list }] = useInfiniteDataSource<ProductEdge>({
    dataSource,
    enabled: true,
    filterParams,
    pageInfoExtractor: readPageInfo,
    staleTime: listLife,
  });
  const firstPage = query.data?.pages[0];
  return {
    query,
    products: list,
    /** Nothing was asked for: there is no word to search for. */
    isIdle: !dataSource,
    /** Another one belongs to another list. */
    listKey,
    /** Only some sources count what they have found. */
    totalCount: valueAt(firstPage, 'data.data.products.totalCount'),
    /** Some search services say with the products by what they can be filtered. */
    filters: valueAt(firstPage, 'data.data.products.filters') as FilterGroup[] | null | undefined,
  };
}

export type GridQuery = ReturnType<typeof useGridProducts>['query'];
