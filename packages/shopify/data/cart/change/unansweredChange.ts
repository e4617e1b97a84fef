import isEqual from 'lodash/isEqual';
import type { ShopifyCart } from '../../client/documents/types';
import { attributesOf, designOf, tellsOfTap } from '../lineAttributes';
import { getCart } from '../stored/storedCart';
import {
  editLines,
  holdsAdded,
  isSameLine,
  type LineToUpdate,
  type StoredCartChange,
  toManageVariables,
} from './changeRecord';
import { isSameCode } from './discountCodes';

interface LostAnswer {
  change: StoredCartChange;
  /** As the change met it. */
  cart: ShopifyCart;
}

let last: LostAnswer | undefined;

export const noteLostAnswer = (change: StoredCartChange, cart: ShopifyCart): void => {
  last = { change, cart };
};

/** For whatever shows the shopper what is in the bag: who then adds the same again wants one more. */
export const forgetLostAnswer = (): void => {
  last = undefined;
};

/** What the shopper adds. */
const wishOf = ({ lineItemsToAdd = [] }: StoredCartChange) =>
  lineItemsToAdd
    .filter(({ isExtra }) => !isExtra)
    .map((line) => [line.variantId, line.quantity ?? 1, designOf(attributesOf(line))]);

const isUpdated =
  ({ lines }: ShopifyCart) =>
  (update: LineToUpdate): boolean => {
    const line = lines.nodes.find(({ id }) => id === update.id);
    if (!line || update.quantity === 0) return !line && update.quantity === 0;
    const { variantId = line.merchandise.id, quantity = line.quantity } = update;
    const design = designOf(line.attributes);
    const attributes = designOf(update.attributes ?? update.customAttributes ?? design);
    return (
      line.quantity === quantity && isSameLine({ ...line, attributes: design }, { variantId, attributes })
    );
  };

/** Whether a cart is as a change was to make it. */
function isMade({ change, cart }: LostAnswer, now: ShopifyCart): boolean {
  const {
    lineItemsToAdd = [],
    lineItemsToUpdate = [],
    lineItemsToRemove = [],
    cartCustomAttributes,
  } = change;
  const { applyDiscountCode: code, removeDiscountCode, cartNoteToUpdate: note } = change;
  const isIn = (id: string) => now.lines.nodes.some((line) => line.id === id);
  // Of what comes along, the shop may have had none.
  const asked = lineItemsToAdd.filter(({ isExtra }) => !isExtra);
  const added = asked.length > 0 ? asked : lineItemsToAdd;
  if (!holdsAdded(added, editLines(cart.lines.nodes, change), now.lines.nodes)) return false;
  // One that has taken the lines over since may have had the same of its own. What came along with them can't be told there.
  if (now.id !== cart.id) return asked.length > 0 && asked.every(tellsOfTap);
  return (
    lineItemsToUpdate.every(isUpdated(now)) &&
    !lineItemsToRemove.some(isIn) &&
    (!code || now.discountCodes.some((own) => isSameCode(own.code, code))) &&
    (!removeDiscountCode || now.discountCodes.length === 0) &&
    (note === undefined || (now.note ?? '') === note) &&
    !toManageVariables(now, { cartCustomAttributes })
  );
}

/** Whether the shopper adds the same again. */
function isRepeated(change: StoredCartChange, lost: LostAnswer): boolean {
  const asked = wishOf(change);
  return asked.length > 0 && isEqual(asked, wishOf(lost.change));
}

/**
 * Gives the lost answer after which the stored cart, read anew since, has got all that a change asks for: that to the change
 * itself, or to the one before it. Told of a failure, shoppers add the same again, and would pay for both.
 */
export function findArrived(change: StoredCartChange): LostAnswer | undefined {
  const lost = last;
  const now = getCart();
  last = undefined;
  if (!lost || !now || !isMade(lost, now)) return undefined;
  if (change === lost.change) return lost;
  const { lineItemsToUpdate = [], ...others } = change;
  const isSame =
    isRepeated(change, lost) &&
    lineItemsToUpdate.every(isUpdated(now)) &&
    !toManageVariables(now, { ...others, lineItemsToAdd: [] });
  return isSame ? lost : undefined;
}
