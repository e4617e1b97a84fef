import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import partition from 'lodash/partition';
import type { CartStep, ShopifyCart } from '../client/documents/types';
import { somethingWentWrong } from '../format/failureText';
import {
  type CartResult,
  type CartUpdate,
  type CartUserError,
  failure,
  placeOf,
  validateAndSaveCart,
} from './cartAnswers';
import {
  buildsOnLines,
  type StoredCartChange,
  settleChange,
  toManageVariables,
  withoutRefusedExtras,
} from './cartChange';
import { inTurn } from './cartQueue';
import { cartRequests } from './cartRequests';
import { shouldDeleteEmptyCart } from './cartSettings';
import { createCart } from './createCart';
import { takeBackRefusedCodes } from './discountCodes';
import { editRestoreCopy } from './restoreCopy';
import { clearCart, clearRestoreCart, getCart, getRestoreCart, saveRestoreCart } from './storedCart';
import { refreshCart } from './syncCart';
import { wasBought } from './wasBought';
import { watchWish } from './watchWish';

/** A function is what only the caller waits for, and not the next change. */
type Outcome = CartResult | undefined | (() => Promise<CartResult | undefined>);

async function makeChange(job: () => Promise<Outcome>) {
  try {
    const outcome = await inTurn(job);
    return typeof outcome === 'function' ? await outcome() : outcome;
  } catch (error) {
    logError('[Shopify] Error managing cart mutation - ', error);
    return failure();
  }
}

/** Adds what the shop has refused only because of lines that came along. */
async function addWithoutExtras(
  cart: ShopifyCart,
  change: StoredCartChange,
  update: CartUpdate,
): Promise<CartUpdate> {
  const [refusals, others] = partition(update.userErrors, ({ step }) => step === 'cartLinesAdd');
  const lineItemsToAdd = withoutRefusedExtras(change.lineItemsToAdd, refusals);
  const variables = lineItemsToAdd && toManageVariables(update.cart ?? cart, { lineItemsToAdd });
  if (!variables) return update;
  logError('[Shopify] The shop does not sell what was to come along - ', refusals);
  const added = await validateAndSaveCart(await cartRequests.manage(variables), false, cart.id);
  if (!added?.cart) return update;
  return { cart: added.cart.cart ?? update.cart, userErrors: [...others, ...added.cart.userErrors] };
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

const isGone = ({ code }: CartUserError) => code === 'INVALID_MERCHANDISE_LINE';

/**
 * Another phone has taken out lines that this one still shows. The shop then leaves the others alone, too, so they are
 * changed now. A line that is gone need not be removed, but nothing else can be done to it.
 */
async function changeWithoutGone(
  cart: ShopifyCart,
  { lineItemsToUpdate = [], lineItemsToRemove = [] }: StoredCartChange,
  update: CartUpdate,
): Promise<CartUpdate> {
  const [refusals, others] = partition(update.userErrors, isGone);
  if (refusals.length === 0 || !(await refreshCart(cart))) return update;
  const current = getCart();
  if (current?.id !== cart.id) return update;

  const isLeft = (id: string, step: CartStep) =>
    refusals.some((refusal) => refusal.step === step) && current.lines.nodes.some((line) => line.id === id);
  const variables = toManageVariables(current, {
    lineItemsToUpdate: lineItemsToUpdate.filter(({ id }) => isLeft(id, 'cartLinesUpdate')),
    lineItemsToRemove: lineItemsToRemove.filter((id) => isLeft(id, 'cartLinesRemove')),
  });
  const answer = variables && (await cartRequests.manage(variables));
  const rest = (await validateAndSaveCart(answer, shouldDeleteEmptyCart(), cart.id))?.cart;
  const lost = refusals.filter(
    (refusal) => refusal.step === 'cartLinesUpdate' && lineItemsToUpdate[placeOf(refusal)]?.quantity !== 0,
  );
  const errors = lost.map((refusal) => ({ ...refusal, message: somethingWentWrong }));
  return { cart: rest?.cart ?? current, userErrors: [...others, ...errors, ...(rest?.userErrors ?? [])] };
}

/** `tryAgain` is for the first try only. */
async function changeCart(
  cart: ShopifyCart,
  change: StoredCartChange,
  tryAgain?: () => Promise<CartResult | undefined>,
): Promise<Outcome> {
  const variables = toManageVariables(cart, change);
  // The second try may find that the new cart has all of it.
  if (!variables) return tryAgain ? undefined : { cart, userErrors: [] };

  const answer = await cartRequests.manage(variables);
  const checked = await validateAndSaveCart(answer, shouldDeleteEmptyCart(), cart.id);
  if (checked?.isCartValid === false && tryAgain) {
    if (await isPaid(cart)) clearRestoreCart();
    // Another change may make the new cart, so the copy must know now what this one takes out.
    else editRestoreCopy(change);
    return tryAgain;
  }
  const added = checked?.cart && (await addWithoutExtras(cart, change, checked.cart));
  if (!added) return failure();
  const update = await changeWithoutGone(cart, change, added);
  if (!update.cart || !change.applyDiscountCode) return update;

  const codes = [change.applyDiscountCode];
  const restored = await takeBackRefusedCodes(codes, cart, update.cart);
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
    if (isOwn() && buildsOnLines(asked)) await meetOtherPhones();
    if (!isOwn()) return failure();
    const cart = getCart();
    const lines = (cart ?? getRestoreCart())?.lines?.nodes ?? [];
    const settled = settleChange(asked, lines);
    const change = { ...settled, ...settled.reviewLines?.(settled, lines) };
    if (!cart?.id) return createCart(change, isOwn);

    // What was changed of the lines is in the restore copy then, and the rest is reviewed anew.
    const rest = { ...settled, lineItemsToUpdate: [], lineItemsToRemove: [] };
    return changeCart(cart, change, isRetry ? undefined : () => manageShopifyCartMutation(rest, true, isOwn));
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
