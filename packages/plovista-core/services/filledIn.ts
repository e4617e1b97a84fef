import type { UnknownRecord } from '../types';
import { isPlainRecord } from './copyRecords';

/** To what an action or a data source is given, null is a value like others. */
const isRequest = ({ action, source }: UnknownRecord) =>
  typeof action === 'string' || typeof source === 'string';

/**
 * What editors have filled in, at any depth. They leave the other fields as null, in whose place no default value would
 * come. A record without any stays the same, and a list keeps its places.
 */
export function filledIn<T>(value: T): T {
  if (typeof value !== 'object' || value === null) return value;
  const isList = Array.isArray(value);
  if (!isList && (!isPlainRecord(value) || isRequest(value as UnknownRecord))) return value;
  const filled: T & object = isList ? Object.assign([], value) : { ...value };
  let isSame = true;
  for (const key in filled) {
    const member = filledIn(filled[key]);
    if (member === null && !isList) delete filled[key];
    else filled[key] = member;
    isSame &&= filled[key] === value[key];
  }
  return isSame ? value : filled;
}
