import { getUser } from '@plovista/core/services/user';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import type { ShopifyCart } from '../client/documents/types';
import { runShopifyMethod } from '../requests/runShopifyMethod';

/**
 * Whether a cart that the shop no longer knows has become an order, on another phone of the customer or on the web. Else
 * it was lost, and what is in it still wanted.
 */
export async function wasBought({ lines, updatedAt }: ShopifyCart): Promise<boolean> {
  const params = { accessToken: getUser()?.accessToken, ordersLimit: 5 };
  const data = await runShopifyMethod<{ customer?: Pick<Customer, 'orders'> | null }>('orders', params);
  const orders = data?.customer?.orders.edges.map(({ node }) => node) ?? [];
  const bought = orders
    .filter(({ processedAt }) => Date.parse(processedAt) >= Date.parse(updatedAt))
    .flatMap(({ lineItems }) => lineItems.edges.map(({ node }) => node.variant?.id));
  return lines.nodes.some(({ merchandise }) => bought.includes(merchandise.id));
}
