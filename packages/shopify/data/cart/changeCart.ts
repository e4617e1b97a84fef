import { logError } from '@plovista/core/log/developerLog';
import isEqual from 'lodash/isEqual';
import partition from 'lodash/partition';
import sumBy from 'lodash/sumBy';
import type { CartMutationAnswer, CartStep, ShopifyCart } from '../client/documents/types';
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
  copyLine,
  editLines,
  isSameLine,
  type LineToUpdate,
  type StoredCartChange,
  toAttributes,
  toManageVariables,
  withoutRefusedExtras,
} from './cartChange';
import { cartRequests } from './cartRequests';
import { shouldDeleteEmptyCart } from './cartSettings';
import { forgetCodes, keepCodes, restoreCodes } from './discountCodes';
import { soundCart } from './soundCart';
import { getCart } from './storedCart';
import { refreshCart } from './syncCart';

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

/**
 * Of what nobody has asked for, one piece too many may cost something. Another phone can have added it at the same moment,
 * and a request can reach the shop twice.
 */
async function setBackExtras(
  cart: ShopifyCart,
  { lineItemsToAdd = [], ...edits }: StoredCartChange,
  update: CartUpdate,
): Promise<CartUpdate> {
  if (!update.cart) return update;
  const others = editLines(cart.lines.nodes, edits);
  const lineItemsToUpdate = update.cart.lines.nodes.flatMap((line) => {
    const added = lineItemsToAdd.filter((item) => isSameLine(line, item));
    const before = others.find(({ id }) => id === line.id)?.quantity ?? 0;
    const quantity = before + sumBy(added, (item) => item.quantity ?? 1);
    return added.some(({ isExtra }) => isExtra) && line.quantity > quantity
      ? [{ id: line.id, quantity }]
      : [];
  });
  const variables = toManageVariables(update.cart, { lineItemsToUpdate });
  const answer = variables && (await cartRequests.manage(variables));
  const checked = await validateAndSaveCart(answer, false, cart.id);
  return { ...update, cart: checked?.cart?.cart ?? update.cart };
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

/** Gives the change that is wanted of a cart. */
export type Settle = (cart: ShopifyCart) => StoredCartChange;

/**
 * The cart as a change has met it. The shop adds lines before it changes others, so its answer to that still has these as
 * they were. Nothing when no line was added.
 */
function findMet(
  known: ShopifyCart,
  { lineItemsToAdd = [] }: StoredCartChange,
  answer: CartMutationAnswer | null,
): ShopifyCart | undefined {
  const cart = soundCart(answer?.cartLinesAdd?.cart);
  if (!cart) return undefined;
  const nodes = cart.lines.nodes.flatMap((line) => {
    const isAdded = lineItemsToAdd.some((item) => isSameLine(line, item));
    return isAdded ? known.lines.nodes.filter(({ id }) => id === line.id) : line;
  });
  return { ...cart, lines: { ...cart.lines, nodes } };
}

const contentOf = ({ lines }: ShopifyCart) =>
  lines.nodes.map(({ id, quantity, merchandise, attributes }) => [
    id,
    quantity,
    merchandise.id,
    toAttributes(attributes),
  ]);

/**
 * Another phone may have changed lines since this one has read them. What was to become of them then rests on how they
 * were, so they get what is wanted of them as they are.
 */
async function changeLinesAnew(
  cart: ShopifyCart,
  { lineItemsToUpdate: sent = [] }: StoredCartChange,
  met: ShopifyCart,
  settle: Settle,
): Promise<{ lineItemsToUpdate: LineToUpdate[]; update: CartUpdate } | undefined> {
  if (isEqual(contentOf(met), contentOf(cart))) return undefined;
  const { lineItemsToUpdate: wanted = [] } = settle(met);
  if (isEqual(sent, wanted)) return undefined;
  const isIn = (updates: LineToUpdate[], id: string) => updates.some((update) => update.id === id);
  const restored = met.lines.nodes
    .filter(({ id }) => isIn(sent, id) && !isIn(wanted, id))
    .map((line) => ({ id: line.id, ...copyLine(line) }));
  const lineItemsToUpdate = [...wanted, ...restored];
  const variables = toManageVariables(met, { lineItemsToUpdate });
  try {
    const answer = variables && (await cartRequests.manage(variables));
    const update = (await validateAndSaveCart(answer, false, cart.id))?.cart;
    return update ? { lineItemsToUpdate, update } : undefined;
  } catch (error) {
    // What was added is there all the same.
    logError('[Shopify] Lines that another phone has changed do not follow - ', error);
    return undefined;
  }
}

/** Lines were changed once more, so what the shop had against the first time counts no longer. */
const joinUpdates = (first: CartUpdate, next: CartUpdate): CartUpdate => ({
  cart: next.cart ?? first.cart,
  userErrors: [...first.userErrors.filter(({ step }) => step !== 'cartLinesUpdate'), ...next.userErrors],
});

/**
 * Sends a change of a cart, and once more what the shop has refused only because of other parts of it. Gives nothing for one
 * without effect, and "lost" when the shop does not know the cart any more.
 */
export async function changeCart(
  cart: ShopifyCart,
  change: StoredCartChange,
  settle: Settle = () => change,
): Promise<CartResult | 'lost' | undefined> {
  const variables = toManageVariables(cart, change);
  if (!variables) return undefined;
  if (change.applyDiscountCode) keepCodes(cart);
  else if (change.removeDiscountCode) forgetCodes();
  const answer = await cartRequests.manage(variables);
  const checked = await validateAndSaveCart(answer, shouldDeleteEmptyCart(), cart.id);
  if (checked?.isCartValid === false) return 'lost';
  if (!checked?.cart) return failure();

  const met = findMet(cart, change, answer);
  const anew = met && (await changeLinesAnew(cart, change, met, settle));
  const made = anew ? { ...change, lineItemsToUpdate: anew.lineItemsToUpdate } : change;
  const first = anew ? joinUpdates(checked.cart, anew.update) : checked.cart;

  const added = await addWithoutExtras(cart, made, first);
  const single = await setBackExtras(cart, made, added);
  const update = await changeWithoutGone(cart, made, single);
  if (!update.cart || !change.applyDiscountCode) return update;
  return { ...update, cart: await restoreCodes(update.cart) };
}
