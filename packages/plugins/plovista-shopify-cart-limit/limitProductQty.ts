/*
 * Builds the bag rule that caps lines at a number of pieces, for additions and updates alike. It
 * judges additions against the bag as the change's updates leave it, and adds one message if
 * anything was cut.
 */
import type { BagRule } from '@plovista/shopify/actions/cart/bagRules';
import type { RequestedLine } from '@plovista/shopify/actions/cart/cartChangeRequest';
import { editLines } from '@plovista/shopify/data/cart/change/changeRecord';
import { attributesOf } from '@plovista/shopify/data/cart/lineAttributes';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import isEqual from 'lodash/isEqual';
import sumBy from 'lodash/sumBy';
import { isGift } from '../plovista-free-gift/giftLines';

const variantOf = ({ variantId, variant }: RequestedLine) => shopifyIdHelper(variantId ?? variant?.node?.id);

const piecesOf = ({ quantity = 1 }: RequestedLine) => quantity;

/** Whether two new lines become one: those with attributes of their own stay apart. */
const isSameLine = (one: RequestedLine, other: RequestedLine) =>
  variantOf(one) === variantOf(other) && isEqual(attributesOf(one), attributesOf(other));

/** Leaves no line with more pieces than the limit. A line that has them already takes no more. */
export const limitProductQty =
  (limit: number, message = 'You cannot add more of this product to your cart'): BagRule =>
  (change, { lines }) => {
    const left = editLines(lines.nodes, change);
    // Takes the fullest line of the variant and not their sum, since the limit is for one line.
    // Gifts do not count.
    const inBag = (line: RequestedLine) =>
      Math.max(
        0,
        ...left
          .filter((own) => own.merchandise.id === variantOf(line) && !isGift(own))
          .map(({ quantity }) => quantity),
      );
    const added: RequestedLine[] = [];
    let isCapped = false;
    for (const line of change.lineItemsToAdd ?? []) {
      const others = added.filter((other) => isSameLine(line, other));
      // Earlier additions that will join the same line use up room too: limit 3, 1 in the bag and
      // 1 already added leave 1.
      const room = isGift(line) ? Number.POSITIVE_INFINITY : limit - inBag(line) - sumBy(others, piecesOf);
      const fits = piecesOf(line) <= room;
      if (!fits) isCapped = true;
      // With room for 1, a request for 2 goes in as 1; without room it is dropped.
      if (fits) added.push(line);
      else if (room > 0) added.push({ ...line, quantity: room });
    }
    const updates = change.lineItemsToUpdate?.map((update) => {
      // An update without a quantity, or with 0, passes as it is.
      if (!(update.quantity && update.quantity > limit)) return update;
      isCapped = true;
      return { ...update, quantity: limit };
    });
    if (!isCapped) return change;
    // A change that had no additions keeps that field undefined instead of gaining an empty list.
    return {
      ...change,
      lineItemsToAdd: change.lineItemsToAdd && added,
      lineItemsToUpdate: updates,
      messages: [...(change.messages ?? []), { message }],
    };
  };
