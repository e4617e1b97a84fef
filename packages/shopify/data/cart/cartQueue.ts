import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { ShopifyCart } from '../client/documents/types';
import { type CartResult, failure, validateAndSaveCart } from './cartAnswers';
import { buildsOnLines, type StoredCartChange, settleChange, toManageVariables } from './cartChange';
import { cartRequests } from './cartRequests';
import { shouldDeleteEmptyCart } from './cartSettings';
import { createCart } from './createCart';
import { takeBackRefusedCodes } from './discountCodes';
import { editRestoreCopy } from './restoreCopy';
import { clearRestoreCart, getCart, getRestoreCart, saveRestoreCart } from './storedCart';
import { refreshCart } from './syncCart';
import { watchWish } from './watchWish';

/**
 * Changes of the shopper's cart, one after another.
 *
 * - A change starts when the one before it has ended, well or badly, and works on the cart that is stored then. So
 *   two quick ones never make two carts.
 * - Whatever the shop answers is stored before the next change starts.
 * - The queue never waits for something that may itself need the queue: the second try of a change goes to its end,
 *   and handlers of errors run beside it. Only the caller waits for those.
 */
let last: Promise<unknown> = Promise.resolve();

/** For a job that itself waits for nothing in the queue. */
export function inTurn<T>(job: () => Promise<T>): Promise<T> {
  const turn = last.then(job);
  last = turn.catch(() => {});
  return turn;
}

/** Completes when no change is waiting or under way any more, also none that has come in the meantime. */
export async function allChangesMade(): Promise<void> {
  const awaited = last;
  await awaited;
  if (awaited !== last) await allChangesMade();
}

type Outcome = CartResult | undefined | (() => Promise<CartResult | undefined>);

/** Runs a job when its turn comes. It gets how many collections of each product are to be read. */
async function makeChange(job: (collectionsFirst: number) => Promise<Outcome>) {
  try {
    const collectionsFirst = applyFilters('shopify-cart-product-collections-query-limit', 0);
    const outcome = await inTurn(() => job(collectionsFirst));
    return typeof outcome === 'function' ? await outcome() : outcome;
  } catch (error) {
    logError('[Shopify] Error managing cart mutation - ', error);
    return failure();
  }
}

async function changeCart(
  cart: ShopifyCart,
  change: StoredCartChange,
  collectionsFirst: number,
  isRetry: boolean,
  isOwn: () => boolean,
): Promise<Outcome> {
  const variables = toManageVariables(cart, change);
  // The second try may find that the new cart has all of it.
  if (!variables) return isRetry ? { cart, userErrors: [] } : undefined;

  const answer = await cartRequests.manage({ ...variables, collectionsFirst });
  const checked = await validateAndSaveCart(answer, shouldDeleteEmptyCart(), cart.id);
  if (checked?.isCartValid === false && !isRetry) {
    // Another change may make the new cart, so the copy must know now what this one takes out.
    const { lineItemsToUpdate, lineItemsToRemove, ...rest } = change;
    editRestoreCopy({ lineItemsToUpdate, lineItemsToRemove });
    return () => manageShopifyCartMutation(rest, true, isOwn);
  }
  const update = checked?.cart;
  if (!update) return failure();
  if (!update.cart || !change.applyDiscountCode) return update;

  const codes = [change.applyDiscountCode];
  const restored = await takeBackRefusedCodes(codes, cart, update.cart, collectionsFirst);
  if (!restored) return update;
  const step = { cartDiscountCodesUpdate: { cart: restored, userErrors: [] } };
  await validateAndSaveCart(step, false, cart.id);
  return { ...update, cart: restored };
}

/** A customer's other phones change the same cart, and what builds on its lines must undo nothing of that. */
async function meetOtherPhones(): Promise<void> {
  const cart = getCart();
  if (!cart?.id || !getUser()?.id) return;
  try {
    await refreshCart(cart);
  } catch (error) {
    logError('[Shopify] The cart could not be read before a change - ', error);
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-cart-product-collections-query-limit': (count: number) => number;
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
  makeChange(async (collectionsFirst) => {
    if (isOwn() && buildsOnLines(asked)) await meetOtherPhones();
    if (!isOwn()) return failure();
    const cart = getCart();
    const change = settleChange(asked, (cart ?? getRestoreCart())?.lines?.nodes ?? []);
    return cart?.id
      ? changeCart(cart, change, collectionsFirst, isRetry, isOwn)
      : createCart(change, collectionsFirst, isOwn);
  });

/**
 * Puts what is in the stored cart into a new one, after the shop has said that it no longer knows it. The old one stays
 * until the new one is there. Gives nothing when another cart, or none, has taken its place by then.
 */
export const replaceLostCart = (cartId: string): Promise<CartResult | undefined> =>
  makeChange(async (collectionsFirst) => {
    const isStored = () => getCart()?.id === cartId;
    const lost = getCart();
    if (!lost || !isStored()) return undefined;
    saveRestoreCart(lost);
    try {
      return await createCart({}, collectionsFirst, isStored);
    } finally {
      clearRestoreCart();
    }
  });
