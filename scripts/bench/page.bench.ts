// Draws a page of 60 blocks against the same screen written by hand, in a real browser and with the app's own build.
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { needBrowser } from '../browser.mjs';
import type { PageMeasures } from './pageInBrowser';

const root = join(__dirname, '../..');
const folder = mkdtempSync(join(tmpdir(), 'page-bench-'));
const bundle = join(folder, 'bundle.js');

function build() {
  const options = ['--platform', 'web', '--dev', 'false', '--entry-file', 'scripts/bench/pageInBrowser.tsx'];
  execFileSync('npx', ['expo', 'export:embed', ...options, '--bundle-output', bundle], {
    cwd: root,
    env: { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

async function measure(): Promise<PageMeasures> {
  const browser = await chromium.launch({ executablePath: await needBrowser(), args: ['--no-sandbox'] });
  try {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    page.on('pageerror', (error) => console.error(error));
    await page.setContent('<!doctype html><body></body>');
    await page.addScriptTag({ path: bundle });
    return await page.evaluate('measurePage()');
  } finally {
    await browser.close();
  }
}

async function run() {
  try {
    build();
    const { whole, list, redrawn } = await measure();
    for (const [name, { engine, handwritten }] of Object.entries({
      'in a scroll view': whole,
      'as a list': list,
    })) {
      const ratio = (engine / handwritten).toFixed(2);
      console.log(
        `page of 60 blocks ${name}: ${engine.toFixed(1)} ms, by hand ${handwritten.toFixed(1)} ms: ${ratio}`,
      );
    }
    console.log(`one page variable changes: ${redrawn.length} of 60 blocks drawn again (${redrawn})`);
  } finally {
    rmSync(folder, { recursive: true, force: true });
  }
}

run();
