import { getUser } from '@plovista/core/services/user';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import type { ShopifyCart, ShopifyCartLine } from '../client/documents/types';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import { isSameLine } from './cartChange';
import { designOf } from './lineAttributes';

type Attributes = ShopifyCartLine['attributes'];

const timeOf = (attributes: Attributes) => attributes.find(({ key }) => key === '_timestamp')?.value;

/** A garment may have been designed anew on another phone before it was bought. */
const isSameGarment = (one: Attributes, other: Attributes): boolean =>
  Boolean(timeOf(one)) && timeOf(one) === timeOf(other);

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
    .flatMap(({ lineItems }) => lineItems.edges.map(({ node }) => ({ ...node })));
  return lines.nodes.flatMap((line) => {
    const design = { ...line, attributes: designOf(line.attributes) };
    let { quantity } = line;
    for (const item of bought) {
      const attributes = designOf(item.customAttributes);
      const isSame = isSameLine(design, { variantId: item.variant?.id ?? '', attributes });
      if (!isSame && !isSameGarment(line.attributes, item.customAttributes)) continue;
      // What was bought of one line counts for no other.
      const pieces = Math.min(quantity, item.quantity);
      item.quantity -= pieces;
      quantity -= pieces;
    }
    return quantity > 0 ? [{ ...line, quantity }] : [];
  });
}
