import { at, flattenDeep, get, has, pick, property, toPath } from 'lodash';
import type { UnknownRecord } from '../types';
import { allowedName, isBorrowing, TemplateError } from './interpreter/access';

type AnyFunction = (...args: unknown[]) => unknown;

/** An import of all of it would load it with the app. */
const library = (): Record<string, AnyFunction> => require('lodash');

const names = (text: string) => text.trim().split(/\s+/);

/** These give out nothing that they were not given. */
const plain = names(`
  add camelCase capitalize castArray ceil chunk clamp clone cloneDeep compact concat deburr defaultTo difference
  divide drop dropRight endsWith eq escape escapeRegExp first flatten flattenDeep floor fromPairs gt gte head identity
  inRange includes indexOf initial intersection invert isArray isBoolean isDate isEmpty isEqual isFinite isFunction
  isInteger isMatch isNaN isNil isNull isNumber isObject isPlainObject isString isUndefined join kebabCase keys last
  lastIndexOf lowerCase lowerFirst lt lte max mean min multiply noop nth omit orderBy pad padEnd padStart random range
  repeat replace round sample shuffle size slice snakeCase sortBy split startCase startsWith subtract sum tail take
  takeRight toArray toInteger toLower toNumber toPairs toString toUpper trim trimEnd trimStart truncate unescape union
  uniq upperCase upperFirst values without words xor zip zipObject
`);

/** Their second argument may be a path, which stands for the function that reads it. */
const byPath = names(`
  countBy dropWhile each every filter find findIndex findKey findLast findLastIndex flatMap forEach groupBy keyBy map
  mapKeys mapValues maxBy meanBy minBy omitBy partition pickBy reduce reject some sumBy takeWhile times uniqBy
`);

/** Made texts once, so that a path can't change after the check. */
const allowedPath = (path: unknown): string[] => {
  const names = toPath(path).map(allowedName);
  // What stands at the path may be a function, and these are only of use with one.
  if (names.some(isBorrowing)) throw new TemplateError('A template cannot borrow functions');
  return names;
};

const allowedPaths = (paths: unknown[]): string[][] =>
  flattenDeep(paths).map((path) => allowedPath(String(path)));

const readBy =
  (name: string): AnyFunction =>
  (collection, reader, ...others) => {
    if (typeof reader === 'string') allowedPath(reader);
    return library()[name]?.(collection, reader, ...others);
  };

/** These change their first record. */
const changing = ['assign', 'defaults', 'merge'];

const intoNew =
  (name: string): AnyFunction =>
  (...records) =>
    library()[name]?.({}, ...records);

const ownFunctions: UnknownRecord = {
  get: (object: unknown, path: unknown, fallback?: unknown) => get(object, allowedPath(path), fallback),
  has: (object: unknown, path: unknown) => has(object, allowedPath(path)),
  property: (path: unknown) => property(allowedPath(path)),
  pick: (object: object, ...paths: unknown[]) => pick(object, allowedPaths(paths) as never),
  at: (object: object, ...paths: unknown[]) => at(object, allowedPaths(paths) as never),
};

const makeFunctions = (): UnknownRecord => ({
  ...pick(library(), plain),
  ...Object.fromEntries(byPath.map((name) => [name, readBy(name)])),
  ...Object.fromEntries(changing.map((name) => [name, intoNew(name)])),
  ...ownFunctions,
});

let functions: UnknownRecord | undefined;

/**
 * What templates get of lodash: functions that change nothing, take no code and reach no code. The library is large, so
 * it is loaded when a template first uses one.
 */
export const lodashHelper: UnknownRecord = {};
for (const name of [...plain, ...byPath, ...changing, ...Object.keys(ownFunctions)]) {
  Object.defineProperty(lodashHelper, name, {
    enumerable: true,
    get() {
      functions ??= makeFunctions();
      return functions[name];
    },
  });
}
Object.freeze(lodashHelper);
