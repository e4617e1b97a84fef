import { logError } from '@plovista/core/log/developerLog';
import partition from 'lodash/partition';
import sumBy from 'lodash/sumBy';
import type { CartStep, ShopifyCart } from '../../client/documents/types';
import { somethingWentWrong } from '../../format/failureText';
import { shouldDeleteEmptyCart } from '../cartSettings';
import { hasPieces } from '../hasGoods';
import { getCart } from '../stored/storedCart';
import { refreshCart } from '../stored/syncCart';
import {
  type CartResult,
  type CartUpdate,
  type CartUserError,
  failure,
  placeOf,
  validateAndSaveCart,
} from './cartAnswers';
import { cartRequests } from './cartRequests';
import {
  editLines,
  isSameLine,
  type StoredCartChange,
  toManageVariables,
  withoutRefusedExtras,
} from './changeRecord';
import { forgetCodes, keepCodes, restoreCodes } from './discountCodes';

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
 * and a request can reach the shop twice. Of what has sold out by then, the shop adds an empty line, which leaves again.
 */
export async function setBackAdded(
  cart: Pick<ShopifyCart, 'id' | 'lines'>,
  { lineItemsToAdd = [], ...edits }: StoredCartChange,
  update: CartUpdate,
): Promise<CartUpdate> {
  if (!update.cart) return update;
  const others = editLines(cart.lines.nodes, edits);
  const lineItemsToUpdate = update.cart.lines.nodes.flatMap((line) => {
    const added = lineItemsToAdd.filter((item) => isSameLine(line, item));
    const isNew = !cart.lines.nodes.some(({ id }) => id === line.id);
    if (isNew && added.length > 0 && !hasPieces(line)) return [{ id: line.id, quantity: 0 }];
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

/**
 * Sends a change of a cart, and once more what the shop has refused only because of other parts of it. Gives nothing for one
 * without effect, and "lost" when the shop does not know the cart any more.
 */
export async function sendToCart(
  cart: ShopifyCart,
  change: StoredCartChange,
): Promise<CartResult | 'lost' | undefined> {
  const variables = toManageVariables(cart, change);
  if (!variables) return undefined;
  if (change.applyDiscountCode) keepCodes(cart);
  else if (change.removeDiscountCode) forgetCodes();
  const answer = await cartRequests.manage(variables);
  const checked = await validateAndSaveCart(answer, shouldDeleteEmptyCart(), cart.id);
  if (checked?.isCartValid === false) return 'lost';
  if (!checked?.cart) return failure();
  const added = await addWithoutExtras(cart, change, checked.cart);
  const single = await setBackAdded(cart, change, added);
  const update = await changeWithoutGone(cart, change, single);
  if (!update.cart || !change.applyDiscountCode) return update;
  return { ...update, cart: await restoreCodes(update.cart) };
}
