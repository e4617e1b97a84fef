// Keeps out of the app what a closed one can't carry: `node scripts/licences.mjs` names each package whose licence is
// none of these, whoever brought it along.
import { existsSync, readFileSync, realpathSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root } from './tools.mjs';

/** They ask for a notice, or that changes of the package itself are published, and nothing of the rest of an app. */
const carried = [
  '0BSD',
  'Apache-2.0',
  'BlueOak-1.0.0',
  'BSD-2-Clause',
  'BSD-3-Clause',
  'CC-BY-4.0',
  'CC0-1.0',
  'ISC',
  'MIT',
  'MPL-2.0',
  'OFL-1.1',
  'Python-2.0',
  'Unlicense',
];

const isJoined = (text) =>
  text.split(' OR ').some((choice) => choice.split(' AND ').every((name) => carried.includes(name.trim())));

/** Takes an expression such as "(MIT OR GPL-2.0) AND OFL-1.1", inner brackets first. */
export function canBeCarried(licence) {
  if (typeof licence !== 'string') return false;
  const inner = /\(([^()]*)\)/;
  const bracket = inner.exec(licence);
  if (!bracket) return isJoined(licence);
  return canBeCarried(licence.replace(inner, isJoined(bracket[1]) ? 'MIT' : 'none'));
}

const readJson = (...path) => JSON.parse(readFileSync(join(root, ...path), 'utf8'));

/** What ships, and what builds it. Some packages are for other machines, and so not here. */
const installed = () =>
  Object.entries(readJson('package-lock.json').packages)
    .filter(([folder, { dev, link }]) => folder.startsWith('node_modules/') && !dev && !link)
    .map(([folder]) => folder)
    .filter((folder) => existsSync(join(root, folder, 'package.json')));

// Run, and not imported by its test.
if (realpathSync(process.argv[1]) === fileURLToPath(import.meta.url)) {
  for (const folder of installed()) {
    const { name, license, licenses } = readJson(folder, 'package.json');
    if (canBeCarried(license)) continue;
    const told = JSON.stringify(license ?? licenses ?? 'none');
    console.error(
      `${name} has the licence ${told}: do without it ("npm ls ${name}" tells what brings it), or add the licence to scripts/licences.mjs if a closed app may carry it.`,
    );
    process.exitCode = 1;
  }
}
