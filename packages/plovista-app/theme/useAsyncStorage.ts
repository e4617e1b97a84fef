import { storage } from '@plovista/platform/storage';
import { useEffect, useRef, useState } from 'react';

async function readJson(key: string): Promise<unknown> {
  try {
    return JSON.parse((await storage.get(key)) ?? 'null');
  } catch {
    return null;
  }
}

async function writeJson(key: string, value: unknown): Promise<void> {
  try {
    if (value === null || value === undefined) await storage.remove(key);
    else await storage.set(key, JSON.stringify(value));
  } catch {
    // The read that follows shows what is stored.
  }
}

type Setter<T> = (next: T | null | ((current: T) => T | null)) => Promise<void>;

/**
 * Keeps a JSON value under a key of the phone's storage. Gives the value, its setter, and whether it has been read.
 * The initial value stands for a missing, unreadable or false-like one; setting null removes the key.
 */
export function useAsyncStorage<T>(
  key: string,
  initialValue: T,
): [value: T, set: Setter<T>, loaded: boolean] {
  const [initial] = useState(initialValue);
  const [shown, show] = useState({ value: initial, loaded: false });
  const [writes, setWrites] = useState(0);
  const lastRead = useRef(initial);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each write is followed by another read
  useEffect(() => {
    let superseded = false;
    readJson(key).then((stored) => {
      if (superseded) return;
      lastRead.current = (stored as T | null) || initial;
      show({ value: lastRead.current, loaded: true });
    });
    return () => {
      superseded = true;
    };
  }, [key, initial, writes]);

  const set: Setter<T> = async (next) => {
    await writeJson(key, next instanceof Function ? next(lastRead.current) : next);
    setWrites((count) => count + 1);
  };
  return [shown.value, set, shown.loaded];
}
