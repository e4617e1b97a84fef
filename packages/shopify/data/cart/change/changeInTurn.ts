import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isRecent } from '@plovista/platform/isRecent';
import partition from 'lodash/partition';
import reject from 'lodash/reject';
import sumBy from 'lodash/sumBy';
import type { ShopifyCart, ShopifyCartLine } from '../../client/documents/types';
import { hasPieces } from '../hasGoods';
import { isSameDesign } from '../lineAttributes';
import type { PastCart } from '../past/cartHistory';
import { followLines, replaceCart } from '../past/replaceCart';
import type { CartLike } from '../shown/legacyCart';
import { forgetCutVariants } from '../stored/cutPieces';
import { getCart, getFormerCarts } from '../stored/storedCart';
import { refreshCart } from '../stored/syncCart';
import { type CartResult, type CartUpdate, failure } from './cartAnswers';
import { queueChange } from './cartQueue';
import { isSameLine, type LineEdits, type LineToUpdate, type StoredCartChange } from './changeRecord';
import { createCart } from './createCart';
import { mayLackCodes, restoreCodes } from './discountCodes';
import { sendToCart, setBackAdded } from './sendToCart';
import { findArrived, forgetLostAnswer, noteLostAnswer } from './unansweredChange';
import { watchWish } from './watchWish';

/** The cart that a change meets. Before there is one, it has no lines. */
export type Bag = CartLike & Pick<ShopifyCart, 'attributes' | 'lines'>;

export const noBag: Bag = { attributes: [], lines: { nodes: [] } };

/** A function is what only the caller waits for, and not the next change. */
type Outcome = CartResult | undefined | (() => Promise<CartResult | undefined>);

async function inTurn(job: () => Promise<Outcome>, follow?: () => Promise<void>) {
  try {
    const outcome = await queueChange(job, follow);
    return typeof outcome === 'function' ? await outcome() : outcome;
  } catch (error) {
    logError('[Shopify] Error managing cart mutation - ', error);
    return failure();
  }
}

/**
 * When the phone last knew all that its cart holds. It doesn't after an answer that got lost, nor as the app starts, which
 * may have ended before an answer came.
 */
let knownSince = 0;

const isKnown = () => knownSince > 0;

/** Reads the cart, and puts back codes that a lost answer has cost it. Tells whether the shop still knows it. */
async function catchUp(cart: ShopifyCart): Promise<boolean> {
  const isThere = await refreshCart(cart);
  if (isThere === undefined) throw new Error('The cart could not be read');
  const current = getCart();
  if (isThere && current) await restoreCodes(current);
  knownSince = isThere ? Date.now() : 0;
  return isThere;
}

/**
 * Reads the cart, unless the phone has known all of it for no longer than that. Tells whether the shop has lost it. While it
 * can't be read, nothing is sent to it: what has arrived without an answer would come a second time.
 */
async function meetShop(longest = Number.POSITIVE_INFINITY): Promise<boolean> {
  const cart = getCart();
  const isCurrent = isKnown() && isRecent(knownSince, longest);
  if (!cart?.id) return false;
  return (!isCurrent || mayLackCodes(cart)) && !(await catchUp(cart));
}

/** `setBackAdded` for what the shop has added for sure. That is no failure when only this is. */
async function tidyUp(
  before: Pick<ShopifyCart, 'id' | 'lines'>,
  change: StoredCartChange,
  update: CartUpdate,
): Promise<CartUpdate> {
  try {
    return await setBackAdded(before, change, update);
  } catch (error) {
    logError('[Shopify] What has sold out stays in the cart - ', error);
    knownSince = 0;
    return update;
  }
}

/**
 * What a change has taken out, or asked for in another number, was not cut by the shop. Its answer tells what came of that.
 */
function forgetCounted(
  { lines }: Pick<ShopifyCart, 'lines'>,
  { lineItemsToUpdate = [], lineItemsToRemove = [] }: StoredCartChange,
): void {
  const counted = lineItemsToUpdate.filter(({ quantity }) => quantity !== undefined).map(({ id }) => id);
  const own = lines.nodes.filter(
    (line) => hasPieces(line) && [...counted, ...lineItemsToRemove].includes(line.id),
  );
  forgetCutVariants(own.map(({ merchandise }) => merchandise.id));
}

