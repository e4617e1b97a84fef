// Draws a page of 60 blocks against the same screen written by hand, in a real browser and with the app's own build.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, chromium, type Page } from 'playwright-core';
import { needBrowser } from '../browser.mjs';
import { buildScript } from './build';
import type { Bench, Maker, ScreenName } from './pageInBrowser';
import { median, timeBetweenMarks } from './stopwatch';

declare const bench: Bench;

const folder = mkdtempSync(join(tmpdir(), 'page-bench-'));
const bundle = join(folder, 'bundle.js');

/** An empty document that has only loaded the app's code. */
async function open(browser: Browser): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  page.on('pageerror', (error) => console.error(error));
  await page.setContent('<!doctype html><body></body>');
  await page.addScriptTag({ path: bundle });
  return page;
}

/** What both makers have of the processor, in turns and each time in a document of its own. */
async function firstDraws(browser: Browser, name: ScreenName): Promise<Record<Maker, number>> {
  const times: Record<Maker, number[]> = { engine: [], handwritten: [] };
  for (let round = 0; round < 9; round++) {
    for (const maker of ['engine', 'handwritten'] as const) {
      const page = await open(browser);
      const draw = () => page.evaluate(([screen, by]) => bench.first(screen, by), [name, maker] as const);
      times[maker].push((await timeBetweenMarks(browser, page, draw)).processor);
      await page.close();
    }
  }
  return { engine: median(times.engine), handwritten: median(times.handwritten) };
}

const print = (what: string, { engine, handwritten }: Record<Maker, number>) =>
  console.log(
    `page of 60 blocks ${what}: ${engine.toFixed(1)} ms, by hand ${handwritten.toFixed(1)} ms: ` +
      `${(engine / handwritten).toFixed(2)} (target: at most 1.5)`,
  );

async function measure(browser: Browser) {
  const page = await open(browser);
  const names: ScreenName[] = ['in a scroll view', 'as a list'];
  for (const name of names) {
    print(`${name}, first draw`, await firstDraws(browser, name));
    const again = await page.evaluate((screen) => bench.again(screen), name);
    print(`${name}, drawn again`, again);
    if (name !== 'in a scroll view') continue;
    const share = again.engine / (await page.evaluate(() => bench.evaluateTemplates()));
    console.log(`its templates take 1/${share.toFixed(0)} of that (target: less than 1/50)`);
  }
  const redrawn = await page.evaluate(() => bench.redrawn());
  console.log(`one page variable changes: ${redrawn.length} of 60 blocks drawn again (${redrawn})`);
}

async function run() {
  let browser: Browser | undefined;
  try {
    buildScript('scripts/bench/pageInBrowser.tsx', bundle);
    browser = await chromium.launch({ executablePath: await needBrowser(), args: ['--no-sandbox'] });
    await measure(browser);
  } finally {
    await browser?.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

run();
