import { getUser } from '@plovista/core/services/user';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import sumBy from 'lodash/sumBy';
import type { ShopifyCart, ShopifyCartLine } from '../client/documents/types';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import { isSameLine, toAttributes } from './cartChange';

/**
 * What is still wanted of a cart that the shop no longer knows: all but what the customer has bought since, with that cart
 * on another phone or on the web, or at once on a product's page.
 */
export async function findWantedLines({ lines, updatedAt }: ShopifyCart): Promise<ShopifyCartLine[]> {
  const params = { accessToken: getUser()?.accessToken, ordersLimit: 5 };
  const data = await runShopifyMethod<{ customer?: Pick<Customer, 'orders'> | null }>('orders', params);
  const orders = data?.customer?.orders.edges.map(({ node }) => node) ?? [];
  const bought = orders
    .filter(({ processedAt }) => Date.parse(processedAt) >= Date.parse(updatedAt))
    .flatMap(({ lineItems }) => lineItems.edges.map(({ node }) => node));
  return lines.nodes.flatMap((line) => {
    const same = bought.filter(({ variant, customAttributes }) =>
      isSameLine(line, { variantId: variant?.id ?? '', attributes: toAttributes(customAttributes) }),
    );
    const quantity = line.quantity - sumBy(same, 'quantity');
    return quantity > 0 ? [{ ...line, quantity }] : [];
  });
}
