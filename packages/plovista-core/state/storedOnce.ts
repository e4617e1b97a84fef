import type { AppStorage, StoredKey } from './appStorage';

interface Copy<Key extends StoredKey> {
  /** Whether the record's value says only what the rest of it does. */
  isCopy(record: AppStorage): boolean;
  /** Makes it from the rest, as far as that is there. */
  make(stored: Partial<AppStorage>): AppStorage[Key];
}

const copies = new Map<StoredKey, Copy<StoredKey>>();

/** For a value that follows from others: it isn't stored beside them, but made again as the stored record comes back. */
export function storeOnce<Key extends StoredKey>(key: Key, copy: Copy<Key>): void {
  copies.set(key, copy);
}

export function leaveOutCopies(record: AppStorage): AppStorage {
  const left = { ...record };
  for (const [key, { isCopy }] of copies) if (isCopy(record)) delete left[key];
  return left;
}

export function makeCopies(stored: Partial<AppStorage>): Partial<AppStorage> {
  const missing = [...copies].filter(([key]) => !(key in stored));
  const made = missing.map(([key, { make }]) => [key, make(stored)]);
  return { ...stored, ...Object.fromEntries(made.filter(([, value]) => value !== undefined)) };
}
