import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { root, run } from './tools.mjs';

const programs = { linux: 'linux64-bin/hermesc', darwin: 'osx-bin/hermesc', win32: 'win64-bin/hermesc.exe' };

/** The plain build of the app for a phone. */
export function phoneBundle(platform) {
  const folder = join(root, 'dist', platform, '_expo/static/js', platform);
  const file = readdirSync(folder).find((name) => name.endsWith('.js'));
  if (!file) throw new Error(`${folder} holds no plain build`);
  return join(folder, file);
}

/** Whether the phones' engine can read a build: its own compiler tells. It replaces the file that it writes to. */
export const compileForPhone = (platform) =>
  run(join(root, 'node_modules/hermes-compiler/hermesc', programs[process.platform] ?? programs.linux), [
    ...['-w', '-O0', '-emit-binary', '-out', join(root, 'dist', platform, 'main.hbc')],
    phoneBundle(platform),
  ]);
