import { handleAction } from '@plovista/app/actions/handleAction';
import { getUser } from '@plovista/core/services/user';
import { asWhole, queueChange } from '@plovista/shopify/data/cart/cartQueue';
import { findWantedLines } from '@plovista/shopify/data/cart/findWantedLines';
import { replaceLostCart } from '@plovista/shopify/data/cart/manageShopifyCart';
import { clearCart, getCart, saveCart } from '@plovista/shopify/data/cart/storedCart';
import { readCart, refreshCart, syncCartById } from '@plovista/shopify/data/cart/syncCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import compact from 'lodash/compact';
import isEqual from 'lodash/isEqual';
import { toOwnMembership } from '../rules/toOwnMembership';
import { joinLines } from './joinLines';
import { forgetKnownCartId, keepKnownCartId, readKnownCartId } from './knownCart';
import { readSavedCartId, updateCartMetadata } from './savedCart';

/** Why the phone's cart and the saved one are compared. */
export interface Occasion {
  /** The phone's cart has just changed, or comes from a guest: what is in it must not get lost. */
  hasChanged?: boolean;
  /** The customer wants to see what other phones have done. */
  restores?: boolean;
}

interface Carts {
  /** Without lines it is none: the saved one has more. */
  phones: string | undefined;
  saved: string | null;
  /** The saved cart of which the phone lacks nothing. */
  known: string | null | undefined;
}

/**
 * Which of two carts goes on: the phone's, the saved one, or the saved one with the phone's lines added. Only a cart of
 * which the other one lacks nothing is given up.
 */
export function chooseCart({ phones, saved, known }: Carts): 'phones' | 'saved' | 'both' {
  if (phones === saved || !saved) return 'phones';
  if (!phones) return 'saved';
  if (known === saved) return 'phones';
  return known === phones ? 'saved' : 'both';
}

const hasLines = (cart: ShopifyCart | null | undefined): cart is ShopifyCart =>
  Boolean(cart?.id && cart.lines.nodes.length > 0);

/**
 * Brings the phone's cart up to date, and empties it when it was bought elsewhere. Tells what the shop makes of it; one
 * that it has lost stays, for the app makes it again when it is needed.
 */
async function refresh(cart: ShopifyCart): Promise<'known' | 'lost' | undefined> {
  const isKnown = await refreshCart(cart);
  if (isKnown === undefined) return undefined;
  if (isKnown) return 'known';
  const isBought = hasLines(cart) && (await findWantedLines(cart)).length === 0;
  if (!isBought) return 'lost';
  if (getCart()?.id === cart.id) clearCart();
  return undefined;
}

/** Other phones find only a cart that the shop has. One that it has lost is made again first. */
async function isFindable(cart: ShopifyCart): Promise<boolean> {
  const state = await refresh(cart);
  return state === 'lost' ? Boolean((await replaceLostCart(cart.id))?.cart) : state === 'known';
}

/**
 * What a phone's cart has to add to the saved one. What the shop has lost stands nowhere else: another phone may have begun
 * anew, or gone on with less. What was bought is wanted no more.
 */
async function findRemains(cart: ShopifyCart, keepsLines: boolean): Promise<ShopifyCart | undefined> {
  if ((await readCart(cart.id))?.cart !== null) return keepsLines ? cart : undefined;
  const nodes = await findWantedLines(cart);
  return nodes.length > 0 ? { ...cart, lines: { nodes } } : undefined;
}

/** Makes the saved cart the phone's. Gives false when the shop no longer knows it. */
async function takeOver(savedId: string, seen: ShopifyCart | null | undefined, keepsLines: boolean) {
  const isOwn = watchShopper();
  const answer = await readCart(savedId);
  if (!answer) throw new Error('The saved cart could not be read');
  const { cart } = answer;
  if (!cart) return false;
  await queueChange(async () => {
    const phones = getCart();
    // What was put in meanwhile will be reported, and joined then.
    if (!isOwn() || (!keepsLines && !isEqual(phones?.lines, seen?.lines))) return;
    const joined = hasLines(phones) ? await joinLines(cart, await findRemains(phones, keepsLines)) : cart;
    if (isOwn()) saveCart(joined);
  });
  // It may be that of another country.
  if (getCart()?.id === savedId) await syncCartById(savedId);
  return true;
}

async function changeWebMembership(): Promise<void> {
  const lineItemsToUpdate = compact(getCart()?.lines.nodes.map(toOwnMembership));
  if (lineItemsToUpdate.length > 0)
    await handleAction({ action: 'MANAGE_CART', params: { lineItemsToUpdate } });
}

/**
 * Takes over the saved cart where that one goes on. Gives its id as it was saved, and the one that the phone knew; nothing
 * when nothing could be decided.
 */
async function meetSavedCart(customerId: string, seen: ShopifyCart | null | undefined) {
  const isOwn = watchShopper();
  const known = await readKnownCartId(customerId);
  const saved = await readSavedCartId();
  // Without an answer nothing is decided. The next occasion asks again.
  if (saved === undefined || !isOwn()) return undefined;

  const choice = chooseCart({ phones: hasLines(seen) ? seen.id : undefined, saved, known });
  const hasTaken = saved && choice !== 'phones' && (await takeOver(saved, seen, choice === 'both'));
  return !isOwn() || (hasTaken && getCart()?.id !== saved) ? undefined : { saved, known };
}

/** Sees to it that the phone's cart is the one that is saved with the customer, and lacks nothing of either. */
export async function settleBag({ hasChanged, restores }: Occasion): Promise<void> {
  const customerId = getUser()?.id;
  if (typeof customerId !== 'string') return;
  if (hasChanged) await forgetKnownCartId();
  const seen = getCart();
  if (!hasLines(seen) && !restores) return;
  const isOwn = watchShopper();
  // A checkout that is opened meanwhile would sell a cart whose lines go into another one.
  const met = await asWhole(meetSavedCart(customerId, seen));
  if (!met) return;
  const { saved, known } = met;
  const phones = getCart();
  await keepKnownCartId(customerId, saved);

  // Other phones may have changed a cart that they know of.
  if (restores && phones && phones.id === seen?.id && [saved, known].includes(phones.id)) {
    await refresh(phones);
  }
  const unsaved = getCart();
  if (hasLines(unsaved) && unsaved.id !== saved && (await isFindable(unsaved)) && isOwn()) {
    const kept = await updateCartMetadata();
    if (kept && isOwn()) await keepKnownCartId(customerId, kept);
  }
  if (restores && isOwn()) await changeWebMembership();
}
