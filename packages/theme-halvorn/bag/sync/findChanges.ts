import { copyLine, isSameLine } from '@plovista/shopify/data/cart/change/changeRecord';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import { tellsOfTap } from '@plovista/shopify/data/cart/lineAttributes';
import {
  countPieces,
  findCommonPieces,
  findNewSinceSale,
  historyOf,
  nameOfLine,
  type PastCart,
  type Pieces,
  productOf,
} from '@plovista/shopify/data/cart/past/cartHistory';
import type { ShopifyCart, ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import groupBy from 'lodash/groupBy';
import mapValues from 'lodash/mapValues';
import sumBy from 'lodash/sumBy';
import { membershipSettings } from '../../membership/membershipSettings';
import { attributeOf } from '../rules/lineAttributes';

/** A gift tells the offer that it comes with, and so does a reward. */
const offerMarks = ['gift_id', 'plovista_buy_x_get_y'];

/** Whether a cart has what a bag holds only once: gifts, rewards and the membership. */
function holdsSingle({ lines }: ShopifyCart, own: ShopifyCartLine): boolean {
  const same = lines.nodes.filter((line) => line.merchandise.id === own.merchandise.id && hasPieces(line));
  if (own.merchandise.id === membershipSettings().variantId) return same.length > 0;
  return offerMarks.some((mark) => {
    const value = attributeOf(own.attributes, mark);
    return value !== undefined && same.some(({ attributes }) => attributeOf(attributes, mark) === value);
  });
}

/** What another bag of the same customer holds, and the carts that it comes from. */
export interface OtherBag extends Partial<Pick<ShopifyCart, 'note' | 'discountCodes' | 'updatedAt'>> {
  lines: ShopifyCartLine[];
  history: PastCart[];
  /** What it held before its customer was known, and the cart may hold, too. Without it, that can be anything. */
  atLogin?: Pieces;
}

/** Of these lines the last ones, with as many pieces of each garment as `counts` says. */
function takeLast(lines: ShopifyCartLine[], counts: Pieces): ShopifyCartLine[] {
  const left = { ...counts };
  const taken = [...lines].reverse().flatMap((line) => {
    const name = nameOfLine(line);
    const quantity = Math.min(line.quantity, left[name] ?? 0);
    left[name] = (left[name] ?? 0) - quantity;
    return quantity > 0 ? [{ ...line, quantity }] : [];
  });
  return taken.reverse();
}

/**
 * A garment may have got another size or design in both bags. It is still one, so as many new ones of its product stay out as
 * the cart has in its place. What both have got in the same way needs none to stay out.
 */
function leaveOutRedesigned(
  more: Pieces,
  { common, here, there }: Record<'common' | 'here' | 'there', Pieces>,
) {
  const count = (pieces: Pieces, product: string, isCounted: (name: string) => boolean) =>
    sumBy(Object.keys(pieces), (name) =>
      productOf(name) === product && isCounted(name) ? (pieces[name] ?? 0) : 0,
    );
  const both = mapValues(here, (pieces, name) => Math.min(pieces, there[name] ?? 0));
  for (const [product, names] of Object.entries(groupBy(Object.keys(more), productOf))) {
    const gone = count(common, product, (name) => !here[name] && !there[name]);
    const chosen = count(here, product, (name) => !common[name]);
    const same = count(both, product, (name) => !common[name]);
    let left = Math.max(0, Math.min(gone, chosen) - same);
    for (const name of names) {
      const pieces = Math.min(left, more[name] ?? 0);
      more[name] = (more[name] ?? 0) - pieces;
      left -= pieces;
    }
  }
}

/**
 * The pieces that came into both bags with the same tap: an answer got lost, and with it what the cart tells of the other bag.
 */
const countTwins = (cart: ShopifyCart, lines: ShopifyCartLine[]): Pieces =>
  countPieces(
    cart.lines.nodes.filter((own) => {
      const item = copyLine(own);
      return tellsOfTap(item) && lines.some((line) => isSameLine(line, item));
    }),
  );

/**
 * What has been done in the other bag since the two had the same lines. Of what both have changed, the cart's own change
 * stays. Where they never had anything in common, the larger number of a garment does, for it may be the same bag, known twice.
 * What has come into the other one since its customer's login counts besides. Two lines may hold the same garment.
 */
export function findChanges(cart: ShopifyCart, { lines, history, atLogin }: OtherBag) {
  const all = countPieces(lines);
  // What was sold with the other bag is over. Whoever has more of it there by now wants the same again.
  const news = findNewSinceSale(all, history, historyOf(cart));
  const there = news ?? all;
  const common = news ? {} : findCommonPieces(historyOf(cart), history);
  const here = countPieces(cart.lines.nodes);
  const twins = countTwins(cart, lines);
  const more: Pieces = {};
  const fewer: Pieces = {};
  for (const name of Object.keys({ ...here, ...there })) {
    const count = here[name] ?? 0;
    const known = Math.max(atLogin?.[name] ?? 0, twins[name] ?? 0);
    const same = common[name] || !atLogin ? count : Math.min(count, known);
    const change = (there[name] ?? 0) - same;
    const isOnlyThere = common[name] ? common[name] === count : change > 0;
    if (isOnlyThere) (change > 0 ? more : fewer)[name] = Math.abs(change);
  }
  leaveOutRedesigned(more, { common, here, there });
  const lineItemsToAdd = takeLast(lines, more)
    .filter((line) => !holdsSingle(cart, line))
    .map((line) => ({ ...copyLine(line), quantity: line.quantity, isExtra: true }));
  const lineItemsToUpdate = takeLast(cart.lines.nodes, fewer).map(({ id, quantity }) => {
    const line = cart.lines.nodes.find((own) => own.id === id);
    return { id, quantity: (line?.quantity ?? quantity) - quantity };
  });
  return { lineItemsToAdd, lineItemsToUpdate };
}
