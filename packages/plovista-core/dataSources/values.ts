import { isRecord } from '@plovista/platform/isRecord';
import get from 'lodash/get';
import isEqualWith from 'lodash/isEqualWith';
import mapValues from 'lodash/mapValues';
import toPath from 'lodash/toPath';

/** Paths come with page descriptions; through these names one would reach code instead of data. */
const closedNames = ['constructor', 'prototype', '__proto__'];

/** The value at a dotted path or a list of keys; nothing where the path leads nowhere. */
export function valueAt(value: unknown, path: unknown): unknown {
  const keys = toPath(path);
  return keys.some((key) => closedNames.includes(key)) ? undefined : get(value, keys);
}

/** The same without what is missing in its lists, at any depth: one hole must not cost all that stands beside it. */
export function withoutHoles<T>(answer: T): T;
export function withoutHoles(answer: unknown): unknown {
  if (Array.isArray(answer)) return answer.filter((entry) => entry !== null).map(withoutHoles);
  return isRecord(answer) ? mapValues(answer, withoutHoles) : answer;
}

/** Numbers and booleans are never empty. */
export function isEmpty(value: unknown): boolean {
  if (typeof value === 'object' && value !== null) return Object.keys(value).length === 0;
  return value === undefined || value === null || value === '';
}

/**
 * Whether two values hold the same data; functions in them don't count. Stores copy only what changes, so most
 * branches are told apart by identity and never walked.
 */
export const sameData = (a: unknown, b: unknown): boolean =>
  isEqualWith(a, b, (x, y) => (typeof x === 'function' && typeof y === 'function') || undefined);
