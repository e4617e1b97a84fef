import { useDataSourceV2, useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { queryClient } from '@plovista/core/services/queryClient';
import { forgetReads } from '@plovista/core/services/sharedReads';
import { usePageState } from '@plovista/core/state/pageState';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import { readPageInfo } from '@plovista/shopify/hooks/lists/productRequest';
import { useEffect } from 'react';
import { isAwaited } from '../collection/grid/isAwaited';
import { textOf } from '../settings';

export const inStockId = (): string => textOf('in_stocks_collection_id');

/** Has what is shown of it loaded again, at the moment in which more comes into the shop. */
export function reloadStock(): void {
  forgetReads();
  const isOfStock = ({ queryKey }: { queryKey: readonly unknown[] }) =>
    valueAt(queryKey.at(-1), 'params.collectionId') === inStockId();
  // Several views may notice that moment.
  void queryClient.invalidateQueries({ predicate: isOfStock }, { cancelRefetch: false });
}

interface InStockCollection {
  id?: string;
  handle?: string;
  title?: string;
}

/** The collection of what has come into the shop. Its page finds it where collections' pages have theirs. */
export function useInStockCollection(): InStockCollection | undefined {
  const collectionId = inStockId();
  const [{ error }, { item }] = useDataSourceV2<InStockCollection | null>({
    dataSource: {
      source: 'shopify',
      methodName: 'collection',
      params: { collectionId },
      dataExtractor: (response) => valueAt(response, 'data.data.collection'),
    },
    enabled: Boolean(collectionId),
  });
  useEffect(() => {
    if (error) logError('Error fetching collection handle:', error);
  }, [error]);

  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const collection = item ?? undefined;
  useEffect(() => {
    if (collection) setPageStateVar('blockData', { collection });
  }, [collection, setPageStateVar]);
  return collection;
}

/** Its products as the shopper has filtered and sorted them, page after page. */
export function useInStockProducts() {
  const collectionId = inStockId();
  const filter = usePageState((state) => state.filter);
  const sort = usePageState((state) => state.sort);
  const dataSource = ShopifyDataSourceConfig.ProductsByCollection({ collectionId });
  const filterParams = { filter, sort };
  const [query, { list }] = useInfiniteDataSource<ProductEdge>({
    dataSource,
    enabled: Boolean(dataSource),
    filterParams,
    pageInfoExtractor: readPageInfo,
  });
  const products = list ?? [];
  return {
    query,
    products,
    /** Without a collection nothing is asked for, and nothing comes. */
    isLoading: Boolean(dataSource) && isAwaited(query, products),
    /** Another one belongs to another list. */
    listKey: JSON.stringify(filterParams),
  };
}
