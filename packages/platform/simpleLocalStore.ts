import { inTurn as runInTurn } from './inTurn';
import { isRecord } from './isRecord';
import { storage } from './storage';

/** Keeps these keys apart from those of the persisted state stores, some of which carry the same names. */
const prefix = 'store:';

/** No operation works on a value that another one is about to change. */
const inTurn = <T>(key: string, operation: () => Promise<T>) => runInTurn(prefix + key, operation);

/** What can't be read counts as nothing, or the key could never be written again. */
async function read(key: string): Promise<unknown> {
  const text = await storage.get(prefix + key);
  try {
    return text === null ? null : JSON.parse(text);
  } catch (error) {
    console.error(`"${key}" could not be read`, error);
    return null;
  }
}

async function write(key: string, value: unknown): Promise<void> {
  await storage.set(prefix + key, JSON.stringify(value ?? null));
}

/** A small store of JSON values by key. A key that holds nothing gives null. */
export const simpleLocalStore = {
  get: <T = unknown>(key: string): Promise<T | null> => inTurn(key, () => read(key) as Promise<T | null>),

  save: (key: string, value: unknown): Promise<void> => inTurn(key, () => write(key, value)),

  /** Merges two records; any other value replaces what was there. */
  update: (key: string, value: unknown): Promise<void> =>
    inTurn(key, async () => {
      const stored = await read(key);
      await write(key, isRecord(stored) && isRecord(value) ? { ...stored, ...value } : value);
    }),

  /** Reads, changes and writes as one operation, and gives what was written. */
  change: <T>(key: string, change: (stored: T | null) => T): Promise<T> =>
    inTurn(key, async () => {
      const next = change((await read(key)) as T | null);
      await write(key, next);
      return next;
    }),

  delete: (key: string): Promise<void> => inTurn(key, () => storage.remove(prefix + key)),
};

export const store = simpleLocalStore;
