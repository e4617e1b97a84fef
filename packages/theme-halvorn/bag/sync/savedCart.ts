import { logError } from '@plovista/core/log/developerLog';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { fetchUser } from '@plovista/shopify/data/customer/fetchUser';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import { askSizing } from '../../retailer/askSizing';

/** Milliseconds. A checkout may be waiting. */
const patience = 8000;

/** The shop gives no answer at all about an id of anything else. */
const cartId = /^gid:\/\/shopify\/Cart\/./;

/**
 * The id of the cart that is kept with the signed-in customer, null when there is none. Nothing when that could not be
 * found out.
 */
export async function readSavedCartId(): Promise<string | null | undefined> {
  const user = await fetchUser({ metafields: [{ namespace: 'custom', key: 'cart_id' }], patience });
  if (!user?.id) return undefined;
  const saved = user.metafields?.find((field) => field?.key === 'cart_id')?.value;
  return saved && cartId.test(saved) ? saved : null;
}

/** Keeps the id of the phone's cart with the customer, as it is when the request leaves. Gives it, if that was done. */
export async function updateCartMetadata(): Promise<string | undefined> {
  const isOwn = watchShopper();
  let cartId: string | undefined;
  const reply = await askSizing('/sizing/v4/updateCartMetadata', ({ customerIdentifier }) => {
    cartId = isOwn() ? getCart()?.id : undefined;
    if (!cartId) throw new Error('The cart has left the phone');
    return { customerIdentifier, cartId };
  });
  if (!reply) logError('update cart metafield error');
  return reply ? cartId : undefined;
}
