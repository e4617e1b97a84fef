import { logError } from '@plovista/core/log/developerLog';
import { isLoggedIn } from '@plovista/core/services/user';
import isEqual from 'lodash/isEqual';
import type { ShopifyCart } from '../client/documents/types';
import { type LineEdits, toAttributes } from './cartChange';
import { isCartRestoreEnabled } from './cartSettings';
import { createCart, type NewCart } from './createCart';
import { clearCart, getCart } from './storedCart';
import { wasBought } from './wasBought';

/** Nobody pays again for what he has bought on another phone. Without an answer, what is in the cart is kept. */
async function isPaid(cart: ShopifyCart): Promise<boolean> {
  if (!isLoggedIn()) return false;
  try {
    return await wasBought(cart);
  } catch (error) {
    logError('[Shopify] The orders could not be read for a lost cart - ', error);
    return false;
  }
}

/** What the shop no longer sells is left behind. */
const contentOf = ({ lines, attributes, note, discountCodes }: ShopifyCart): NewCart => ({
  lines: lines.nodes.map(({ merchandise, quantity, attributes: own }) => ({
    variantId: merchandise.id,
    quantity,
    attributes: toAttributes(own),
    isExtra: true,
  })),
  attributes: toAttributes(attributes),
  note,
  discountCodes: discountCodes.map(({ code }) => code),
});

/**
 * The cart that stands in the place of a lost one, with its line for each of the former ones. Waiting changes know these
 * by their former ids, and the shop would say of them that they are gone.
 */
let heir = { id: '', lines: new Map<string, string>() };

function noteHeir(lost: ShopifyCart, next: ShopifyCart): void {
  const lines = heir.id === lost.id ? heir.lines : new Map<string, string>();
  for (const former of lost.lines.nodes) {
    const successor = next.lines.nodes.find(
      ({ merchandise, attributes }) =>
        merchandise.id === former.merchandise.id &&
        isEqual(toAttributes(attributes), toAttributes(former.attributes)),
    );
    if (successor) lines.set(former.id, successor.id);
  }
  heir = { id: next.id, lines };
}

function currentId(id: string): string {
  const next = heir.lines.get(id);
  return next ? currentId(next) : id;
}

/** A change with its lines named as the cart with this id names them. */
export const followLines = <Change extends LineEdits>(change: Change, cartId: string | undefined): Change =>
  cartId === heir.id
    ? {
        ...change,
        lineItemsToUpdate: change.lineItemsToUpdate?.map((line) => ({ ...line, id: currentId(line.id) })),
        lineItemsToRemove: change.lineItemsToRemove?.map(currentId),
      }
    : change;

/**
 * Puts what is in a stored cart that the shop has lost into a new one. The old one stays until the new one is there, unless
 * it was paid, or the shop restores none. Gives what `createCart` does.
 */
export async function replaceCart(lost: ShopifyCart, isWanted = () => true) {
  const isStored = () => getCart()?.id === lost.id;
  const isKept = isCartRestoreEnabled() && !(await isPaid(lost));
  const outcome = isKept ? await createCart(contentOf(lost), () => isWanted() && isStored()) : undefined;
  if (!outcome && isStored()) clearCart();
  const next = getCart();
  if (next && !isStored()) noteHeir(lost, next);
  return outcome;
}
