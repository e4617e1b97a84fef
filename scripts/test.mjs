// Runs everything that must hold: types, lint, unit tests, the builds for both phones and the browser, and the
// journeys through the built app. `npm test -- unit lint` runs only what it names.
import { mkdirSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { browserOptions, needBrowser } from './browser.mjs';
import { installMissing, root, run } from './tools.mjs';

/** The journeys put the address of their own backend in the place of this one. */
const backendPlaceholder = 'http://backend.invalid';

const results = join(root, '.cache');
const unitReport = join(results, 'unit.json');
const counts = { passed: 0, failed: 0 };

const build = (platform) =>
  run('expo', ['export', '-p', platform, '--output-dir', `dist/${platform}`], {
    env: { EXPO_PUBLIC_BACKEND_URL: platform === 'web' ? backendPlaceholder : '' },
  });

async function unit() {
  const result = await run('jest', ['--silent', '--json', `--outputFile=${unitReport}`]);
  try {
    const report = JSON.parse(readFileSync(unitReport, 'utf8'));
    counts.passed += report.numPassedTests;
    counts.failed += report.numFailedTests + report.numRuntimeErrorTestSuites;
  } catch {
    counts.failed += 1;
  }
  // The report stands in its file; what people read is on the error stream.
  return { ...result, output: result.output.replace(/^\{"numFailedTestSuites".*$/m, '') };
}

async function journeys() {
  await needBrowser();
  // Perhaps it has only just been installed.
  const { chromium } = await import('playwright-core');
  // One for all files: starting one each costs more than the journeys do.
  const browser = await chromium.launchServer(browserOptions());
  const files = readdirSync(join(root, 'e2e')).filter((name) => name.endsWith('.journey.ts'));
  const args = ['--import', 'tsx', '--test', '--test-reporter=tap', ...files.map((name) => `e2e/${name}`)];
  const result = await run('node', args, { env: { BROWSER_SERVER: browser.wsEndpoint() } });
  await browser.close();
  counts.passed += Number(/^# pass (\d+)/m.exec(result.output)?.[1] ?? 0);
  counts.failed += Number(/^# fail (\d+)/m.exec(result.output)?.[1] ?? 1);
  return result;
}

const steps = {
  types: () => run('tsc', ['--noEmit']),
  lint: () => run('biome', ['check', '.']),
  unit,
  web: () => build('web'),
  android: () => build('android'),
  ios: () => build('ios'),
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
rmSync(unitReport, { force: true });
mkdirSync(results, { recursive: true });

// Side by side where they leave each other enough of the machine; the journeys need the web build.
const rounds = [['types', 'lint', 'unit'], ['web'], ['android'], ['ios'], ['journeys']];
let allHold = true;
for (const round of rounds) {
  const outcomes = await Promise.all(round.filter((name) => wanted.includes(name)).map(take));
  allHold &&= outcomes.every(Boolean);
}
if (!allHold && counts.failed === 0) counts.failed = 1;
console.log(`\n${counts.passed} passed, ${counts.failed} failed`);
process.exitCode = allHold ? 0 : 1;
