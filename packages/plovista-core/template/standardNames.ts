import type { UnknownRecord } from '../types';

type Constructor = (new (...args: never[]) => object) & ((...args: never[]) => unknown);

const pickFrom = (source: object, names: string[]): UnknownRecord =>
  Object.fromEntries(names.map((name) => [name, (source as UnknownRecord)[name]]));

/**
 * A frozen stand-in for a global function: called, constructed and compared like it, with only the given members, so
 * that no template can change what the rest of the app uses.
 */
function standIn(original: Constructor, members: string[] = []): unknown {
  function offered(...args: never[]): unknown {
    return new.target ? Reflect.construct(original, args) : Reflect.apply(original, undefined, args);
  }
  offered.prototype = original.prototype;
  return Object.freeze(Object.assign(offered, pickFrom(original, members)));
}

const frozenCopy = (source: object) => Object.freeze(pickFrom(source, Object.getOwnPropertyNames(source)));

/** The names of JavaScript that templates can use. */
export const standardNames: UnknownRecord = {
  Math: frozenCopy(Math),
  JSON: frozenCopy(JSON),
  Object: standIn(Object as unknown as Constructor, ['keys', 'values', 'entries', 'fromEntries', 'assign']),
  Array: standIn(Array as unknown as Constructor, ['isArray', 'from', 'of']),
  String: standIn(String as unknown as Constructor, ['fromCharCode']),
  Number: standIn(Number as unknown as Constructor, [
    'isFinite',
    'isInteger',
    'isNaN',
    'parseFloat',
    'parseInt',
    'MAX_SAFE_INTEGER',
  ]),
  Boolean: standIn(Boolean as unknown as Constructor),
  Date: standIn(Date as unknown as Constructor, ['now', 'parse', 'UTC']),
  RegExp: standIn(RegExp as unknown as Constructor),
  Error: standIn(Error as unknown as Constructor),
  Map: standIn(Map as unknown as Constructor),
  Set: standIn(Set as unknown as Constructor),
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
