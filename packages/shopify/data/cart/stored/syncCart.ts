import { log, logError } from '@plovista/core/log/developerLog';
import { useCurrentCartQuery } from '../../client/documents/accessors';
import { CurrentCartDocument } from '../../client/documents/cartDocuments';
import type { CurrentCart, ShopifyCart } from '../../client/documents/types';
import { runTanstackQueryMutation } from '../../client/requests';
import { watchShopper } from '../../customer/watchShopper';
import { askedCollections, cartRequests } from '../change/cartRequests';
import { soundCart } from './soundCart';
import { getCart, getCountry, saveCart } from './storedCart';
import { watchStoredCart } from './watchStoredCart';

/** What the shop knows of a cart; `cart` is null when it knows none of that id. */
export async function readCart(id: string): Promise<CurrentCart | null> {
  // As a mutation, the read always reaches the shop.
  const answer = await runTanstackQueryMutation<CurrentCart>(
    CurrentCartDocument,
    { id, ...askedCollections() },
    useCurrentCartQuery.getKey({ id }),
  );
  return answer && { ...answer, cart: soundCart(answer.cart) };
}

/**
 * Brings the stored cart up to date. Tells whether the shop knows it, and nothing when the shop didn't say. One that it
 * has lost stays, for it is made again when it is needed.
 */
export async function refreshCart({ id }: ShopifyCart): Promise<boolean | undefined> {
  const isNews = watchStoredCart(id);
  const answer = await readCart(id);
  if (answer?.cart && isNews(answer.cart)) saveCart(answer.cart);
  return answer ? Boolean(answer.cart) : undefined;
}

/** Gives a cart the shopper's country, when it has another. */
export async function moveToCountry(cart: ShopifyCart): Promise<ShopifyCart> {
  const country = getCountry();
  if (!country || country === cart.buyerIdentity.countryCode) return cart;
  const isNews = watchStoredCart(cart.id);
  const { email, phone } = cart.buyerIdentity;
  const buyerIdentity = { countryCode: country, email: email ?? undefined, phone: phone ?? undefined };
  const answer = await cartRequests.updateBuyer({ cartId: cart.id, buyerIdentity });
  const moved = answer?.cartBuyerIdentityUpdate?.cart;
  if (!moved) return cart;
  if (isNews(moved)) saveCart(moved);
  log('[Shopify] syncCartById: syncing cart:', moved.id);
  return moved;
}

/** Makes the cart of an id the shopper's, or brings the stored one up to date. Null when there is none of that id. */
export async function syncCartById(cartId?: string): Promise<ShopifyCart | null> {
  if (!cartId) {
    logError('[Shopify] syncCartById: No cart ID provided');
    return null;
  }
  try {
    const isOwn = getCart()?.id === cartId;
    const isNews = watchStoredCart(cartId);
    const isSameShopper = watchShopper();
    const answer = await readCart(cartId);
    if (!isSameShopper()) return null;
    const cart = answer?.cart;
    if (!cart) {
      if (answer && getCart()?.id === cartId) saveCart(null);
      return null;
    }
    if (!isOwn || isNews(cart)) saveCart(cart);
    return await moveToCountry(cart);
  } catch (error) {
    logError('[Shopify] syncCartById: Error syncing cart:', error);
    return null;
  }
}
