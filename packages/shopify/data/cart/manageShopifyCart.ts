import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { ShopifyCart } from '../client/documents/types';
import { type CartResult, failure } from './cartAnswers';
import type { StoredCartChange } from './cartChange';
import { queueChange } from './cartQueue';
import { changeCart } from './changeCart';
import { createCart } from './createCart';
import { editRestoreCopy } from './restoreCopy';
import { clearCart, clearRestoreCart, getCart, getRestoreCart, saveRestoreCart } from './storedCart';
import { refreshCart } from './syncCart';
import { wasBought } from './wasBought';
import { watchWish } from './watchWish';

/** A function is what only the caller waits for, and not the next change. */
type Outcome = CartResult | undefined | (() => Promise<CartResult | undefined>);

async function makeChange(job: () => Promise<Outcome>) {
  try {
    const outcome = await queueChange(job);
    return typeof outcome === 'function' ? await outcome() : outcome;
  } catch (error) {
    logError('[Shopify] Error managing cart mutation - ', error);
    return failure();
  }
}

/** Nobody pays again for what he has bought on another phone. Without an answer, what is in the cart is kept. */
async function isPaid(cart: ShopifyCart): Promise<boolean> {
  if (!getUser()?.accessToken) return false;
  try {
    return await wasBought(cart);
  } catch (error) {
    logError('[Shopify] The orders could not be read for a lost cart - ', error);
    return false;
  }
}

/** A customer's other phones change the same cart, and a change that is fitted to its lines must undo nothing of that. */
async function meetOtherPhones(): Promise<void> {
  const cart = getCart();
  if (!cart?.id || !getUser()?.id) return;
  try {
    await refreshCart(cart);
  } catch (error) {
    logError('[Shopify] The cart could not be read before a change - ', error);
  }
}

/**
 * Makes a change of the shopper's cart when its turn comes, and a new cart when there is none or the shop has
 * forgotten it. It never fails: a change that could not be made gives `errors`, one without effect gives nothing.
 * `isOwn` tells whether the change is still wanted by whoever holds the phone; else nothing is changed.
 */
export const manageShopifyCartMutation = (
  asked: StoredCartChange,
  isRetry = false,
  isOwn = watchWish(),
): Promise<CartResult | undefined> =>
  makeChange(async () => {
    if (isOwn() && asked.reviewLines) await meetOtherPhones();
    if (!isOwn()) return failure();
    const cart = getCart();
    const lines = (cart ?? getRestoreCart())?.lines?.nodes ?? [];
    const change = { ...asked, ...asked.reviewLines?.(asked, lines) };
    if (!cart?.id) return createCart(change, isOwn);

    const result = await changeCart(cart, change);
    // The second try may find that the new cart has all of it.
    if (isRetry) return result === 'lost' ? failure() : (result ?? { cart, userErrors: [] });
    if (result !== 'lost') return result;

    if (await isPaid(cart)) clearRestoreCart();
    // Another change may make the new cart, so the copy must know now what this one takes out.
    else editRestoreCopy(change);
    const rest = { ...asked, lineItemsToUpdate: [], lineItemsToRemove: [] };
    return () => manageShopifyCartMutation(rest, true, isOwn);
  });

/**
 * Puts what is in the stored cart into a new one, after the shop has said that it no longer knows it. The old one stays
 * until the new one is there. Gives nothing when another cart, or none, has taken its place by then.
 */
export const replaceLostCart = (cartId: string): Promise<CartResult | undefined> =>
  makeChange(async () => {
    const isStored = () => getCart()?.id === cartId;
    const lost = getCart();
    if (!lost || !isStored()) return undefined;
    if (await isPaid(lost)) {
      if (isStored()) clearCart();
      return undefined;
    }
    saveRestoreCart(lost);
    try {
      return await createCart({}, isStored);
    } finally {
      clearRestoreCart();
    }
  });
