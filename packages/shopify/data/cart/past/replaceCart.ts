import { emitEvent } from '@plovista/core/hooks/events';
import type { ShopifyCart } from '../../client/documents/types';
import { isCartRestoreEnabled } from '../cartSettings';
import { copyLine, isSameLine, type LineEdits, toAttributes } from '../change/changeRecord';
import { createCart, type NewCart } from '../change/createCart';
import { codesOf } from '../change/discountCodes';
import { hasPieces } from '../hasGoods';
import { clearCart, getCart } from '../stored/storedCart';
import { tellHistory } from './cartHistory';
import { findUnsold } from './soldCarts';

/** What the next cart takes over; nothing when it was sold. What the shop no longer sells is left behind. */
async function contentOf(lost: ShopifyCart): Promise<NewCart | undefined> {
  const { lines, past } = await findUnsold(lost);
  // What has sold out can stay in a cart without a piece, and no new one takes it like that.
  const left = lines.filter(hasPieces);
  if (left.length === 0 && lost.lines.nodes.length > 0) return undefined;
  return {
    lines: left.map((line) => ({ ...copyLine(line), isExtra: true })),
    attributes: toAttributes(lost.attributes),
    note: lost.note,
    discountCodes: codesOf(lost),
    past: tellHistory(lost, lines, past),
  };
}

/**
 * The cart that stands in the place of another one, with its line for each of the former ones. Waiting changes know these
 * by their former ids, and the shop would say of them that they are gone.
 */
let heir = { id: '', lines: new Map<string, string>() };

export function noteHeir(lost: ShopifyCart, next: ShopifyCart): void {
  const lines = heir.id === lost.id ? heir.lines : new Map<string, string>();
  for (const former of lost.lines.nodes) {
    const successor = next.lines.nodes.find((line) => isSameLine(line, copyLine(former)));
    if (!successor) continue;
    lines.set(former.id, successor.id);
    // The next cart may be one that the phone has had before.
    lines.delete(successor.id);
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

declare module '@plovista/core/hooks/points' {
  interface Events {
    /** The bag had to be made again, and the app knows too little of its gift cards to put them back. */
    'shopify-gift-cards-lost': () => void;
    /** Another cart stands in the place of the bag that the shop has lost. */
    'shopify-cart-replaced': () => void;
  }
}

/**
 * Puts what is in a stored cart that the shop has lost into a new one. The old one stays until the new one is there, unless
 * it was sold, or the shop restores none. Gives what `createCart` does, and fails while nobody can tell whether it was sold.
 */
export async function replaceCart(lost: ShopifyCart, isWanted = () => true) {
  const isStored = () => getCart()?.id === lost.id;
  const content = isCartRestoreEnabled() ? await contentOf(lost) : undefined;
  const outcome = content && (await createCart(content, () => isWanted() && isStored()));
  if (!outcome && isStored()) clearCart();
  const next = getCart();
  if (next && !isStored()) {
    noteHeir(lost, next);
    emitEvent('shopify-cart-replaced');
    if (lost.appliedGiftCards.length > 0) emitEvent('shopify-gift-cards-lost');
  }
  return outcome;
}
