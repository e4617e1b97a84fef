import { spawn } from 'node:child_process';
import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { delimiter, dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = dirname(dirname(fileURLToPath(import.meta.url)));

/**
 * Milliseconds until a test gives up something that doesn't come, such as a browser or words on a screen. Others may be
 * using the machine too.
 */
export const patience = 180_000;

const quiet = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', NODE_NO_WARNINGS: '1' };

/** Starts a program, in the project's folder unless told otherwise, with what npm installed on its path. */
export function start(command, args, { cwd = root, env = {}, stdio = 'inherit' } = {}) {
  const path = [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter);
  return spawn(command, args, { cwd, stdio, env: { ...process.env, ...quiet, PATH: path, ...env } });
}

/** Runs a program to its end and gives its exit code and what it printed. */
export function run(command, args, options) {
  return new Promise((resolve) => {
    const child = start(command, args, { stdio: ['ignore', 'pipe', 'pipe'], ...options });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) {
      stream?.on('data', (chunk) => {
        output += chunk;
      });
    }
    child.on('error', (error) => resolve({ code: 1, output: String(error) }));
    child.on('close', (code) => resolve({ code: code ?? 1, output }));
  });
}

const readJson = (...path) => JSON.parse(readFileSync(join(root, ...path), 'utf8'));

/** The folders of the workspace's packages, each with the name that the others import it by. */
export const workspace = () =>
  readdirSync(join(root, 'packages'))
    .map((folder) => `packages/${folder}`)
    .filter((folder) => existsSync(join(root, folder, 'package.json')))
    .map((folder) => ({ folder, name: readJson(folder, 'package.json').name }));

const changedAt = (file) => (existsSync(file) ? statSync(file).mtimeMs : 0);

/** Installs the packages when they are missing or older than the lock file, or when the workspace has a new one. */
export async function installMissing() {
  const packages = workspace();
  const isCurrent =
    changedAt(join(root, 'node_modules/.package-lock.json')) >= changedAt(join(root, 'package-lock.json'));
  const areLinked = packages.every(({ name }) => existsSync(join(root, 'node_modules', name)));
  if (isCurrent && areLinked) return;

  // Only `install` takes a new package into the lock file; `ci` refuses it.
  const locked = readJson('package-lock.json').packages;
  const command = packages.every(({ folder }) => folder in locked) ? 'ci' : 'install';
  console.log('Installing packages …');
  const { code, output } = await run('npm', [command, '--no-audit', '--no-fund']);
  if (code !== 0) throw new Error(`The packages could not be installed:\n${output}`);
}
