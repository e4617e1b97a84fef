import { logError } from '@plovista/core/log/developerLog';
import type { OrderDetail } from '@plovista/shopify/data/customer/orders';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { settings } from '../../settings';
import { apiProductStatus, onlineStore } from './apiProductStatus';
import { splitLines } from './splitLines';

/** Whether each garment has its own line already. An order whose state can't be learned has not. */
async function isOnlineOrder({ id }: OrderDetail): Promise<boolean> {
  const { order_product_status_domain_url: url, order_product_status_token: token } = settings;
  if (!url || !id) return false;
  try {
    const { data } = await apiProductStatus(String(url), String(token ?? ''), shopifyIdHelper(id, true));
    return data.success === true && data.data?.[0]?.store === onlineStore;
  } catch (error) {
    logError('The state of an order could not be loaded', error);
    return false;
  }
}

/** Shows an order garment by garment, since each is sewn, sent and tried on by itself. */
export async function splitOrder(pending: OrderDetail | Promise<OrderDetail>) {
  const order = await pending;
  if (await isOnlineOrder(order)) return order;
  return { ...order, lineItems: { edges: splitLines(order.lineItems?.edges ?? []) } };
}
