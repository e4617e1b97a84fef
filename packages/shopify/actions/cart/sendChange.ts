import { handleAction } from '@plovista/app/actions/handleAction';
import { analytics } from '@plovista/core/analytics/analytics';
import type { ActionCall } from '@plovista/core/types';
import { getCartParams } from '../../data/analytics/cartParams';
import type { CartResult } from '../../data/cart/change/cartAnswers';
import { type Bag, changeInTurn, noBag } from '../../data/cart/change/changeInTurn';
import { type StoredCartChange, toAttributes, toManageVariables } from '../../data/cart/change/changeRecord';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { messageAction } from '../showMessage';
import { additionsDependOnBag, applyRules, leavesLines } from './bagRules';
import { changeAttributes } from './cartAttributes';
import type { CartChangeRequest } from './cartChangeRequest';
import { findRefusals } from './refusals';

/**
 * What became of a change of the bag. `errors` says that it was not made, or not all of it, and why. False stands for
 * a request that asked for nothing.
 */
export type UpdateResult = CartResult | false;

interface SentChange {
  /** The bag that the change met when its turn came. */
  before: Bag;
  /** The change as rules have left it. */
  settled: CartChangeRequest;
  /** Why rules have taken back what `cause` had put into the bag. Whoever asked for that is to say so. */
  setBack?: CartChangeRequest['messages'];
  result: UpdateResult;
}

/** Has updates of lines build on the attributes that the lines have by now. */
function editAttributes(change: CartChangeRequest, { lines }: Bag): CartChangeRequest {
  const lineItemsToUpdate = change.lineItemsToUpdate?.map(({ editAttributes: edit, ...update }) => {
    const own = edit && lines.nodes.find(({ id }) => id === update.id);
    return own ? { ...update, customAttributes: edit(toAttributes(own.attributes)) } : update;
  });
  return { ...change, lineItemsToUpdate };
}

const judgeChange = (asked: CartChangeRequest, bag: Bag, refused?: string[]): CartChangeRequest =>
  applyRules(editAttributes(asked, bag), bag, refused);

function toStored(settled: CartChangeRequest, bag: Bag): StoredCartChange {
  const { applyDiscountCode, cartCustomAttributes = [], ...change } = settled;
  return {
    ...change,
    applyDiscountCode: applyDiscountCode || undefined,
    cartCustomAttributes: changeAttributes(toAttributes(bag.attributes), cartCustomAttributes),
  };
}

/** Whether nothing would come of a change, also by the rules of the bag. Nobody has to wait for its turn then. */
export const isIdle = (asked: CartChangeRequest, bag: ShopifyCart, refused?: string[]): boolean =>
  !toManageVariables(bag, toStored(judgeChange(asked, bag, refused), bag));

/** Stays until it is read. A message would give way at once to what became of the shopper's own request. */
const alertAction = (title: string): ActionCall<'SHOW_ALERT'> => ({
  action: 'SHOW_ALERT',
  params: { title },
});

/** Whether a change concerns lines that an earlier one has put in or changed. */
const concerns = (
  { lineItemsToUpdate: updates = [] }: CartChangeRequest,
  { lineItemsToAdd = [], lineItemsToUpdate = [] }: CartChangeRequest,
): boolean =>
  updates.some(
    ({ id, variantId }) =>
      lineItemsToAdd.some((line) => line.variantId === variantId) ||
      lineItemsToUpdate.some((line) => line.id === id),
  );

export interface Earlier {
  /** The variants that the shop has kept back already. */
  refused?: string[];
  /** The shopper's request that the change follows. */
  cause?: CartChangeRequest;
}

/** Makes what cart functions have left of a request, when its turn comes, and as the rules of the bag want it then. */
export async function sendChange(
  request: CartChangeRequest,
  sent: CartChangeRequest,
  isWanted: () => boolean,
  { refused, cause }: Earlier = {},
): Promise<SentChange> {
  let before = noBag;
  let settled = sent;
  const judge = (asked: CartChangeRequest, bag: Bag) => judgeChange(asked, bag, refused);
  const settle = (asked: CartChangeRequest, bag: Bag): StoredCartChange => {
    before = bag;
    settled = judge(asked, bag);
    return toStored(settled, bag);
  };
  const isShared =
    (additionsDependOnBag() && Boolean(sent.lineItemsToAdd?.length)) ||
    Boolean(sent.lineItemsToUpdate?.some((update) => update.editAttributes));
  const follow = (asked: CartChangeRequest, bag: Bag) => judge(asked, bag).lineItemsToUpdate;
  const result = await changeInTurn(sent, { settle, follow, isShared, isWanted });
  const errors = findRefusals(request, settled, { before, result });
  // Of a change of lines, the shopper reads what became of it. What cart functions may not add concerns nobody.
  const takenBack = result?.cart && leavesLines(sent) ? settled.messages : undefined;
  const setBack = cause && concerns(settled, cause) ? takenBack : undefined;
  if (!setBack)
    for (const { message } of takenBack ?? [])
      void handleAction(cause ? alertAction(message) : messageAction(message));
  return { before, settled, setBack, result: errors ? { ...result, errors } : (result ?? false) };
}

export function reportChange(result: CartResult, before: Bag, context?: { cart: LegacyCart }): void {
  const { cart, errors } = result;
  if (cart?.id) analytics.track(before.id ? 'cart_updated' : 'cart_created', getCartParams(cart), context);
  if (!errors?.length) return;
  const currentCart = before.id ? before : undefined;
  const details = { errorLocation: 'rootErrors', errors, cartResponse: result, currentCart };
  analytics.track('cart_error', details);
}
