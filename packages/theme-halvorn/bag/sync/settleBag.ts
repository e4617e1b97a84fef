import { handleAction } from '@plovista/app/actions/handleAction';
import { getUser } from '@plovista/core/services/user';
import { historyOf } from '@plovista/shopify/data/cart/cartHistory';
import { asWhole, queueChange } from '@plovista/shopify/data/cart/cartQueue';
import { noteHeir } from '@plovista/shopify/data/cart/lostCart';
import { manageShopifyCartMutation, replaceLostCart } from '@plovista/shopify/data/cart/manageShopifyCart';
import { findUnsoldLines, withoutSold } from '@plovista/shopify/data/cart/soldCarts';
import { getCart, getFormerCarts, saveCart } from '@plovista/shopify/data/cart/storedCart';
import { moveToCountry, readCart, refreshCart } from '@plovista/shopify/data/cart/syncCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import compact from 'lodash/compact';
import { toOwnMembership } from '../rules/toOwnMembership';
import { joinLines, type OtherBag } from './joinLines';
import { readSavedCartId, updateCartMetadata } from './savedCart';

const hasLines = (cart: ShopifyCart | null | undefined): cart is ShopifyCart =>
  Boolean(cart?.id && cart.lines.nodes.length > 0);

/** What is in the phone's own bag, as the shop has it, or as the phone knows it once the shop has forgotten it. */
async function readOwnBag(cart: ShopifyCart | null | undefined): Promise<OtherBag> {
  // Who has emptied the bag here wants nothing of it elsewhere.
  if (!cart?.id) return { lines: [], history: getFormerCarts() };
  const answer = await readCart(cart.id);
  if (!answer) throw new Error('The cart could not be read');
  const { cart: newest } = answer;
  if (newest) return { ...newest, lines: newest.lines.nodes, history: historyOf(newest) };
  const lines = await findUnsoldLines(cart);
  return { ...(lines.length > 0 && cart), lines, history: historyOf(cart) };
}

/**
 * Makes the saved cart the phone's, with all that is in the phone's own. Gives false when the shop no longer knows it. The
 * own one is left behind as it is: the saved one tells what it has of it.
 */
const takeOver = (savedId: string, isOwn: () => boolean): Promise<boolean> =>
  queueChange(async () => {
    const answer = await readCart(savedId);
    if (!answer) throw new Error('The saved cart could not be read');
    if (!answer.cart) return false;
    const phones = getCart();
    const cart = await joinLines(answer.cart, await readOwnBag(phones));
    if (!isOwn()) return true;
    saveCart(cart);
    if (phones?.id) noteHeir(phones, cart);
    await moveToCountry(cart);
    return true;
  });

/** Brings the phone's cart up to date. One that the shop has lost is made again, unless it was sold. */
async function refresh(): Promise<void> {
  const cart = getCart();
  if (!cart?.id || (await refreshCart(cart)) !== false) return;
  const { errors } = (await replaceLostCart(cart.id)) ?? {};
  if (errors) throw new Error(errors[0]?.message);
}

/** The saved cart is gone. Had it taken over the lines of the phone's, they may have been sold with it. */
async function takeOutSold(): Promise<void> {
  const cart = getCart();
  if (!hasLines(cart)) return;
  const left = await withoutSold(cart);
  const lineItemsToRemove = cart.lines.nodes.filter((line) => !left.includes(line)).map(({ id }) => id);
  if (lineItemsToRemove.length === 0) return;
  const { errors } = (await manageShopifyCartMutation({ lineItemsToRemove })) ?? {};
  if (errors) throw new Error(errors[0]?.message);
}

/**
 * Brings together the phone's cart and the one that is saved with the customer. Tells whether the phone's is to be saved, and
 * fails when nothing can be decided: the next occasion asks again.
 */
async function meetSavedCart(restores: boolean, isOwn: () => boolean): Promise<boolean> {
  const saved = await readSavedCartId();
  if (saved === undefined) throw new Error('The saved cart is not known');
  if (!isOwn()) return false;
  const isOther = saved && saved !== getCart()?.id;
  if (isOther && (await takeOver(saved, isOwn))) return false;
  // Other phones are told only of a cart that the shop has, and may have changed it.
  if (restores) await refresh();
  if (isOther) await takeOutSold();
  return isOwn() && hasLines(getCart()) && getCart()?.id !== saved;
}

async function changeWebMembership(): Promise<void> {
  const lineItemsToUpdate = compact(getCart()?.lines.nodes.map(toOwnMembership));
  if (lineItemsToUpdate.length > 0)
    await handleAction({ action: 'MANAGE_CART', params: { lineItemsToUpdate } });
}

/**
 * Sees to it that the phone's cart is the one that is saved with the customer, and lacks nothing of either. With `restores`,
 * the customer wants to see what other phones have done.
 */
export async function settleBag(restores: boolean): Promise<void> {
  if (typeof getUser()?.id !== 'string') return;
  if (!restores && !hasLines(getCart())) return;
  const isOwn = watchShopper();
  // A checkout that is opened meanwhile would sell a cart whose lines go into another one.
  const isUnsaved = await asWhole(meetSavedCart(restores, isOwn));
  if (isUnsaved && !(await updateCartMetadata()) && isOwn()) throw new Error('The cart could not be saved');
  if (restores && isOwn()) await changeWebMembership();
}
