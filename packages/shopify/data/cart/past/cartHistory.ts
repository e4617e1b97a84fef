import { isRecord } from '@plovista/platform/isRecord';
import { randomText } from '@plovista/platform/randomText';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import compact from 'lodash/compact';
import isEmpty from 'lodash/isEmpty';
import mapValues from 'lodash/mapValues';
import orderBy from 'lodash/orderBy';
import sumBy from 'lodash/sumBy';
import uniqBy from 'lodash/uniqBy';
import type { ShopifyCart, ShopifyCartLine } from '../../client/documents/types';
import { designOf } from '../lineAttributes';

/**
 * A cart's attributes tell it from all others, and which earlier carts it holds the lines of. So an order is known by its
 * cart, and two phones that have gone on with different carts can tell what each of them has changed since.
 */
const markKey = '_bag';
const pastKey = '_bags_before';

/** How many pieces there are of each line, by a short name that the line has in every cart. */
export type Pieces = Record<string, number>;

/** A cart as it was when another one has taken over its lines. */
export interface PastCart {
  mark: string;
  updatedAt: string;
  pieces: Pieces;
  /** It was sold like that, and none of it was taken over: its order takes nothing from carts that come after. */
  isSold?: true;
}

/** Pasts as the phone has stored them, without what can't be read: no bag could be begun or emptied beside that. */
export const soundPasts = (stored: unknown): PastCart[] =>
  Array.isArray(stored) ? stored.filter((past) => isRecord(past) && isRecord(past.pieces)) : [];

type Attributes = readonly { key: string; value?: string | null }[];

/** A stored cart may lack what an earlier version, or a page, has not stored. */
const readAttribute = (attributes: Attributes | undefined, name: string) =>
  attributes?.find(({ key }) => key === name)?.value;

/** A short text in the place of a long one. Within one bag, no two will be the same. */
function shorten(text: string): string {
  let sum = 5381;
  for (let place = 0; place < text.length; place += 1) {
    sum = (Math.imul(sum, 33) ^ text.charCodeAt(place)) >>> 0;
  }
  return sum.toString(36);
}

export const isMarked = ({ attributes }: Pick<ShopifyCart, 'attributes'>): boolean =>
  Boolean(readAttribute(attributes, markKey));

/** One that the web store has made has no mark yet. Every phone gives it the same. */
export const markOf = ({ id, attributes }: Pick<ShopifyCart, 'id' | 'attributes'>): string =>
  readAttribute(attributes, markKey) || shorten(id);

/** What a line of a cart and one of an order have in common. */
type NamedLine = Pick<ShopifyCartLine, 'attributes'> & {
  merchandise: { id: string; product: { id: string } };
};

/** By its product, and what was chosen of it. The times that a line has are new whenever another garment comes into the bag. */
export function nameOfLine({ merchandise, attributes }: NamedLine): string {
  const design = designOf(attributes).map(({ key, value }) => [key, value]);
  return `${shorten(merchandise.product.id)}.${shorten(JSON.stringify([merchandise.id, design.sort()]))}`;
}

/** The part of a line's name that it keeps in another size or design. */
export const productOf = (name: string): string => name.split('.')[0] ?? '';

export function countPieces(lines: (NamedLine & { quantity: number })[]): Pieces {
  const pieces: Pieces = {};
  for (const line of lines) {
    const name = nameOfLine(line);
    pieces[name] = (pieces[name] ?? 0) + line.quantity;
  }
  return pieces;
}

export const toPast = (cart: ShopifyCart, lines = cart.lines.nodes): PastCart => ({
  mark: markOf(cart),
  updatedAt: cart.updatedAt,
  pieces: countPieces(lines),
});

/** Gives nothing for one that others have spoilt. The shop takes whole pieces only, and a past without its pieces was sold. */
function readPast(text: string): PastCart | undefined {
  const [mark = '', updatedAt = '', lines = '', state] = text.split(' ');
  const pieces = lines.split(',').flatMap((line): [string, number][] => {
    const [name, count] = line.split('*');
    return name ? [[name, Number(count)]] : [];
  });
  if (!pieces.every(([, count]) => Number.isInteger(count) && count >= 0)) return undefined;
  return { mark, updatedAt, pieces: Object.fromEntries(pieces), ...(state === 'sold' && { isSold: true }) };
}

const writePast = ({ mark, updatedAt, pieces, isSold }: PastCart): string => {
  const lines = Object.entries(pieces).map(([name, count]) => `${name}*${count}`);
  return [mark, updatedAt, lines.join(), ...(isSold ? ['sold'] : [])].join(' ');
};

const readPasts = (attributes?: Attributes): PastCart[] =>
  compact((readAttribute(attributes, pastKey) ?? '').split(';').filter(Boolean).map(readPast));

/** The carts whose lines a cart has taken over, the latest first. */
export const pastOf = ({ attributes }: Pick<ShopifyCart, 'attributes'>): PastCart[] => readPasts(attributes);

/** What an order tells of the cart that it was made of: its mark, and its past. */
export const readOrder = (attributes: Attributes): { mark?: string; past: PastCart[] } => ({
  mark: readAttribute(attributes, markKey) ?? undefined,
  past: readPasts(attributes),
});

/** How many carts are told of, and in how many characters. Older ones have met by then, or never will. */
const mostCarts = 10;
const longestText = 2000;

/** A cart whose attributes the shop refuses would be none, so too long a past is cut off. */
function writePasts(past: PastCart[]): string {
  const texts = past.slice(0, mostCarts).map(writePast);
  while (texts.join(';').length > longestText) texts.pop();
  return texts.join(';');
}

const isOwn = (key: string) => key === markKey || key === pastKey;

