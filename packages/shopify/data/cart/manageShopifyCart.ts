import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { quietly } from '@plovista/platform/quietly';
import type { ShopifyCart } from '../client/documents/types';
import { type CartResult, failure } from './cartAnswers';
import type { LineEdits, StoredCartChange } from './cartChange';
import { queueChange } from './cartQueue';
import { changeCart, type Settle } from './changeCart';
import { createCart } from './createCart';
import { mayLackCodes, restoreCodes } from './discountCodes';
import type { CartLike } from './legacyCart';
import { forgetLostAnswer, hasArrived, mayHaveArrived, noteLostAnswer } from './lostAnswer';
import { followLines, replaceCart } from './lostCart';
import { getCart } from './storedCart';
import { refreshCart } from './syncCart';
import { watchWish } from './watchWish';

/** The cart that a change meets. Before there is one, it has no lines. */
export type Bag = CartLike & Pick<ShopifyCart, 'attributes' | 'lines'>;

export const noBag: Bag = { attributes: [], lines: { nodes: [] } };

/** A function is what only the caller waits for, and not the next change. */
type Outcome = CartResult | undefined | (() => Promise<CartResult | undefined>);

async function inTurn(job: () => Promise<Outcome>) {
  try {
    const outcome = await queueChange(job);
    return typeof outcome === 'function' ? await outcome() : outcome;
  } catch (error) {
    logError('[Shopify] Error managing cart mutation - ', error);
    return failure();
  }
}

/**
 * Whether the phone knows all that its cart holds. It doesn't after an answer that got lost, nor as the app starts, which
 * may have ended before an answer came.
 */
let isCertain = false;

/** Reads the cart, and puts back codes that a lost answer has cost it. Gives what `refreshCart` does. */
async function catchUp(cart: ShopifyCart): Promise<boolean | undefined> {
  const isKnown = await refreshCart(cart);
  const current = getCart();
  if (isKnown && current) await restoreCodes(current);
  return isKnown;
}

/** Reads the cart before a change, if the phone may not know all of it. */
async function meetShop(isShared: boolean): Promise<void> {
  const cart = getCart();
  if (!cart?.id || (isCertain && !isShared && !mayLackCodes(cart))) return;
  try {
    if ((await catchUp(cart)) !== undefined) isCertain = true;
  } catch (error) {
    logError('[Shopify] The cart could not be read before a change - ', error);
  }
}

async function send(
  cart: ShopifyCart,
  change: StoredCartChange,
  settle: Settle,
): Promise<CartResult | 'lost' | undefined> {
  const wasCertain = isCertain;
  isCertain = false;
  try {
    const result = await changeCart(cart, change, settle);
    isCertain = result ? result === 'lost' || !result.errors : wasCertain;
    if (result) forgetLostAnswer();
    return result;
  } catch (error) {
    if (wasCertain) noteLostAnswer(change, cart);
    await meetShop(false);
    if (!isCertain || !hasArrived(change)) throw error;
    return { cart: getCart(), userErrors: [] };
  }
}

/** What nobody has asked for may be there already, and the shopper would pay for a second piece. */
const withoutExtras = (change: StoredCartChange): StoredCartChange => ({
  ...change,
  lineItemsToAdd: change.lineItemsToAdd?.filter(({ isExtra }) => !isExtra),
});

/** Makes the first cart. Lines that are to change or to leave have gone with an earlier one, and need none. */
async function begin(change: StoredCartChange, isWanted: () => boolean): Promise<Outcome> {
  const { lineItemsToAdd: lines = [], lineItemsToUpdate = [], lineItemsToRemove = [] } = change;
  const { cartNoteToUpdate: note, applyDiscountCode: code, cartCustomAttributes: attributes = [] } = change;
  if (lines.length === 0 && !note && !code) {
    if (lineItemsToUpdate.some(({ quantity }) => quantity !== 0)) return failure();
    if (lineItemsToUpdate.length > 0 || lineItemsToRemove.length > 0) return undefined;
  }
  isCertain = true;
  appStorageApi().getState().setkeyValue('isBagNew', true);
  return createCart({ lines, attributes, note, discountCodes: code ? [code] : [] }, isWanted);
}

/** How a change is made. */
interface Turn<Asked> {
  /** Gets what was asked for and the cart as it is when the change's turn comes, and gives what is to be sent. */
  settle(asked: Asked, bag: Bag): StoredCartChange;
  /**
   * Whether the cart has to be read first, for a customer's other phones may have changed it. What becomes of further lines
   * when one is added needs no reading: it is settled anew if the shop's answer shows other ones.
   */
  isShared?: boolean;
  /** Whether the change is still wanted by whoever holds the phone; else nothing is changed. */
  isWanted?: () => boolean;
}

/**
 * Makes a change of the shopper's cart when its turn comes, and a new cart when there is none or the shop has
 * forgotten it. It never fails: a change that could not be made gives `errors`, one without effect gives nothing.
 */
export const changeInTurn = <Asked extends LineEdits>(
  asked: Asked,
  { settle, isShared = false, isWanted = watchWish() }: Turn<Asked>,
): Promise<CartResult | undefined> =>
  inTurn(async () => {
    const make = async (isRetry = false): Promise<Outcome> => {
      if (!isWanted()) return failure();
      const cart = getCart();
      const settleOn = (bag: Bag) => settle(followLines(asked, cart?.id), bag);
      const change = settleOn(cart ?? noBag);
      if (!cart?.id) return begin(change, isWanted);
      if (!isCertain && mayHaveArrived(change)) return failure();
      if (isCertain && hasArrived(change)) return { cart, userErrors: [] };
      const result = await send(cart, isCertain ? change : withoutExtras(change), settleOn);
      if (result !== 'lost') return result;
      if (isRetry || !isWanted()) return failure();
      const replaced = await replaceCart(cart, isWanted);
      return typeof replaced === 'function' || replaced?.errors ? replaced : make(true);
    };
    if (isWanted()) await meetShop(isShared && isLoggedIn());
    return make();
  });

/**
 * Brings the cart up to date before a change is asked for. After a start, or an answer that got lost, that change would wait
 * for it.
 */
export async function readCartAhead(): Promise<void> {
  const cart = getCart();
  if (!cart?.id) return;
  if (isCertain) {
    // No change waits for this: it only makes it rare that one meets what other phones have done.
    if (isLoggedIn()) quietly(() => refreshCart(cart));
    return;
  }
  await inTurn(async () => {
    await meetShop(false);
    return undefined;
  });
}

export const manageShopifyCartMutation = (change: StoredCartChange): Promise<CartResult | undefined> =>
  changeInTurn(change, { settle: (asked) => asked });

/** Has the stored cart's codes put back, should it lack them, without waiting for the next change. */
export async function settleCodes(): Promise<void> {
  const cart = getCart();
  if (!cart || !mayLackCodes(cart)) return;
  await inTurn(async () => {
    const current = getCart();
    if (current && mayLackCodes(current)) await catchUp(current);
    return undefined;
  });
}

/**
 * Replaces the stored cart when the shop has said that it no longer knows it, unless another one, or none, has taken its
 * place by then.
 */
export const replaceLostCart = (cartId: string): Promise<CartResult | undefined> =>
  inTurn(async () => {
    const lost = getCart();
    return lost?.id === cartId ? replaceCart(lost) : undefined;
  });
