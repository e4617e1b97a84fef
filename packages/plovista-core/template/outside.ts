import type { UnknownRecord } from '../types';

/** A symbol, so that no request to the shop carries the mark and no web page can write or remove it. */
const mark = Symbol('from outside');
/** Beside it, on what a page of the shop's own has brought. */
const own = Symbol('from a page of the shop');

/**
 * What becomes of the page descriptions and blocks in what came from outside: their texts are shown as texts, or are
 * templates as in the shop's own pages, or they are left out.
 */
export type ForeignPages = 'texts' | 'templates' | 'none';

interface Marked {
  [mark]?: Exclude<ForeignPages, 'none'>;
  [own]?: boolean;
}

/** Where actions and data hold page descriptions and blocks. */
const pageKeys = new Set([
  'inAppPage',
  'blocks',
  'innerBlocks',
  'toolBarItems',
  'pageVariants',
  '___plovistacustomblock',
]);

function isPlain(value: object): boolean {
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === Object.prototype || prototype === null;
}

/**
 * Marks what a link, a push message or a web page has brought, down to every record and list in it. Its texts are no
 * templates, wherever it is put, and an address in it was not named by the app. Only the shop's own pages may bring
 * `templates`.
 */
export function markFromOutside<T>(value: T, pages: ForeignPages = 'texts'): T {
  return markAs(value, 'texts', pages) as T;
}

function markAs(value: unknown, as: 'texts' | 'templates', pages: ForeignPages): unknown {
  if (typeof value !== 'object' || value === null) return value;
  const marks: Marked = { [mark]: as, [own]: pages === 'templates' };
  if (Array.isArray(value))
    return Object.assign(
      value.map((entry) => markAs(entry, as, pages)),
      marks,
    );
  // Dates and the like are no records.
  if (!isPlain(value)) return value;
  const entries = Object.entries(value)
    .filter(([key]) => pages !== 'none' || !pageKeys.has(key))
    .map(([key, entry]) => [
      key,
      markAs(entry, pageKeys.has(key) && pages === 'templates' ? pages : as, pages),
    ]);
  return { ...Object.fromEntries(entries), ...marks };
}

export const isFromOutside = (value: unknown): boolean =>
  typeof value === 'object' && value !== null && (value as Marked)[mark] !== undefined;

/** Whether it came from outside, and from no page of the shop's own. */
export const isFromStranger = (value: unknown): boolean =>
  isFromOutside(value) && (value as Marked)[own] !== true;

/** For a handler that makes a new action of values of its own: marks it when those came from outside. */
export const markLike = <T>(given: { params?: unknown }, made: T): T =>
  isFromOutside(given) || isFromOutside(given.params) ? markFromOutside(made) : made;

/** Whether templates in it are shown as they stand. Called for every record of every block, so it checks nothing else. */
export const holdsOnlyTexts = (record: UnknownRecord): boolean => (record as Marked)[mark] === 'texts';
