import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import type { ShopifyCart, ShopifyCartLine } from '../client/documents/types';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import { isSameLine } from './cartChange';
import { markOf } from './cartMark';
import { isOld } from './cartValidity';
import { designOf } from './lineAttributes';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The cart whose checkout was opened last on this phone. */
    checkedOutId?: string;
  }
}

/** Call it as the checkout of a cart opens. Its thank-you page may never be seen. */
export const noteCheckout = ({ id }: ShopifyCart): void =>
  appStorageApi().getState().setkeyValue('checkedOutId', id);

/** Until it is old, the shop loses a cart only by selling it. */
const wasSoldHere = (cart: ShopifyCart): boolean =>
  appStorageApi().getState().checkedOutId === cart.id && !isOld(cart);

/**
 * What is still wanted of a cart that the shop no longer knows: all but what the shopper has bought since, with that cart on
 * any phone or on the web, or at once on a product's page. Of what guests buy elsewhere, nothing is known.
 */
export async function findWantedLines(cart: ShopifyCart): Promise<ShopifyCartLine[]> {
  const { lines, updatedAt } = cart;
  if (wasSoldHere(cart)) return [];
  if (!isLoggedIn()) return lines.nodes;
  const params = { accessToken: getUser()?.accessToken, ordersLimit: 5 };
  const data = await runShopifyMethod<{ customer?: Pick<Customer, 'orders'> | null }>('orders', params);
  const orders = data?.customer?.orders.edges.map(({ node }) => node) ?? [];
  // An order takes all of its cart. What it lacks was taken out before, on another phone.
  const mark = markOf(cart.attributes);
  if (mark && orders.some(({ customAttributes }) => markOf(customAttributes) === mark)) return [];
  const bought = orders
    .filter(({ processedAt }) => Date.parse(processedAt) >= Date.parse(updatedAt))
    .flatMap(({ lineItems }) => lineItems.edges.map(({ node }) => ({ ...node })));
  return lines.nodes.flatMap((line) => {
    const design = { ...line, attributes: designOf(line.attributes) };
    let { quantity } = line;
    for (const item of bought) {
      const attributes = designOf(item.customAttributes);
      if (!isSameLine(design, { variantId: item.variant?.id ?? '', attributes })) continue;
      // What was bought of one line counts for no other.
      const pieces = Math.min(quantity, item.quantity);
      item.quantity -= pieces;
      quantity -= pieces;
    }
    return quantity > 0 ? [{ ...line, quantity }] : [];
  });
}
