import { isRecord } from '@plovista/platform/isRecord';
import { isEmpty } from '../dataSources/values';
import type { UnknownRecord } from '../types';
import type { StoredKey } from './appStorage';

/** A bag of the app storage: its key there, the way to its list of lines, and what each line has to hold. */
interface StoredBag {
  key: StoredKey;
  member: string;
  list: string;
  isLine: (line: UnknownRecord) => boolean;
}

const isCartLine: StoredBag['isLine'] = ({ quantity, merchandise }) =>
  typeof quantity === 'number' && isRecord(merchandise);

const bags: StoredBag[] = [
  { key: 'shopifyCart', member: 'lines', list: 'nodes', isLine: isCartLine },
  { key: 'shopifyCartRestore', member: 'lines', list: 'nodes', isLine: isCartLine },
  { key: 'checkout', member: 'lineItems', list: 'edges', isLine: ({ node }) => isRecord(node) },
];

function readBag(bag: unknown, { member, list, isLine }: StoredBag): UnknownRecord | null {
  if (!isRecord(bag)) return null;
  const held = isRecord(bag[member]) ? bag[member][list] : undefined;
  const lines = Array.isArray(held) ? held.filter((line) => isRecord(line) && isLine(line)) : [];
  return { ...bag, [member]: { [list]: lines } };
}

/**
 * Gives each stored bag a sound list of lines, which badges and pages walk while they draw. What can't be read is left
 * out: the shop knows the bag by its id, and brings it back when its page opens.
 */
export function readStoredBags<T extends object>(stored: T): T {
  const held = new Map<string, unknown>(Object.entries(stored));
  const found = bags.filter(({ key }) => !isEmpty(held.get(key)));
  return { ...stored, ...Object.fromEntries(found.map((bag) => [bag.key, readBag(held.get(bag.key), bag)])) };
}
