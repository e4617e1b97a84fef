import { isCartRefused, joinSteps } from '@plovista/shopify/data/cart/cartAnswers';
import {
  copyLine,
  isSameLine,
  type LineToAdd,
  type LineToUpdate,
  type StoredCartChange,
  toManageVariables,
  withoutRefusedExtras,
} from '@plovista/shopify/data/cart/cartChange';
import {
  countPieces,
  findCommonPieces,
  historyOf,
  joinPasts,
  nameOfLine,
  type PastCart,
  pastOf,
  productOf,
} from '@plovista/shopify/data/cart/cartHistory';
import { cartRequests } from '@plovista/shopify/data/cart/cartRequests';
import type { ShopifyCart, ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import groupBy from 'lodash/groupBy';
import sumBy from 'lodash/sumBy';
import { attributeOf } from '../rules/lineAttributes';

/** What a bag holds only once has one of these: a gift the offer that it comes with, and a reward. */
const offerMarks = ['gift_id', 'plovista_buy_x_get_y'];

function holdsOffer({ lines }: ShopifyCart, own: ShopifyCartLine): boolean {
  const holds = (mark: string) => {
    const value = attributeOf(own.attributes, mark);
    const isSame = (line: ShopifyCartLine) =>
      line.merchandise.id === own.merchandise.id && attributeOf(line.attributes, mark) === value;
    return value !== undefined && lines.nodes.some(isSame);
  };
  return offerMarks.some(holds);
}

/** What another bag of the same customer holds, and the carts that it comes from. */
export interface OtherBag extends Partial<Pick<ShopifyCart, 'note' | 'discountCodes' | 'updatedAt'>> {
  lines: ShopifyCartLine[];
  history: PastCart[];
}

/** Of these lines the last ones, with as many pieces of each garment as `counts` says. */
function takeLast(lines: ShopifyCartLine[], counts: Record<string, number>): ShopifyCartLine[] {
  const left = { ...counts };
  const taken = [...lines].reverse().flatMap((line) => {
    const name = nameOfLine(line);
    const quantity = Math.min(line.quantity, left[name] ?? 0);
    left[name] = (left[name] ?? 0) - quantity;
    return quantity > 0 ? [{ ...line, quantity }] : [];
  });
  return taken.reverse();
}

/** Pieces of products by a short name of these. */
function countProducts(pieces: Record<string, number>, isCounted: (name: string) => boolean) {
  const names = Object.keys(pieces).filter(isCounted);
  return (product: string) => sumBy(names, (name) => (productOf(name) === product ? (pieces[name] ?? 0) : 0));
}

/**
 * What has been done in the other bag since the two had the same lines. Of what both have changed, the cart's own change
 * stays. Where they never had anything in common, the larger number of a garment does. Two lines may hold the same garment.
 */
function findChanges(cart: ShopifyCart, { lines, history }: OtherBag) {
  const common = findCommonPieces(historyOf(cart), history);
  const there = countPieces(lines);
  const here = countPieces(cart.lines.nodes);
  const more: Record<string, number> = {};
  const fewer: Record<string, number> = {};
  for (const name of Object.keys({ ...here, ...there })) {
    const change = (there[name] ?? 0) - (here[name] ?? 0);
    const isOnlyThere = common[name] ? common[name] === here[name] : change > 0;
    if (isOnlyThere) (change > 0 ? more : fewer)[name] = Math.abs(change);
  }
  // Both may have another size now of what was one garment.
  const gone = countProducts(common, (name) => !here[name] && !there[name]);
  const chosen = countProducts(here, (name) => !common[name]);
  for (const [product, names] of Object.entries(groupBy(Object.keys(more), productOf))) {
    let resized = Math.min(gone(product), chosen(product));
    for (const name of names) {
      const count = Math.min(resized, more[name] ?? 0);
      more[name] = (more[name] ?? 0) - count;
      resized -= count;
    }
  }
  const lineItemsToAdd = takeLast(lines, more)
    .filter((line) => !holdsOffer(cart, line))
    .map((line) => ({ ...copyLine(line), quantity: line.quantity, isExtra: true }));
  const lineItemsToUpdate = takeLast(cart.lines.nodes, fewer).map(({ id, quantity }) => {
    const line = cart.lines.nodes.find((own) => own.id === id);
    return { id, quantity: (line?.quantity ?? quantity) - quantity };
  });
  return { lineItemsToAdd, lineItemsToUpdate };
}

/** Both phones may bring the same lines at the same time. The later one sees pieces that neither it nor the cart had. */
function findDoubles(before: ShopifyCart, added: LineToAdd[], { lines }: ShopifyCart): LineToUpdate[] {
  return added.flatMap((item) => {
    const line = lines.nodes.find((own) => isSameLine(own, item));
    const known = before.lines.nodes.find((own) => isSameLine(own, item))?.quantity ?? 0;
    const quantity = known + (item.quantity ?? 1);
    return line && line.quantity > quantity ? [{ id: line.id, quantity }] : [];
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
  const variantIds = lines.map(({ variantId }) => variantId);
  const answer = await runShopifyMethod<{ nodes: ({ id: string } | null)[] }>('variantsByIds', {
    variantIds,
  });
  if (!answer) throw new Error('The shop does not say what it sells');
  return lines.filter(({ variantId }) => answer.nodes.some((variant) => variant?.id === variantId));
}

/**
 * Brings into a cart what has been done in another bag, also its note where it has none. Of two
 * codes, that of the bag that was changed last counts.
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
