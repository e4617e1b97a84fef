import { isRecord } from '@plovista/platform/isRecord';
import { type ListAttribute, toList } from '../template/toList';
import type { Sent } from '../types';

/** Readers of what an action brings. They give nothing where something else stands in the value's place. */

/** Pages may have a number where a text is meant. */
export const readText = (value: Sent<string | number>): string | undefined =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

/** Absent stays absent, for the handler to say what that means. Pages also say yes with a 1 or a text. */
export const readFlag = (value: Sent<boolean>): boolean | undefined =>
  value === undefined || value === null ? undefined : Boolean(value);

/** What is in it has not been looked at. */
export function readRecord<Value>(value: Sent<Value>): Extract<Value, object> | undefined;
export function readRecord(value: unknown): unknown {
  return isRecord(value) ? value : undefined;
}

/**
 * For lists that may be absent, which is more than being empty. For all others there is `entriesOf`. Entries that editors
 * have left empty are none.
 */
export const readList = <Item>(list: Sent<ListAttribute<Item>>): Item[] | undefined =>
  typeof list === 'object' && list
    ? toList(list).filter((entry) => entry !== null && entry !== undefined)
    : undefined;
