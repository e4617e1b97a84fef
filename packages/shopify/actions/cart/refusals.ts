import { logError } from '@plovista/core/log/developerLog';
import partition from 'lodash/partition';
import sumBy from 'lodash/sumBy';
import { type CartResult, type CartUserError, failure } from '../../data/cart/change/cartAnswers';
import type { Bag } from '../../data/cart/change/changeInTurn';
import { holdsAdded } from '../../data/cart/change/changeRecord';
import type { CartStep } from '../../data/client/documents/types';
import type { CartChangeRequest, RequestedLine } from './cartChangeRequest';

/** What the shop has said to a change, and the bag that the change met when its turn came. */
export interface Answer {
  before: Bag;
  result?: CartResult;
}

const has = (list?: unknown[]) => Boolean(list?.length);

/** The steps that make what was asked for. Attributes and what cart functions add travel along with them. */
const ownSteps = (request: CartChangeRequest): Partial<Record<CartStep, boolean>> => ({
  cartCreate: true,
  cartLinesAdd: has(request.lineItemsToAdd),
  cartLinesUpdate: has(request.lineItemsToUpdate),
  cartLinesRemove: has(request.lineItemsToRemove),
  cartDiscountCodesUpdate: Boolean(request.applyDiscountCode || request.removeDiscountCode),
  cartNoteUpdate: request.cartNoteToUpdate !== undefined,
  cartAttributesUpdate: has(request.cartCustomAttributes),
});

const isShortage = ({ code }: CartUserError) => /^MERCHANDISE_.*_STOCK$/.test(code ?? '');

/** Whether only what cart functions have added is short: the bag has got all that was asked for. */
function hasArrived(
  request: CartChangeRequest,
  sent: CartChangeRequest,
  { before, result }: Answer,
): boolean {
  const isAsked = (id: string) => request.lineItemsToAdd?.some(({ variantId }) => variantId === id);
  const lines = sent.lineItemsToAdd ?? [];
  const asked = lines.filter(({ variantId }) => isAsked(variantId));
  if (asked.length === 0 || asked.length === lines.length) return false;
  return holdsAdded(asked, before.lines.nodes, result?.cart?.lines.nodes ?? []);
}

/** Whether less is made than was asked for: fewer lines, or fewer pieces of one. */
function isCut(request: CartChangeRequest, sent: CartChangeRequest): boolean {
  const { lineItemsToAdd = [], lineItemsToUpdate = [], lineItemsToRemove = [] } = request;
  const piecesOf = (lines: RequestedLine[] = [], id?: string) =>
    sumBy(lines, ({ variantId, quantity = 1 }) => (variantId === id ? quantity : 0));
  return (
    (sent.lineItemsToRemove?.length ?? 0) < lineItemsToRemove.length ||
    lineItemsToUpdate.some(({ id, quantity = 0 }) => {
      const update = sent.lineItemsToUpdate?.find((one) => one.id === id);
      return !update || (update.quantity ?? 0) < quantity;
    }) ||
    lineItemsToAdd.some(
      ({ variantId }) => piecesOf(sent.lineItemsToAdd, variantId) < piecesOf(lineItemsToAdd, variantId),
    )
  );
}

/**
 * What went wrong with a request itself; nothing when it was made. `sent` is the request as cart functions and rules have
 * left it. Whatever else the shop refused is no matter of the shopper's, and only logged.
 */
export function findRefusals(
  request: CartChangeRequest,
  sent: CartChangeRequest,
  answer: Answer,
): CartResult['errors'] {
  const { result } = answer;
  if (result?.errors?.length) return result.errors;
  const { lineItemsToAdd: left = [], messages = [] } = sent;
  if (messages.length > 0 && isCut(request, sent)) return messages;
  // Without a word, one line may stand for another, but no line for none.
  if (has(request.lineItemsToAdd) && left.length === 0) return failure().errors;
  if (!result) return undefined;

  const { cart, userErrors = [] } = result;
  const steps = ownSteps(request);
  const isOwn = (error: CartUserError) =>
    (!error.step || steps[error.step]) && !(isShortage(error) && hasArrived(request, sent, answer));
  const [own, others] = partition(userErrors, isOwn);
  if (others.length > 0) logError('[Shopify] What came along with a change was refused - ', others);
  if (own.length > 0) return own;
  // A line that was changed while the last one left the bag has gone with it.
  const changed = request.lineItemsToUpdate?.filter(({ quantity }) => quantity !== 0) ?? [];
  const isLost = changed.length > 0 && !has(cart?.lines.nodes);
  // It may have sold out and come back since the phone has read the bag. The next change asks for a piece.
  const isEmptied = changed.some(({ id }) =>
    cart?.lines.nodes.some((line) => line.id === id && line.quantity === 0),
  );
  return cart?.id && !isLost && !isEmptied ? undefined : failure().errors;
}
