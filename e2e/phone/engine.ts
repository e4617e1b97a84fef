import { join } from 'node:path';
import vm from 'node:vm';
import { buildSync } from 'esbuild';
import type { Holder } from './native/holder';
import type { Outside } from './native/outside';

/** What Node.js has and the phones' engine lacks. */
const lacking = `
  for (const name of ['SharedArrayBuffer', 'Atomics', 'WebAssembly', 'FinalizationRegistry']) delete globalThis[name];
  for (const name of ['PluralRules', 'RelativeTimeFormat', 'ListFormat', 'Locale', 'DisplayNames', 'Segmenter']) {
    delete Intl[name];
  }
  delete Array.prototype.toSorted;
  delete Object.groupBy;
  delete Map.groupBy;
  delete Promise.withResolvers;
  Error.stackTraceLimit = 50;
`;

const native = () =>
  buildSync({
    entryPoints: [join(import.meta.dirname, 'native/index.ts')],
    bundle: true,
    write: false,
    format: 'iife',
    target: 'es2022',
  }).outputFiles[0]?.text ?? '';

/** An engine like the phones' own, with the native side of a phone in it and an app's build started on that. */
export function startEngine(bundle: string, outside: Omit<Outside, 'animations'>): Holder {
  // Read before, as a phone's own build is: the app's time is that of its code.
  const app = new vm.Script(bundle, { filename: 'app.js' });
  const animations: object = vm.runInContext('globalThis', vm.createContext());
  const host: Outside = { ...outside, animations };
  const engine = vm.createContext({ host, atob, btoa });
  vm.runInContext(lacking, engine);
  vm.runInContext(native(), engine, { filename: 'native.js' });
  app.runInContext(engine);
  return engine.phone as Holder;
}
