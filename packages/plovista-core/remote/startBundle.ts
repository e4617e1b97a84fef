import { isRecord } from '@plovista/platform/isRecord';
import { quietly } from '@plovista/platform/quietly';
import { storage } from '@plovista/platform/storage';
import type { UnknownRecord } from '../types';
import { type Bundle, bundleCodeCache, bundleKey, compileBundle, loadBundle } from './bundles';

const storageKey = 'start-bundle';

/** Longer entries of its storage are out of reach on Android. */
const longestKept = 500_000;

interface KeptBundle {
  code: string;
  signature: string;
}

async function readKept(): Promise<KeptBundle | undefined> {
  const stored: unknown = JSON.parse((await storage.get(storageKey)) ?? 'null');
  if (!isRecord(stored)) return undefined;
  const { code, signature } = stored;
  if (typeof code !== 'string' || typeof signature !== 'string') return undefined;
  return compileBundle(code, signature) ? { code, signature } : undefined;
}

let kept: Promise<KeptBundle | undefined> = Promise.resolve(undefined);

/** Reads and compiles the bundle of the last start. Call it where the app waits for something else anyway. */
export function prepareStartBundle(): void {
  kept = readKept().catch(() => undefined);
}

/**
 * Runs the bundle that the configuration names for the start. Its text is fetched only where the last start had another
 * one: a signature fits no second text.
 */
export async function runStartBundle(bundle: Bundle): Promise<UnknownRecord | undefined> {
  const { signature } = bundle;
  const last = await kept;
  const isKept = last !== undefined && last.signature === signature;
  if (isKept) bundleCodeCache[bundleKey(bundle)] = last.code;
  const exports = await loadBundle(bundle);
  const code = bundleCodeCache[bundleKey(bundle)] ?? '';
  if (exports && !isKept && code.length <= longestKept) {
    quietly(() => storage.set(storageKey, JSON.stringify({ code, signature })));
  }
  return exports;
}

/** For a start without a bundle: the next one need not make one ready. */
export async function forgetStartBundle(): Promise<void> {
  if (await kept) await storage.remove(storageKey);
}
