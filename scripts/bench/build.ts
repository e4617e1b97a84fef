import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

export const root = join(__dirname, '../..');

const expo = (args: string[], env = {}) =>
  execFileSync('npx', ['expo', ...args], {
    cwd: root,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...env },
    stdio: ['ignore', 'ignore', 'inherit'],
  });

/** The browser's build of the app, as it is released. */
export const buildApp = (folder: string, env?: object) =>
  expo(['export', '-p', 'web', '--output-dir', folder], env);

/** One module, with all that it imports, in the same way. */
export const buildScript = (entry: string, file: string, env?: object) =>
  expo(
    [
      ...['export:embed', '--platform', 'web', '--dev', 'false'],
      ...['--entry-file', entry, '--bundle-output', file],
    ],
    env,
  );

/** The same for an Android phone, in JavaScript that `e2e/phone` can run. */
export const buildForPhone = (entry: string, file: string) =>
  expo(
    [
      ...['export:embed', '--platform', 'android', '--dev', 'false', '--minify', 'false'],
      ...['--entry-file', entry, '--bundle-output', file],
    ],
    { EXPO_PUBLIC_BACKEND_URL: '' },
  );
