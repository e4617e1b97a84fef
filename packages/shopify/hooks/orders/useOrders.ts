/*
 * Loads orders page by page with the access token from the app's storage, and reads from each
 * response whether more follow.
 */
import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { ShopifyDataSourceConfig } from '../../data/requests/ShopifyDataSourceConfig';
import type { OrderEdge } from './orderRecords';

const readPageInfo = (response: unknown) =>
  valueAt(response, 'data.data.customer.orders.pageInfo') as { hasNextPage?: boolean } | undefined;

/**
 * One shared array, so that a guest's list keeps its identity between drawings.
 */
const none: OrderEdge[] = [];

/** The customer's orders, newest first, page after page. A guest has none. */
export function useOrders({ limit }: { limit?: number } = {}) {
  const accessToken = useAppStorage((state) => state.user?.accessToken);
  // A limit of 0 or none leaves `ordersLimit` out of the request.
  const [state, { list: orderList }] = useInfiniteDataSource<OrderEdge>({
    dataSource: ShopifyDataSourceConfig.Orders({ accessToken, ...(limit && { ordersLimit: limit }) }),
    enabled: Boolean(accessToken),
    pageInfoExtractor: readPageInfo,
  });
  // Without a token, any list the query still holds is not handed on.
  return { ...state, orderList: accessToken ? orderList : none };
}
