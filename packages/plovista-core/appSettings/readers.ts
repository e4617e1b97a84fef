import { isRecord } from '@plovista/platform/isRecord';
import type { UnknownRecord } from '../types';

/**
 * How settings are read. Each reader coerces in its own way, and stored settings rely on it: an option that is
 * empty gives the default, a plug-in's setting that is there is returned whatever it holds.
 */

const member = (record: unknown, key: string): unknown =>
  isRecord(record) && Object.hasOwn(record, key) ? record[key] : undefined;

export const readOption = (settings: UnknownRecord, key: string, defaultValue?: unknown): unknown =>
  settings[key] || defaultValue;

/** The value at the end of the path, when every step of it is there. */
export function readSetting(settings: UnknownRecord, path: string[], defaultValue?: unknown): unknown {
  const value = path.reduce<unknown>(member, settings);
  return value === undefined ? defaultValue : value;
}

const grouped = /^\s*\d{1,3}(,\d{2,3})*,\d{3}(?![\d,])/;

/** An amount as the shop's editors write it, "1,00,000" also. Not a number when it is none. */
export function readAmount(value: unknown): number {
  const text = String(value);
  return Number.parseFloat(grouped.test(text) ? text.replaceAll(',', '') : text);
}

/** The whole number that begins a text; a number is cut toward zero. */
export function toInteger(value: unknown): number {
  if (typeof value === 'number') return Math.trunc(value);
  const text = String(value);
  return Number.parseInt(text, /^\s*[+-]?0x/i.test(text) ? 16 : 10);
}
