import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import compact from 'lodash/compact';
import uniq from 'lodash/uniq';

/** The ids of what has been sent to the shopper, the newest order first. The shop may no longer have some of it. */
export const deliveredProducts = (orders: OrderEdge[]): string[] => {
  const parcels = orders.flatMap(({ node }) => node.successfulFulfillments ?? []);
  const lines = parcels.flatMap(({ fulfillmentLineItems }) => fulfillmentLineItems.nodes);
  return uniq(compact(lines.map(({ lineItem }) => lineItem.variant?.product.id)));
};
