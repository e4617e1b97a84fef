import { isRecent } from '@plovista/platform/isRecent';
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
import {
  countPieces,
  joinPasts,
  nameOfLine,
  type PastCart,
  pastOf,
} from '@plovista/shopify/data/cart/past/cartHistory';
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

/** The shop lets nobody change a cart any more, though it may still show it. */
export class CartClosed extends Error {}

/** The shop has taken none of the lines, by a rule of its own. The message says why. */
export class LinesRefused extends Error {
  constructor(
    message: string,
    /** With all else that was to change. */
    readonly cart: ShopifyCart,
  ) {
    super(message);
  }
}

/** Changes a cart that is not the phone's yet. */
export async function changeSaved(cart: ShopifyCart, wanted: StoredCartChange): Promise<ShopifyCart> {
  const variables = toManageVariables(cart, wanted);
  if (!variables) return cart;
  const answer = await cartRequests.manage(variables);
  const update = joinSteps(answer);
  if (!update) throw new Error('The saved cart took no lines');
  if (update.userErrors.some(isCartRefused)) throw new CartClosed('The saved cart can’t be changed');
  const joined = update.cart ?? cart;
  // The shop refuses all lines for one that it no longer sells. That one is left out.
  const refusals = answer?.cartLinesAdd?.userErrors ?? [];
  const unavailable = refusals.filter(({ code }) => code !== 'VALIDATION_CUSTOM');
  const lineItemsToAdd = withoutRefusedExtras(wanted.lineItemsToAdd, unavailable);
  if (lineItemsToAdd) return changeSaved(joined, { lineItemsToAdd });
  if (refusals[0]) throw new LinesRefused(refusals[0].message, joined);
  const lineItemsToUpdate = findDoubles(cart, wanted.lineItemsToAdd ?? [], joined);
  return lineItemsToUpdate.length > 0 ? changeSaved(joined, { lineItemsToUpdate }) : joined;
}

/** What is being brought into a cart, when that was begun, and the cart as it was before. It stays when no answer comes. */
let unanswered: { before: ShopifyCart; added: LineToAdd[]; begun: number } | undefined;

/** Milliseconds after which more pieces are rather the customer's wish. A request can take most of them to fail. */
const patience = 90_000;

/**
 * After a lost answer, nobody has looked yet whether another phone has brought the same. What has come exactly twice is taken
 * out once. Garments tell of the tap that they came with, so one that somebody adds there by now is another line.
 */
async function takeOutDoubles(cart: ShopifyCart): Promise<ShopifyCart> {
  const { before, added = [], begun = 0 } = unanswered ?? {};
  if (before?.id !== cart.id || !isRecent(begun, patience)) return cart;
  const lineItemsToUpdate = added.flatMap((item) => {
    const find = ({ lines }: ShopifyCart) => lines.nodes.find((line) => isSameLine(line, item));
    const { quantity = 1 } = item;
    const line = find(cart);
    const isDouble = line?.quantity === (find(before)?.quantity ?? 0) + 2 * quantity;
    return line && isDouble ? [{ id: line.id, quantity: line.quantity - quantity }] : [];
  });
  return changeSaved(cart, { lineItemsToUpdate });
}

/**
 * One line that the shop no longer sells has it refuse all, while the cart already says that it has taken them over. Should
 * the app end before they are sent again, they would be lost.
 */
async function leaveOutUnavailable(lines: LineToAdd[]): Promise<LineToAdd[]> {
  if (lines.length < 2) return lines;
  const available = await findSoldVariants(lines.map(({ variantId }) => variantId));
  return lines.filter(({ variantId }) => available.some(({ id }) => id === variantId));
}

/** A cart that has taken none of a bag's lines must not tell that it has: they would pass for removed ones from then on. */
async function forgetJoin({ cart }: LinesRefused, past: PastCart[]): Promise<void> {
  const forget = () => changeSaved(cart, { past });
  await forget().catch(forget);
}

/**
 * Brings into a cart what has been done in another bag, also its note where it has none. Of two codes, that of the bag that
 * was changed last counts. Fails with `LinesRefused` when the shop allows no such cart.
 */
export async function joinLines(saved: ShopifyCart, bag: OtherBag): Promise<ShopifyCart> {
  const hasArrived = pastOf(saved).some(({ mark }) => mark === bag.history[0]?.mark);
  const cart = hasArrived ? await takeOutDoubles(saved) : saved;
  const { lineItemsToAdd, lineItemsToUpdate } = findChanges(cart, bag);
  const changes = { lineItemsToAdd: await leaveOutUnavailable(lineItemsToAdd), lineItemsToUpdate };
  // What the cart has had from this very state of the bag, and lacks now, was taken off.
  const isKnown = pastOf(cart).some(
    ({ mark, updatedAt }) => mark === bag.history[0]?.mark && updatedAt >= (bag.updatedAt ?? ''),
  );
  const { note, discountCodes }: Partial<OtherBag> = isKnown ? {} : bag;
  const code = discountCodes?.find(({ applicable }) => applicable)?.code;
  const isNewer = Date.parse(bag.updatedAt ?? '') > Date.parse(cart.updatedAt);
  const isNew = ({ mark }: PastCart) => !pastOf(cart).some((past) => past.mark === mark);
  // Nothing may be left here of a bag that was paid, while another phone still has all of it.
  const tellsOfSale = bag.history.some((past) => past.isSold && isNew(past));
  const hasNews = bag.lines.length > 0 || changes.lineItemsToUpdate.length > 0 || tellsOfSale;
  try {
    unanswered = { before: cart, added: changes.lineItemsToAdd, begun: Date.now() };
    const joined = await changeSaved(cart, {
      ...changes,
      cartNoteToUpdate: (!cart.note && note) || undefined,
      applyDiscountCode: isNewer || cart.discountCodes.length === 0 ? code : undefined,
      past: hasNews ? joinPasts(cart, bag.history) : undefined,
    });
    unanswered = undefined;
    return joined;
  } catch (error) {
    if (error instanceof LinesRefused) {
      unanswered = undefined;
      await forgetJoin(error, pastOf(cart));
    }
    throw error;
  }
}
