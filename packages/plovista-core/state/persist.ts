import { isRecord } from '@plovista/platform/isRecord';
import { storage } from '@plovista/platform/storage';
import type { StoreApi } from 'zustand/vanilla';
import { readPatiently } from './readPatiently';

/** Takes secrets out of a record that goes to storage, and puts them back into one that comes from there. */
export interface Vault<T> {
  hide(record: T): Promise<T>;
  reveal(stored: Partial<T>): Promise<Partial<T>>;
}

/** Those under way, of all stores. */
const writes = new Set<Promise<void>>();

/** The keys of stores with changes that storage doesn't have. */
const unstored = new Set<string>();

/**
 * Completes when all that has changed by now stands in storage, as far as that can be written. Whoever restarts the app waits
 * for it. Tells whether everything does.
 */
export async function allStored(): Promise<boolean> {
  do {
    await Promise.resolve(); // A change starts its write at the end of its turn.
    await Promise.all(writes);
  } while (writes.size > 0);
  return unstored.size === 0;
}

/**
 * Keeps a store's data under a key, as a JSON object whose member `state` holds the record without its functions.
 * Until the stored record has been read back, changes are only remembered; they are then made again on that record,
 * in their order, so a change in the first moments of a start wipes nothing. Completes when that is done.
 *
 * Should the phone not give the record while the shopper waits for it, the store goes on without. What stands in storage then
 * stays as it is for the next start, and what changes until there is forgotten: made on another record, it could harm that.
 */
export function persist<T extends object>(store: StoreApi<T>, key: string, vault?: Vault<T>): Promise<void> {
  type Change = (state: T) => T;
  const initial = store.getState();
  const apply = store.setState;
  let early: Change[] | undefined = [];
  let isUnread = false;
  let writing = false;
  let dirty = false;

  const write = async () => {
    writing = true;
    while (dirty) {
      dirty = false;
      try {
        const state = store.getState();
        await storage.set(
          key,
          JSON.stringify({ state: vault ? await vault.hide(state) : state, version: 0 }),
        );
        if (!dirty) unstored.delete(key);
      } catch (error) {
        console.error(`"${key}" could not be stored`, error);
      }
    }
    writing = false;
  };

  const startWriting = () => {
    if (writing) return;
    const written = write().finally(() => writes.delete(written));
    writes.add(written);
  };

  const save = () => {
    dirty = true;
    // Changes made in one go are written once.
    if (!writing) queueMicrotask(startWriting);
  };

  store.setState = (partial: T | Partial<T> | ((state: T) => T | Partial<T>), replace?: boolean) => {
    const change: Change = (state) => {
      const part = typeof partial === 'function' ? partial(state) : partial;
      return replace ? (part as T) : { ...state, ...part };
    };
    apply(change, true);
    unstored.add(key);
    if (early) early.push(change);
    else if (!isUnread) save();
  };

  const restore = async () => {
    let stored: Partial<T>;
    try {
      stored = fitting(initial, await readRecord<T>(key, vault));
    } catch (error) {
      console.error(`"${key}" could not be read`, error);
      isUnread = true;
      early = undefined;
      return;
    }
    const changes = early ?? [];
    let next: T = { ...initial, ...stored };
    for (const change of changes) {
      try {
        next = change(next);
      } catch (error) {
        console.error(`An early change of "${key}" does not fit what was stored`, error);
      }
    }
    early = undefined;
    apply(next, true);
    // A start that changed nothing writes nothing, unless a secret may still lie open in the stored record.
    if (changes.length > 0 || vault) save();
  };
  return restore();
}

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/** Without what would take the place of the store's functions, or of a record or list that its readers rely on. */
function fitting<T extends object>(initial: T, stored: Partial<T>): Partial<T> {
  const expected = new Map<string, unknown>(Object.entries(initial));
  const fits = ([key, value]: [string, unknown]) => {
    const own = expected.get(key);
    if (typeof own === 'function') return false;
    return typeof own !== 'object' || own === null || (value !== null && kindOf(value) === kindOf(own));
  };
  return Object.fromEntries(Object.entries(stored).filter(fits)) as Partial<T>;
}

/** A damaged record counts as an empty one. */
async function readRecord<T>(key: string, vault?: Vault<T>): Promise<Partial<T>> {
  const text = await readPatiently(() => storage.get(key));
  try {
    const record: unknown = text ? JSON.parse(text)?.state : undefined;
    const stored = (isRecord(record) ? record : {}) as Partial<T>;
    return vault ? await vault.reveal(stored) : stored;
  } catch (error) {
    console.error(`"${key}" is damaged`, error);
    return {};
  }
}
