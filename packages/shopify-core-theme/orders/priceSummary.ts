import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import { amountOf } from '@plovista/shopify/hooks/products/prices';
import sumBy from 'lodash/sumBy';

/** How the total of an order comes about. Prices that are not known count as 0. */
export function summarizePrices({ lineItems, subtotalPrice, totalShippingPrice }: OrderEdge['node']) {
  const cartTotal = sumBy(lineItems?.edges, ({ node }) => amountOf(node.originalTotalPrice));
  return {
    cartTotal,
    savings: subtotalPrice ? cartTotal - amountOf(subtotalPrice) : 0,
    delivery: amountOf(totalShippingPrice),
  };
}
