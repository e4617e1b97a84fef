import { isRecord } from '@plovista/platform/isRecord';
import { isEmpty } from '../dataSources/values';
import type { UnknownRecord } from '../types';
import type { StoredKey } from './appStorage';

/** A bag of the app storage: its key there, the way to its list of lines, what each line has to hold, and other lists. */
interface StoredBag {
  key: StoredKey;
  member: string;
  list: string;
  isLine: (line: UnknownRecord) => boolean;
  others?: string[];
}

/** What everybody relies on who walks through the lines of a cart: screens, figures, the rules of offers. */
export function isCartLine({ quantity, merchandise, attributes }: UnknownRecord): boolean {
  const product = isRecord(merchandise) ? merchandise.product : undefined;
  const variants = isRecord(product) ? product.variants : undefined;
  return (
    typeof quantity === 'number' &&
    isRecord(variants) &&
    Array.isArray(variants.edges) &&
    Array.isArray(attributes)
  );
}

const cart = {
  member: 'lines',
  list: 'nodes',
  isLine: isCartLine,
  others: ['attributes', 'discountCodes', 'discountAllocations', 'appliedGiftCards'],
};

const bags: StoredBag[] = [
  { key: 'shopifyCart', ...cart },
  { key: 'shopifyCartRestore', ...cart },
  { key: 'checkout', member: 'lineItems', list: 'edges', isLine: ({ node }) => isRecord(node) },
];

const readList = (list: unknown): UnknownRecord[] => (Array.isArray(list) ? list.filter(isRecord) : []);

function readBag(bag: unknown, { member, list, isLine, others = [] }: StoredBag): UnknownRecord | null {
  if (!isRecord(bag)) return null;
  const held = isRecord(bag[member]) ? bag[member][list] : undefined;
  const lists = Object.fromEntries(others.map((name) => [name, readList(bag[name])]));
  return { ...bag, ...lists, [member]: { [list]: readList(held).filter(isLine) } };
}

/**
 * Gives each stored bag sound lists, which badges and pages walk while they draw, and of which a lost one is made again.
 * What can't be read is left out: the shop knows the bag by its id, and brings it back when its page opens.
 */
export function readStoredBags<T extends object>(stored: T): T {
  const held = new Map<string, unknown>(Object.entries(stored));
  const found = bags.filter(({ key }) => !isEmpty(held.get(key)));
  return { ...stored, ...Object.fromEntries(found.map((bag) => [bag.key, readBag(held.get(bag.key), bag)])) };
}
