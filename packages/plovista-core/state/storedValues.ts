import { isRecord } from '@plovista/platform/isRecord';
import type { StoredKey } from './appStorage';

const isCode = (value: unknown) => typeof value === 'string' && /^[a-z]{2,3}([-_][a-z\d]+)*$/i.test(value);
const isText = (value: unknown) => typeof value === 'string';
const isCustomer = (value: unknown) =>
  isRecord(value) && (value.accessToken == null || isText(value.accessToken));

type Check = (value: unknown) => boolean;

/** What the first screens and every request rely on, and what each has to be. Nothing at all is always allowed. */
const checks: Partial<Record<StoredKey, Check>> = {
  user: isCustomer,
  language: isCode,
  country: isCode,
  delivery_pincode: isText,
  saved_items: Array.isArray,
  saved_items_count: Number.isFinite,
  buy_now_cart: isRecord,
  bagAddress: (value) => isRecord(value) && isText(value.id) && isText(value.copyId) && isRecord(value.as),
  waitingWayIn: (value) => isRecord(value) && isRecord(value.way) && Number.isFinite(value.time),
  cutVariants: (value) => Array.isArray(value) && value.every(isText),
};

const checkOf = new Map<string, Check>(Object.entries(checks));

/** The stored record without the values that would fail their readers, at this start and at each one after it. */
export function readStoredValues<T extends object>(stored: T): T {
  const isSound = ([key, value]: [string, unknown]) => value == null || (checkOf.get(key)?.(value) ?? true);
  return Object.fromEntries(Object.entries(stored).filter(isSound)) as T;
}
