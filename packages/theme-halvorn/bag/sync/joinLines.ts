import { isCartRefused, joinSteps } from '@plovista/shopify/data/cart/change/cartAnswers';
import { cartRequests } from '@plovista/shopify/data/cart/change/cartRequests';
import {
  isSameLine,
  type LineToAdd,
  type LineToUpdate,
  type StoredCartChange,
  toManageVariables,
  withoutRefusedExtras,
} from '@plovista/shopify/data/cart/change/changeRecord';
import { countPieces, joinPasts, nameOfLine, pastOf } from '@plovista/shopify/data/cart/past/cartHistory';
import { findSoldVariants } from '@plovista/shopify/data/catalogue/findSoldVariants';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import sumBy from 'lodash/sumBy';
import uniqBy from 'lodash/uniqBy';
import { findChanges, type OtherBag } from './findChanges';

/**
 * Both phones may bring the same lines at the same time. The later one sees pieces that neither it nor the cart had, maybe on a
 * line of their own: the times of a garment are new each time that it is changed.
 */
function findDoubles(before: ShopifyCart, added: LineToAdd[], { lines }: ShopifyCart): LineToUpdate[] {
  const known = countPieces(before.lines.nodes);
  const now = countPieces(lines.nodes);
  const brought = added.flatMap((item) => {
    const line = lines.nodes.find((own) => isSameLine(own, item));
    return line ? [{ line, name: nameOfLine(line), quantity: item.quantity ?? 1 }] : [];
  });
  return uniqBy(brought, 'name').flatMap(({ line, name }) => {
    const own = sumBy(brought, (one) => (one.name === name ? one.quantity : 0));
    const doubles = (now[name] ?? 0) - (known[name] ?? 0) - own;
    return doubles > 0 ? [{ id: line.id, quantity: Math.max(0, line.quantity - doubles) }] : [];
  });
}

/** Changes a cart that is not the phone's yet. */
export async function changeSaved(cart: ShopifyCart, wanted: StoredCartChange): Promise<ShopifyCart> {
  const variables = toManageVariables(cart, wanted);
  if (!variables) return cart;
  const update = joinSteps(await cartRequests.manage(variables));
  if (!update || update.userErrors.some(isCartRefused)) throw new Error('The saved cart took no lines');
  const joined = update.cart ?? cart;
  // The shop refuses all lines for one that it no longer sells. That one is left out.
  const refusals = update.userErrors.filter(({ step }) => step === 'cartLinesAdd');
  const lineItemsToAdd = withoutRefusedExtras(wanted.lineItemsToAdd, refusals);
  if (lineItemsToAdd) return changeSaved(joined, { lineItemsToAdd });
  const lineItemsToUpdate = findDoubles(cart, wanted.lineItemsToAdd ?? [], joined);
  return lineItemsToUpdate.length > 0 ? changeSaved(joined, { lineItemsToUpdate }) : joined;
}

/**
 * One line that the shop no longer sells has it refuse all, while the cart already says that it has taken them over. Should
 * the app end before they are sent again, they would be lost.
 */
async function leaveOutUnsold(lines: LineToAdd[]): Promise<LineToAdd[]> {
  if (lines.length < 2) return lines;
  const sold = await findSoldVariants(lines.map(({ variantId }) => variantId));
  return lines.filter(({ variantId }) => sold.some(({ id }) => id === variantId));
}

/**
 * Brings into a cart what has been done in another bag, also its note where it has none. Of two codes, that of the bag that
 * was changed last counts.
 */
export async function joinLines(cart: ShopifyCart, bag: OtherBag): Promise<ShopifyCart> {
  const { lineItemsToAdd, lineItemsToUpdate } = findChanges(cart, bag);
  const changes = { lineItemsToAdd: await leaveOutUnsold(lineItemsToAdd), lineItemsToUpdate };
  // What the cart has had from this very state of the bag, and lacks now, was taken off.
  const isKnown = pastOf(cart).some(
    ({ mark, updatedAt }) => mark === bag.history[0]?.mark && updatedAt >= (bag.updatedAt ?? ''),
  );
  const { note, discountCodes }: Partial<OtherBag> = isKnown ? {} : bag;
  const code = discountCodes?.find(({ applicable }) => applicable)?.code;
  const isNewer = Date.parse(bag.updatedAt ?? '') > Date.parse(cart.updatedAt);
  const hasNews = bag.lines.length > 0 || changes.lineItemsToUpdate.length > 0;
  return changeSaved(cart, {
    ...changes,
    cartNoteToUpdate: (!cart.note && note) || undefined,
    applyDiscountCode: isNewer || cart.discountCodes.length === 0 ? code : undefined,
    past: hasNews ? joinPasts(cart, bag.history) : undefined,
  });
}
