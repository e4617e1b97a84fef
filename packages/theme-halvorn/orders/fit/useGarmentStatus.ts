import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import { useEffect, useState } from 'react';
import { apiProductStatus, type OrderStatusRecord } from '../status/apiProductStatus';
import { readStatusRecords, sortStatusRecords } from '../status/statusRecords';
import { joinStatus, type ProductStatusEntry } from './statusEntries';

/** Where the state of garments is asked for. */
export interface OrderModule {
  order_product_status_domain_url?: string;
  order_product_status_token?: string;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** The lines of the order that the page shows, as far as the retailer knows them. */
    productStatus?: ProductStatusEntry[];
    /** All that the retailer knows of the order. */
    _orderStatusCustonAPI?: OrderStatusRecord[];
  }
}

const noRecords: OrderStatusRecord[] = [];

/**
 * Loads how far the garments of an order are, again whenever `occasion` changes, and tells the page, whose cards show
 * it. What was known stays when that fails.
 */
export function useGarmentStatus(
  module: OrderModule,
  order: OrderEdge['node'] | undefined,
  occasion: unknown,
) {
  const { order_product_status_domain_url: url, order_product_status_token: token = '' } = module;
  const [records, setRecords] = useState(noRecords);
  const setPageState = usePageState((state) => state.setPageState);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an occasion is what it is asked again for
  useEffect(() => {
    if (!url || !order?.id) return;
    let isNewest = true;
    apiProductStatus(url, token, shopifyIdHelper(order.id, true))
      .then(({ data }) => {
        if (isNewest && data.success === true) setRecords(sortStatusRecords(readStatusRecords(data.data)));
      })
      .catch((error) => logError('The state of an order could not be loaded', error));
    return () => {
      isNewest = false;
    };
  }, [url, token, order, occasion]);

  const entries = joinStatus(order?.lineItems?.edges ?? [], records);
  useEffect(() => {
    if (records.length === 0) return;
    const productStatus = joinStatus(order?.lineItems?.edges ?? [], records);
    setPageState({ productStatus, _orderStatusCustonAPI: records });
  }, [order, records, setPageState]);
  return entries;
}
