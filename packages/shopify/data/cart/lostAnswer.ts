import isEqual from 'lodash/isEqual';
import type { ShopifyCart } from '../client/documents/types';
import {
  attributesOf,
  editLines,
  holdsAdded,
  type LineToAdd,
  type StoredCartChange,
  toManageVariables,
} from './cartChange';
import { getCart } from './storedCart';

/** The change whose answer got lost, and the cart that it met. */
let last: { change: StoredCartChange; cart: ShopifyCart } | undefined;

export const noteLostAnswer = (change: StoredCartChange, cart: ShopifyCart): void => {
  last = { change, cart };
};

/** For whatever shows the shopper what is in the bag: who then adds the same again wants one more. */
export const forgetLostAnswer = (): void => {
  last = undefined;
};

/** What the shopper adds. Each tap on the same garment brings another time along. */
const wishOf = ({ lineItemsToAdd = [] }: StoredCartChange) =>
  lineItemsToAdd
    .filter(({ isExtra }) => !isExtra)
    .map((line: LineToAdd) => [
      line.variantId,
      line.quantity ?? 1,
      attributesOf(line)?.filter(({ key }) => key !== '_timestamp') ?? [],
    ]);

/**
 * Whether the stored cart, read anew since, has got all that a change asks for, because the one before it arrived though its
 * answer got lost. The shopper was told of a failure, adds the same again, and would pay for both.
 */
export function hasArrived(change: StoredCartChange): boolean {
  const lost = last;
  const now = getCart();
  last = undefined;
  if (!lost || now?.id !== lost.cart.id) return false;
  const { lineItemsToAdd = [], ...edits } = lost.change;
  const asked = lineItemsToAdd.filter(({ isExtra }) => !isExtra);
  return (
    asked.length > 0 &&
    isEqual(wishOf(change), wishOf(lost.change)) &&
    holdsAdded(asked, editLines(lost.cart.lines.nodes, edits), now.lines.nodes) &&
    (change === lost.change || !toManageVariables(now, { ...change, lineItemsToAdd: [] }))
  );
}
