import { readDate } from '../services/readDate';
import type { UnknownRecord } from '../types';
import { changeable } from './interpreter/access';

type Constructor = (new (...args: never[]) => object) & ((...args: never[]) => unknown);

const pickFrom = (source: object, names: string[]): UnknownRecord =>
  Object.fromEntries(names.map((name) => [name, (source as UnknownRecord)[name]]));

/**
 * A frozen stand-in for a global function: called, constructed and compared like it, with only the given members, so
 * that no template can change what the rest of the app uses.
 */
function standIn(
  original: object,
  members: string[] = [],
  replaced: UnknownRecord = {},
  prepare = (args: unknown[]) => args,
): unknown {
  const { construct, apply } = Reflect;
  const target = original as Constructor;
  function offered(...args: never[]): unknown {
    return new.target ? construct(target, prepare(args)) : apply(target, undefined, args);
  }
  offered.prototype = target.prototype;
  return Object.freeze(Object.assign(offered, pickFrom(original, members), replaced));
}

const frozenCopy = (source: object) => Object.freeze(pickFrom(source, Object.getOwnPropertyNames(source)));

const assign = (target: unknown, ...sources: unknown[]): unknown =>
  Object.assign(changeable(target, 'a property'), ...sources);

/** In JavaScript a day alone begins at Greenwich, wherever the shopper is, and templates write it back by `toISOString`. */
const isIsoDay = (text: string): boolean => /^\d{4}(?:-\d\d){0,2}$/.test(text);

const parseDate = (value: unknown): number => {
  const text = String(value);
  return isIsoDay(text) ? Date.parse(text) : (readDate(text)?.getTime() ?? Number.NaN);
};

const readText = (args: unknown[]): unknown[] =>
  args.length === 1 && typeof args[0] === 'string' ? [parseDate(args[0])] : args;

/** The names of JavaScript that templates can use. */
export const standardNames: UnknownRecord = {
  Math: frozenCopy(Math),
  JSON: frozenCopy(JSON),
  Object: standIn(Object, ['keys', 'values', 'entries', 'fromEntries'], { assign }),
  Array: standIn(Array, ['isArray', 'from', 'of']),
  String: standIn(String, ['fromCharCode']),
  Number: standIn(Number, ['isFinite', 'isInteger', 'isNaN', 'parseFloat', 'parseInt', 'MAX_SAFE_INTEGER']),
  Boolean: standIn(Boolean),
  Date: standIn(Date, ['now', 'UTC'], { parse: parseDate }, readText),
  RegExp: standIn(RegExp),
  Error: standIn(Error),
  Map: standIn(Map),
  Set: standIn(Set),
  Infinity: Number.POSITIVE_INFINITY,
  NaN: Number.NaN,
  parseFloat,
  parseInt,
  isFinite,
  isNaN,
  encodeURI,
  encodeURIComponent,
  decodeURI,
  decodeURIComponent,
};