const toInputs = (attributes: Attributes): AttributeInput[] =>
  attributes.flatMap(({ key, value }) => (isOwn(key) ? [] : { key, value: value ?? '' }));

function writeHistory(mark: string, past: PastCart[]): AttributeInput[] {
  const text = writePasts(past);
  return [{ key: markKey, value: mark }, ...(text ? [{ key: pastKey, value: text }] : [])];
}

/** The attributes of a new cart. */
export const beginHistory = (attributes: AttributeInput[], past: PastCart[] = []): AttributeInput[] => [
  ...toInputs(attributes),
  ...writeHistory(randomText(12), past),
];

const isAbout =
  (cart: Pick<ShopifyCart, 'id' | 'attributes'>) =>
  ({ mark }: PastCart): boolean =>
    mark === markOf(cart);

/**
 * A cart as one that is over: lines of it were sold with another cart. What it holds from now on is new, also when that is the
 * same again. Phones that still have it as it was have an earlier state.
 */
export const closeHistory = (cart: ShopifyCart): PastCart => ({
  ...toPast(cart, []),
  updatedAt: new Date(Date.parse(cart.updatedAt) + 1000).toISOString(),
});

/** What others are told of a cart that was sold, and of those behind it, whose lines were sold with it. */
export const soldHistory = (cart: ShopifyCart): PastCart[] => [
  { ...toPast(cart), isSold: true },
  ...pastOf(cart).map((past) => (isEmpty(past.pieces) ? past : { ...past, isSold: true as const })),
];

/** What a cart is to have as attributes, with its history. One whose past tells of itself goes on under another mark. */
export const keepHistory = (
  cart: Pick<ShopifyCart, 'id' | 'attributes'>,
  wanted: Attributes,
  past = pastOf(cart),
): AttributeInput[] => [
  ...toInputs(wanted),
  // Every phone gives it the same.
  ...writeHistory(past.some(isAbout(cart)) ? `${markOf(cart)}+` : markOf(cart), past),
];

/** A cart as it is, and those that are behind it. */
export const historyOf = (cart: ShopifyCart): PastCart[] => [toPast(cart), ...pastOf(cart)];

/** What others are told of a cart, of which these lines are left, and of those behind it. */
export const tellHistory = (cart: ShopifyCart, lines: ShopifyCartLine[], past: PastCart[]): PastCart[] =>
  past.some(isAbout(cart)) ? past : [toPast(cart, lines), ...past];

/**
 * Of the pieces in a bag, those that have come into it since the cart that it shares with another one was sold, as that other's
 * history tells. Nothing when it tells of no such sale.
 */
export function findNewSinceSale(pieces: Pieces, own: PastCart[], others: PastCart[]): Pieces | undefined {
  const shared = own.find(({ mark }) => others.some((past) => past.mark === mark));
  const sold = others.find(({ mark }) => mark === shared?.mark);
  if (!shared || !sold?.isSold) return undefined;
  const isEarlier = shared.updatedAt < sold.updatedAt;
  // What the bag had from it. Some may have left since.
  const countOver = (name: string) => {
    const count = shared.pieces[name] ?? 0;
    return isEarlier ? count : Math.min(count, sold.pieces[name] ?? 0);
  };
  if (!shared.isSold) return mapValues(pieces, (count, name) => Math.max(0, count - countOver(name)));
  // What was sold has left the bag.
  if (shared !== own[0]) return pieces;
  // That is the sold cart itself, and the other one may have taken over what came since.
  const had = shared.pieces;
  const news = mapValues(pieces, (count, name) => Math.min(count, (had[name] ?? 0) - countOver(name)));
  const sumOf = (name: string, count: (other: string) => number) =>
    sumBy(Object.keys(had), (other) => (productOf(other) === productOf(name) ? count(other) : 0));
  // A garment that was sold in a new design has left its former one to another piece.
  for (const [name, count] of Object.entries(pieces)) {
    const others = sumOf(name, (other) => (had[other] ?? 0) - countOver(other) - (news[other] ?? 0));
    news[name] = Math.min(count, (news[name] ?? 0) + others);
  }
  return news;
}

/** The pieces that two carts have both begun with: what one of them had when the other has taken its lines over. */
export function findCommonPieces(history: PastCart[], others: PastCart[]): Pieces {
  for (const past of others) {
    const same = history.find(({ mark }) => mark === past.mark);
    if (!same) continue;
    // What of it had come into the cart has left that by now.
    if (past.isSold) return {};
    if (same === history[0] || same.updatedAt !== past.updatedAt)
      return (same.updatedAt < past.updatedAt ? same : past).pieces;
    // What was paid leaves the phone as it was last seen. Another cart may have taken it over like that.
    if (isEmpty(past.pieces)) return same.pieces;
    if (isEmpty(same.pieces)) return past.pieces;
    // The shop's clock counts seconds. Two phones may know of different changes within one.
    return mapValues(same.pieces, (count, name) => Math.min(count, past.pieces[name] ?? 0));
  }
  return {};
}

/** The past of a cart that takes over the lines of another one. */
export function joinPasts(cart: ShopifyCart, others: PastCart[]): PastCart[] {
  const all = [...others, ...pastOf(cart)].filter(({ mark }) => mark !== markOf(cart));
  const isSettled = ({ mark }: PastCart) => all.some((past) => past.mark === mark && isEmpty(past.pieces));
  const isSold = ({ mark }: PastCart) => all.some((past) => past.mark === mark && past.isSold);
  // What one of them no longer counts with was sold, or taken out.
  return uniqBy(orderBy(all, 'updatedAt', 'desc'), 'mark').map((past) => {
    if (isSold(past)) return { ...past, isSold: true };
    return isSettled(past) ? { ...past, pieces: {} } : past;
  });
}
