// Runs everything that must hold: types, lint, unit tests, the phones' native projects, the builds for both phones and the
// browser, and journeys through each of them. `npm test -- unit lint` runs only what it names.
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { join, relative } from 'node:path';
import { needBrowser } from './browser.mjs';
import { compileForPhone } from './hermes.mjs';
import { installMissing, root, run } from './tools.mjs';

/** The journeys put the address of their own backend in the place of this one. */
const backendPlaceholder = 'http://backend.invalid';

const results = join(root, '.cache');
const unitReport = join(results, 'unit.json');
const checkedScreens = join(results, 'checked-screens');
const counts = { passed: 0, failed: 0 };

/** Three of them share the machine. */
const workers = String(Math.ceil(availableParallelism() / 3));

const build = (platform, ...options) =>
  run(
    'expo',
    ['export', '-p', platform, '--output-dir', `dist/${platform}`, '--max-workers', workers, ...options],
    { env: { EXPO_PUBLIC_BACKEND_URL: platform === 'web' ? backendPlaceholder : '' } },
  );

/** Its JavaScript stays readable, for the phones in `e2e/phone`, and is made in a fifth of the time. */
async function phoneBuild(platform) {
  const built = await build(platform, '--no-bytecode', '--no-minify');
  return built.code === 0 ? compileForPhone(platform) : built;
}

async function all(...checks) {
  const failed = (await Promise.all(checks)).filter(({ code }) => code !== 0);
  return { code: failed.length, output: failed.map(({ output }) => output).join('\n') };
}

/** The app's own code once more, with only what the phones' engine has. */
const types = () => all(run('tsc', ['--noEmit']), run('tsc', ['--noEmit', '-p', 'tsconfig.phone.json']));

const lint = () =>
  all(
    run('biome', ['check', '.']),
    run('node', ['scripts/layers.mjs']),
    run('node', ['scripts/licences.mjs']),
    run('node', [
      '--test',
      'scripts/layers.test.mjs',
      'scripts/licences.test.mjs',
      'scripts/pictures.test.mjs',
    ]),
  );

/** What failed, file by file, without all that went well. */
const unitFaults = ({ testResults }) =>
  testResults
    .filter(({ status }) => status === 'failed')
    .map(({ name, message }) => `${relative(root, name)}\n${message}`)
    .join('\n');

async function unit() {
  const result = await run('jest', ['--silent', '--json', `--outputFile=${unitReport}`]);
  try {
    const report = JSON.parse(readFileSync(unitReport, 'utf8'));
    counts.passed += report.numPassedTests;
    counts.failed += report.numFailedTests + report.numRuntimeErrorTestSuites;
    return { ...result, output: unitFaults(report) || result.output };
  } catch {
    counts.failed += 1;
    return result;
  }
}

async function nodeTests(files, env) {
  const args = ['--import', 'tsx', '--test', '--test-reporter=spec', ...files];
  const { code, output } = await run('node', args, { env });
  counts.passed += Number(/^ℹ pass (\d+)/m.exec(output)?.[1] ?? 0);
  counts.failed += Number(/^ℹ fail (\d+)/m.exec(output)?.[1] ?? 1);
  return { code, output: output.replace(/^\s*✔.*\n/gm, '') };
}

const testsIn = (folder, ending) =>
  readdirSync(join(root, folder))
    .filter((name) => name.endsWith(ending))
    .map((name) => `${folder}/${name}`);

async function journeys() {
  await needBrowser();
  return nodeTests(testsIn('e2e', '.journey.ts'), { CHECKED_SCREENS: checkedScreens });
}

const steps = {
  types,
  lint,
  unit,
  projects: () => nodeTests(['scripts/nativeProjects.test.mjs']),
  web: () => build('web'),
  android: () => phoneBuild('android'),
  ios: () => phoneBuild('ios'),
  phones: () => nodeTests(testsIn('e2e/phone', '.test.ts')),
  journeys,
};

async function take(name) {
  const began = Date.now();
  const { code, output } = await steps[name]();
  const seconds = ((Date.now() - began) / 1000).toFixed(0);
  console.log(`${code === 0 ? 'ok    ' : 'FAILED'} ${name} (${seconds} s)`);
  if (code !== 0) console.log(output);
  return code === 0;
}

const wanted = process.argv.length > 2 ? process.argv.slice(2) : Object.keys(steps);
const unknown = wanted.filter((name) => !Object.hasOwn(steps, name));
if (unknown.length > 0) {
  console.error(`There is no ${unknown.join(', ')}; there are ${Object.keys(steps).join(', ')}.`);
  process.exit(1);
}

await installMissing();
for (const file of [unitReport, checkedScreens]) rmSync(file, { force: true });
mkdirSync(results, { recursive: true });

// Side by side where they leave each other enough of the machine; the journeys and the phones need the builds.
const rounds = [
  ['types', 'lint', 'unit', 'projects'],
  ['web', 'android', 'ios'],
  ['phones', 'journeys'],
];
let allHold = true;
for (const round of rounds) {
  const outcomes = await Promise.all(round.filter((name) => wanted.includes(name)).map(take));
  allHold &&= outcomes.every(Boolean);
}
if (!allHold && counts.failed === 0) counts.failed = 1;
// A build alone runs none.
if (counts.passed + counts.failed > 0) console.log(`\n${counts.passed} passed, ${counts.failed} failed`);
process.exitCode = allHold ? 0 : 1;
