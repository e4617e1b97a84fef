import { getUser } from '@plovista/core/services/user';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import { timestampOf } from './joinLines';

/**
 * Whether a cart that the shop no longer knows has become an order, on another phone of the customer or on the web. Else
 * it was lost, and what is in it still wanted.
 */
export async function wasBought(cart: ShopifyCart): Promise<boolean> {
  const params = { accessToken: getUser()?.accessToken, ordersLimit: 5 };
  const data = await runShopifyMethod<{ customer?: Pick<Customer, 'orders'> | null }>('orders', params);
  const lines = data?.customer?.orders.edges.flatMap(({ node }) => node.lineItems.edges) ?? [];
  const bought = new Set(lines.map(({ node }) => timestampOf(node.customAttributes)));
  return cart.lines.nodes.some(({ attributes }) => {
    const timestamp = timestampOf(attributes);
    return timestamp !== undefined && bought.has(timestamp);
  });
}