/** The result of a change that has arrived though its answer got lost. */
async function resultOfArrived(before: ShopifyCart, change: StoredCartChange): Promise<CartResult> {
  forgetCounted(before, change);
  const update = { cart: getCart() ?? null, userErrors: [] };
  // In a cart that has taken the lines over, nobody can tell what was there before.
  return update.cart?.id === before.id ? tidyUp(before, change, update) : update;
}

async function send(cart: ShopifyCart, change: StoredCartChange): Promise<CartResult | 'lost' | undefined> {
  const since = knownSince;
  knownSince = 0;
  try {
    const result = await sendToCart(cart, change);
    if (!result) knownSince = since;
    else if (result !== 'lost' && !result.errors) {
      knownSince = Date.now();
      forgetCounted(cart, change);
    }
    if (result) forgetLostAnswer();
    return result;
  } catch (error) {
    noteLostAnswer(change, cart);
    // When that fails, too, the next change reads the cart first.
    await catchUp(cart).catch(() => {});
    if (!isKnown() || !findArrived(change)) throw error;
    return resultOfArrived(cart, change);
  }
}

/** Gives nothing when the next cart is there, or none is wanted; else what keeps it from being made. */
async function replace(lost: ShopifyCart, isWanted?: () => boolean): Promise<Outcome> {
  const outcome = await replaceCart(lost, isWanted);
  if (typeof outcome === 'function' || outcome?.errors) return outcome;
  knownSince = Date.now();
  return undefined;
}

/** Makes the first cart. Lines that are to change or to leave have gone with an earlier one, and need none. */
async function begin(change: StoredCartChange, isWanted: () => boolean): Promise<Outcome> {
  const { lineItemsToAdd: lines = [], lineItemsToUpdate = [], lineItemsToRemove = [] } = change;
  const { cartNoteToUpdate: note, applyDiscountCode: code, cartCustomAttributes: attributes = [] } = change;
  if (lines.length === 0 && !note && !code) {
    if (lineItemsToUpdate.some(({ quantity }) => quantity !== 0)) return failure();
    if (lineItemsToUpdate.length > 0 || lineItemsToRemove.length > 0) return undefined;
  }
  knownSince = Date.now();
  appStorageApi().getState().setkeyValue('isBagNew', true);
  const past = getFormerCarts();
  const content = { lines, attributes, note, discountCodes: code ? [code] : [], past };
  const outcome = await createCart(content, isWanted);
  if (typeof outcome === 'function' || !outcome?.cart) return outcome;
  const { cart, userErrors = [] } = outcome;
  return tidyUp({ id: cart.id, lines: noBag.lines }, { lineItemsToAdd: lines }, { cart, userErrors });
}

/** Makes an empty cart in the place of one that was paid, unless there is another by then. */
export const beginAfter = (past: PastCart[], isWanted: () => boolean): Promise<CartResult | undefined> =>
  inTurn(async () => {
    if (getCart()?.id || !isWanted()) return undefined;
    const nothing = { lines: [], attributes: [], discountCodes: [], mayBeEmpty: true };
    return createCart({ ...nothing, past }, isWanted);
  });

/** How a change is made. */
interface Turn<Asked> {
  /** Gets what was asked for and the cart as it is when the change's turn comes, and gives what is to be sent. */
  settle(asked: Asked, bag: Bag): StoredCartChange;
  /** Gives what lines that are there become when others are added, from the cart that the answer to that has shown. */
  follow?(asked: Asked, bag: Bag): LineToUpdate[] | undefined;
  /** Whether that depends on what a customer's other phones have done to the cart. */
  isShared?: boolean;
  /** Whether the change is still wanted by whoever holds the phone; else nothing is changed. */
  isWanted?: () => boolean;
}

/**
 * Changes the lines that others follow, once these have been added. Another phone may have changed them since this one has
 * read the cart, which the answer to the addition has shown.
 */
async function changeOthers(
  { lineItemsToAdd = [] }: StoredCartChange,
  findUpdates: (bag: Bag) => LineToUpdate[],
): Promise<void> {
  const isAdded = (line: ShopifyCartLine) => lineItemsToAdd.some((item) => isSameLine(line, item));
  for (let attempt = 0; attempt < 2; attempt += 1) {
    const cart = getCart();
    const [added, nodes] = partition(cart?.lines.nodes, isAdded);
    if (!cart || added.length === 0) return;
    try {
      await send(cart, { lineItemsToUpdate: findUpdates({ ...cart, lines: { nodes } }) });
      return;
    } catch (error) {
      // What was added is there all the same.
      logError('[Shopify] Lines do not follow what was added - ', error);
    }
  }
}

