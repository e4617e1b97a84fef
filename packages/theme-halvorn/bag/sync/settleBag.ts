import { handleAction } from '@plovista/app/actions/handleAction';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { quietly } from '@plovista/platform/quietly';
import { asWhole, queueChange } from '@plovista/shopify/data/cart/change/cartQueue';
import {
  beginAfter,
  manageShopifyCartMutation,
  noBag,
  replaceLostCart,
} from '@plovista/shopify/data/cart/change/changeInTurn';
import {
  type PastCart,
  type Pieces,
  pastOf,
  tellHistory,
} from '@plovista/shopify/data/cart/past/cartHistory';
import { historyOfPaid } from '@plovista/shopify/data/cart/past/paidCarts';
import { noteHeir } from '@plovista/shopify/data/cart/past/replaceCart';
import { findUnsold, withoutSold } from '@plovista/shopify/data/cart/past/soldCarts';
import { getCart, getFormerCarts, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { moveToCountry, readCart, refreshCart } from '@plovista/shopify/data/cart/stored/syncCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import compact from 'lodash/compact';
import isEmpty from 'lodash/isEmpty';
import isEqual from 'lodash/isEqual';
import { toOwnMembership } from '../rules/toOwnMembership';
import { forgetBagAtLogin, getBagAtLogin } from './bagAtLogin';
import type { OtherBag } from './findChanges';
import { findOut, isSoonAfter } from './findingOut';
import { CartClosed, changeSaved, joinLines, LinesRefused } from './joinLines';
import { findLeftBags, forgetLeftBag, type LeftBag } from './leftBags';
import { readSavedCartId, updateCartMetadata } from './savedCart';

const hasLines = (cart: ShopifyCart | null | undefined): cart is ShopifyCart =>
  Boolean(cart?.id && cart.lines.nodes.length > 0);

/** What is in the phone's own bag, as the shop has it, or as the phone knows it once the shop has forgotten it. */
async function readOwnBag(cart: ShopifyCart | null | undefined, atLogin?: Pieces): Promise<OtherBag> {
  // Who has emptied the bag here wants nothing of it elsewhere.
  if (!cart?.id) return { lines: [], history: getFormerCarts() };
  const answer = await readCart(cart.id);
  if (!answer) throw new Error('The cart could not be read');
  const { cart: newest } = answer;
  // Another cart may have been sold with lines of one that is still there.
  const { lines, past } = newest ? await withoutSold(newest) : await findUnsold(cart);
  const own = newest ?? cart;
  // What was sold is not told of: the saved bag may hold the same again.
  const history = tellHistory(own, lines, past);
  return { ...(lines.length > 0 && own), lines, history, atLogin };
}

/** What is to leave a cart because it was sold with another one: one that it has taken over, or that has taken it over. */
async function findSold(cart: ShopifyCart) {
  const { lines, past, isSold } = await withoutSold(cart);
  const lineItemsToUpdate = cart.lines.nodes.flatMap(({ id, quantity }) => {
    const left = lines.find((line) => line.id === id)?.quantity ?? 0;
    return left < quantity ? [{ id, quantity: left }] : [];
  });
  return { change: { lineItemsToUpdate, past }, isSold };
}

/** What the shop last had against joining two bags. The shopper reads that once, and not at each occasion. */
let toldRefusal = '';

function tellRefusal(savedId: string, { message }: LinesRefused): void {
  const refusal = `${savedId} ${getCart()?.id} ${message}`;
  if (refusal === toldRefusal) return;
  toldRefusal = refusal;
  const title = `Your saved bag can’t be added to this one: ${message}`;
  void handleAction({ action: 'SHOW_MESSAGE', params: { title } });
}

/**
 * What becomes of the phone's cart and the saved one: they are the same from now on, the shop keeps them apart, or there is
 * no saved one to go on with.
 */
export type Meeting = 'joined' | 'apart' | 'alone';

/**
 * Makes the saved cart the phone's, with all that is in the phone's own. There is none when it was sold, or the shop no
 * longer knows it or lets anybody change it. The own one is left behind as it is: the saved one tells what it has of it.
 * A bag that the customer has left here earlier can take the place of the own one.
 */
const takeOver = (savedId: string, isOwn: () => boolean, left?: LeftBag): Promise<Meeting> =>
  queueChange(async () => {
    const answer = await readCart(savedId);
    if (!answer) throw new Error('The saved cart could not be read');
    if (!answer.cart) return 'alone';
    const { cart: phones, atLogin } = left ?? { cart: getCart(), atLogin: getBagAtLogin() };
    const [sold, own] = await Promise.all([findSold(answer.cart), readOwnBag(phones, atLogin)]);
    // By now, the phone's bag may be somebody else's.
    if (!isOwn()) return 'joined';
    if (sold.isSold) return 'alone';
    try {
      // What was sold leaves first, or it would pass for something that the other bag has brought.
      const cart = await joinLines(await changeSaved(answer.cart, sold.change), own);
      if (!isOwn()) return 'joined';
      saveCart(cart);
      if (phones?.id) noteHeir(phones, cart);
      await moveToCountry(cart);
      return 'joined';
    } catch (error) {
      if (error instanceof CartClosed) return 'alone';
      if (!(error instanceof LinesRefused)) throw error;
      // The phone keeps its own bag, and the customer the saved one, until the shop allows both in one.
      if (isOwn()) tellRefusal(savedId, error);
      return 'apart';
    }
  });

/** Asks for the phone's cart. Gives whether the shop still has it, for whoever wants to know that of the same one. */
function readAhead() {
  const asked = getCart();
  const answer = asked?.id ? quietly(() => refreshCart(asked)) : undefined;
  return (cart: ShopifyCart) => (answer && cart.id === asked?.id ? answer : refreshCart(cart));
}

/** Brings the phone's cart up to date. One that the shop has lost is made again, unless it was sold. */
async function refresh(read = refreshCart): Promise<void> {
  const cart = getCart();
  if (!cart?.id || (await read(cart)) !== false) return;
  const { errors } = (await replaceLostCart(cart.id)) ?? {};
  if (errors) throw new Error(errors[0]?.message);
}

/**
 * Takes out of the phone's cart what was sold, also with another one: a phone may have had its checkout open meanwhile. The
 * shop may still have a cart that it has sold.
 */
async function takeOutSold(hasMet: boolean): Promise<void> {
  const cart = getCart();
  if (!hasLines(cart)) return;
  const find = () => findSold(cart);
  // Of a cart that has met others, a checkout stays closed when this fails.
  const { change, isSold } = await (hasMet ? queueChange(find) : find());
  const isSame = isEqual(change.past, pastOf(cart)) && change.lineItemsToUpdate.length === 0;
  if (isSame && !isSold) return;
  const { errors } = (await (isSold ? replaceLostCart(cart.id) : manageShopifyCartMutation(change))) ?? {};
  if (errors) throw new Error(errors[0]?.message);
}

/** Other phones would find the paid cart with the customer, as long as the shop has it and no order shows. */
async function leavePaid(paid: PastCart[], isOwn: () => boolean): Promise<void> {
  const { errors } = (await beginAfter(paid, isOwn)) ?? {};
  if (errors) throw new Error(errors[0]?.message);
}

/** Whether a comparison has ended before it could ask the orders what was sold, and none has asked them since. */
let areOrdersUnasked = false;

/** The orders may still tell that by themselves. */
export async function settleByOrders(): Promise<void> {
  if (areOrdersUnasked && getUser()?.id) await takeOutSold(false);
}

/**
 * Brings together the phone's cart and the one that is saved with the customer. The phone's is to be saved when it is alone.
 * Fails when nothing can be decided: the next occasion asks again.
 */
async function meetSavedCart(restores: boolean, isOwn: () => boolean): Promise<Meeting> {
  const begun = Date.now();
  const wereOrdersUnasked = areOrdersUnasked;
  areOrdersUnasked = true;
  // Most often the saved cart is the phone's own. On a slow line, a checkout would wait for one answer after the other.
  const read = restores ? readAhead() : undefined;
  let saved = await readSavedCartId();
  // A checkout that waits for this would open, also that of a bag which another phone has paid.
  if (saved === undefined && isOwn() && isSoonAfter(begun)) saved = await readSavedCartId();
  if (saved === undefined) throw new Error('The saved cart is not known');
  if (!isOwn()) return 'joined';
  const isOther = Boolean(saved) && saved !== getCart()?.id;
  const paid = historyOfPaid(saved);
  const meeting = saved && isOther && !paid ? await takeOver(saved, isOwn) : 'alone';
  // Other phones are told only of a cart that the shop has, and may have changed it.
  if (restores && meeting !== 'joined') await refresh(read);
  // After a mere change of the bag, they are not asked.
  areOrdersUnasked = wereOrdersUnasked && !restores;
  if (meeting === 'joined') return meeting;
  // The saved one may have been sold with what is here.
  const isUnsettled = ({ pieces, isSold }: PastCart) => !isSold && !isEmpty(pieces);
  const hasMet = isOther || pastOf(getCart() ?? noBag).some(isUnsettled);
  if (isOther || restores) await takeOutSold(hasMet);
  if (paid) await leavePaid(paid, isOwn);
  if (meeting === 'apart') return meeting;
  const isUnsaved = isOwn() && (hasLines(getCart()) || Boolean(paid)) && getCart()?.id !== saved;
  return isUnsaved ? 'alone' : 'joined';
}

/** Makes a bag that was left here the phone's, if there is none. The first garment may be on its way into a new one. */
const putBack = (left: LeftBag, isOwn: () => boolean): Promise<boolean> =>
  queueChange(async () => {
    if (getCart()?.id || !isOwn()) return false;
    saveCart(left.cart);
    forgetLeftBag(left);
    return true;
  });

/** Brings back what the customer has left on this phone, as soon as the shop allows it. */
async function takeUpLeftBags(isOwn: () => boolean): Promise<void> {
  for (const left of findLeftBags()) {
    if (await putBack(left, isOwn)) {
      // Another phone may have bought it meanwhile.
      await refresh();
      await takeOutSold(true);
      continue;
    }
    const { id } = getCart() ?? {};
    if (!id || !isOwn()) return;
    const isBack = id === left.cart.id || (await takeOver(id, isOwn, left)) === 'joined';
    if (isBack && isOwn()) forgetLeftBag(left);
  }
}

async function meet(restores: boolean, isOwn: () => boolean): Promise<Meeting> {
  const meeting = await findOut(() => meetSavedCart(restores, isOwn));
  if (restores && meeting !== 'apart' && isOwn())
    await takeUpLeftBags(isOwn).catch((error) => logError('A bag that was left here has to wait', error));
  return meeting;
}

async function changeWebMembership(): Promise<void> {
  const lineItemsToUpdate = compact(getCart()?.lines.nodes.map(toOwnMembership));
  if (lineItemsToUpdate.length > 0)
    await handleAction({ action: 'MANAGE_CART', params: { lineItemsToUpdate } });
}

/**
 * Sees to it that the phone's cart is the one that is saved with the customer, and lacks nothing of either. With `restores`,
 * the customer wants to see what other phones have done. An own bag that was alone is saved by then.
 */
export async function settleBag(restores: boolean): Promise<Meeting> {
  if (typeof getUser()?.id !== 'string') return 'joined';
  if (!restores && !hasLines(getCart())) return 'joined';
  const isOwn = watchShopper();
  // A checkout that is opened meanwhile would sell a cart whose lines go into another one.
  const meeting = await asWhole(meet(restores, isOwn));
  if (meeting === 'alone' && !(await updateCartMetadata()) && isOwn())
    throw new Error('The cart could not be saved');
  if (meeting === 'joined' && isOwn() && hasLines(getCart())) forgetBagAtLogin();
  if (restores && isOwn()) await changeWebMembership();
  return meeting;
}
