import { http } from '@plovista/platform/http';
import { compileCode } from '../code/compileCode';
import { log, logError } from '../log/developerLog';
import type { UnknownRecord } from '../types';

/** A server that does not answer must not hold up the start. */
const fetchTimeout = 60_000;

/** Bundle id to the bundle's text, and to what running it exported. */
export const bundleCodeCache: Record<string, string> = {};
export const bundleExportsCache: Record<string, UnknownRecord> = {};

type Modules = Record<string, () => unknown>;

let offered: Modules = {};

/** The app hands in what a bundle may ask for by name, each to be loaded when one does. */
export function offerModules(modules: Modules): void {
  offered = modules;
}

export const dynamicRequire = (name: string): unknown =>
  Object.hasOwn(offered, name) ? offered[name]?.() : undefined;

export interface Bundle {
  url?: string;
  bundleId?: string;
  signature?: string;
  /** Tells the steps on the console. */
  debug?: boolean;
}

/** What the caches know a bundle by. */
export const bundleKey = ({ bundleId, url }: Bundle): string => bundleId || url || '';

/** Fetches a bundle, unless its text is at hand, and runs it. Gives its exports, or nothing when that failed. */
export async function loadBundle(bundle: Bundle): Promise<UnknownRecord | undefined> {
  const { url, signature, debug = false } = bundle;
  const tell = (...message: string[]) => debug && console.log(...message);
  const key = bundleKey(bundle);
  try {
    if (url && bundleCodeCache[key] === undefined) {
      tell(`Fetching bundle from URL: ${url}`);
      const { data } = await http.get(url, { timeout: fetchTimeout });
      bundleCodeCache[key] = String(data);
      tell('Bundle fetched and cached');
    }
    tell('Running bundle...');
    return runBundle({ bundleCode: bundleCodeCache[key] ?? '', bundleId: key, signature });
  } catch (error) {
    logError('Error loading bundle', error);
    return undefined;
  }
}

/** The function that runs a bundle's text, if that is signed. It is made once. */
export const compileBundle = (code: string, signature?: string) =>
  compileCode({ code, signature }, ['require', 'exports']);

/** Runs a bundle's text once per id, if it is signed: a body with the parameters `require` and `exports`. */
export function runBundle({
  bundleCode,
  bundleId,
  signature,
  forceRun = false,
}: {
  bundleCode: string;
  bundleId: string;
  signature?: string;
  forceRun?: boolean;
}): UnknownRecord | undefined {
  const cached = bundleExportsCache[bundleId];
  if (cached && !forceRun) {
    log(`Using cached bundle exports: ${bundleId}`);
    return cached;
  }
  try {
    const run = compileBundle(bundleCode, signature);
    if (!run) throw new Error('The text is not signed or does not parse');
    const exports: UnknownRecord = {};
    run(dynamicRequire, exports);
    bundleExportsCache[bundleId] = exports;
    log(`Bundle executed: ${bundleId}`);
    return exports;
  } catch (error) {
    logError(`Error running bundle: ${bundleId}`, error);
    return undefined;
  }
}

export function resetCodeCache(): void {
  for (const cache of [bundleCodeCache, bundleExportsCache]) {
    for (const key of Object.keys(cache)) delete cache[key];
  }
  log('Code cache reset');
}