/**
 * A line that has sold out leaves once the shopper has the same garment on another one: as many of them as pieces have come
 * since the cart had the lines `before`. One that has come back by itself has taken no other's place.
 */
async function dropReplaced(before: ShopifyCartLine[]) {
  const cart = getCart();
  const [lines, soldOut] = partition(cart?.lines.nodes, hasPieces);
  const replaced = soldOut.filter((line, index) => {
    const isSame = ({ merchandise, attributes }: ShopifyCartLine) =>
      merchandise.id === line.merchandise.id && isSameDesign(attributes, line.attributes);
    const had = before.filter(isSame);
    const has = lines.filter(isSame);
    const isBack = ({ id }: ShopifyCartLine) => had.some((own) => own.id === id && !hasPieces(own));
    const places = sumBy(has, 'quantity') - sumBy(had, 'quantity') - has.filter(isBack).length;
    return soldOut.slice(0, index).filter(isSame).length < places;
  });
  if (!cart || replaced.length === 0) return;
  const lineItemsToUpdate = replaced.map(({ id }) => ({ id, quantity: 0 }));
  await send(cart, { lineItemsToUpdate }).catch((error) =>
    logError('[Shopify] What had sold out stays beside what was added - ', error),
  );
}

/**
 * Makes a change of the shopper's cart when its turn comes, and a new cart when there is none or the shop has
 * forgotten it. It never fails: a change that could not be made gives `errors`, one without effect gives nothing.
 */
export const changeInTurn = <Asked extends LineEdits>(
  asked: Asked,
  { settle, follow, isShared = false, isWanted = watchWish() }: Turn<Asked>,
): Promise<CartResult | undefined> => {
  let changeFollowers = async () => {};
  let before: ShopifyCartLine[] | undefined;
  const make = async (isLost: boolean, isRetry = false): Promise<Outcome> => {
    if (!isWanted()) return failure();
    const cart = getCart();
    const own = followLines(asked, cart?.id);
    const settled = settle(own, cart ?? noBag);
    if (!cart?.id) return begin(settled, isWanted);
    const isOwn = ({ id }: LineToUpdate) => own.lineItemsToUpdate?.some((line) => line.id === id) === true;
    const hasFollowers = follow && settled.lineItemsToAdd?.length;
    const change = hasFollowers
      ? { ...settled, lineItemsToUpdate: settled.lineItemsToUpdate?.filter(isOwn) }
      : settled;
    if (hasFollowers)
      changeFollowers = () => changeOthers(change, (bag) => reject(follow(own, bag) ?? [], isOwn));
    before = cart.lines.nodes;
    if (!isLost) {
      const arrived = findArrived(change);
      if (arrived) {
        before = arrived.cart.lines.nodes;
        return resultOfArrived(cart, change);
      }
      const result = await send(cart, change);
      if (result !== 'lost') return result;
    }
    if (isRetry || !isWanted()) return failure();
    return (await replace(cart, isWanted)) ?? make(false, true);
  };
  return inTurn(
    async () => make(isWanted() && (await meetShop(isShared && isLoggedIn() ? 0 : undefined))),
    async () => {
      // What follows in size may become the same garment, and takes no place.
      if (before) await dropReplaced(before);
      await changeFollowers();
    },
  );
};

export const manageShopifyCartMutation = (change: StoredCartChange): Promise<CartResult | undefined> =>
  changeInTurn(change, { settle: (asked) => asked });

/**
 * Brings the cart up to date, if the phone has not known all of it for that many milliseconds. After a start, or an answer
 * that got lost, a change would wait for that. A failure to read it is none for a cart that was known within `bearable`.
 */
export const readCartAhead = (longest?: number, bearable = 0): Promise<CartResult | undefined> =>
  inTurn(async () => {
    const cart = getCart();
    const isLost = await meetShop(longest).catch((error) => {
      const current = getCart();
      if (!isRecent(knownSince, bearable) || !current || mayLackCodes(current)) throw error;
      logError('[Shopify] The cart is taken as it was last read - ', error);
      return false;
    });
    return isLost && cart ? replace(cart) : undefined;
  });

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
    return lost?.id === cartId ? replace(lost) : undefined;
  });
