// Starts the app and opens a product in it, against a small app written by hand with the same libraries.
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { backendPlaceholder, type ServedBuild, serveBuild } from '../../e2e/serveBuild';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { needBrowser } from '../browser.mjs';
import { buildApp, buildScript } from './build';
import { compare, type Maker, print, timeOfStart, timeOfTap } from './stopwatch';

const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  hasTouch: true,
  locale: 'en-IN',
};

/** Both for the browser, each in a folder. */
function build(folder: string) {
  const env = { EXPO_PUBLIC_BACKEND_URL: backendPlaceholder };
  buildApp(join(folder, 'app'), env);
  mkdirSync(join(folder, 'handwritten'));
  buildScript('scripts/bench/handwrittenApp.tsx', join(folder, 'handwritten/index.js'), env);
  const page = readFileSync(join(folder, 'app/index.html'), 'utf8');
  writeFileSync(join(folder, 'handwritten/index.html'), page.replace(/\/_expo\/[^"]+\.js/, '/index.js'));
}

interface Shopper {
  storageState?: BrowserContextOptions['storageState'];
  /** What the tab keeps: secrets, which a phone has in its keychain. */
  session: [string, string][];
}

const guest: Shopper = { session: [] };

async function open(browser: Browser, { storageState, session }: Shopper, slowdown = 1): Promise<Page> {
  const context = await browser.newContext({ ...phone, storageState });
  await context.addInitScript((entries) => {
    for (const [key, value] of entries) sessionStorage.setItem(key, value);
  }, session);
  const page = await context.newPage();
  page.setDefaultTimeout(60_000);
  const settings = await context.newCDPSession(page);
  await settings.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return page;
}

const home = '[data-testid="category-tiles"]';

async function signIn(browser: Browser, url: string): Promise<Shopper> {
  const page = await open(browser, guest);
  await page.goto(url);
  await page.getByText('Sign in as Ada').click();
  await page.locator(home).waitFor();
  // What the app stores after its first moments makes the next start what it is every day.
  await page.waitForTimeout(3000);
  const storageState = await page.context().storageState();
  const session = await page.evaluate(() => Object.entries(sessionStorage));
  await page.context().close();
  return { storageState, session };
}

async function measure(browser: Browser, { app, handwritten }: Record<Maker, ServedBuild>) {
  const ada = await signIn(browser, app.url);

  const start = async (url: string, selector: string, shopper: Shopper, slowdown: number) => {
    const page = await open(browser, shopper, slowdown);
    const time = await timeOfStart(browser, page, url, selector);
    await page.context().close();
    return time;
  };
  const starts = [
    ['signed in', ada, home],
    ['as a guest', guest, 'button'],
  ] as const;
  for (const slowdown of [1, 4]) {
    for (const [who, shopper, selector] of starts) {
      const times = await compare({
        app: () => start(app.url, selector, shopper, slowdown),
        handwritten: () => start(handwritten.url, '[data-testid="home"]', guest, slowdown),
      });
      print(`start ${who}${slowdown > 1 ? ', processor slowed four times' : ''}`, times);
    }
  }

  const openProduct = async (page: Page, cards: string) => {
    const time = await timeOfTap(
      browser,
      page,
      page.locator(cards).locator('visible=true').first(),
      '[aria-label="ADD TO BAG"]:not([aria-disabled="true"])',
    );
    await page.context().close();
    return time;
  };
  print(
    'from a product in a list until it can be bought',
    await compare({
      async app() {
        const page = await open(browser, ada);
        await page.goto(`${app.url}/#/collections/all-shirts`);
        return openProduct(page, '[aria-label*="Shirt, 1 /"]');
      },
      async handwritten() {
        const page = await open(browser, guest);
        await page.goto(handwritten.url);
        await page.getByTestId('home').click();
        return openProduct(page, '[data-testid="card"]');
      },
    }),
  );
}

async function run() {
  const folder = mkdtempSync(join(tmpdir(), 'app-bench-'));
  const closing: (() => unknown)[] = [() => rmSync(folder, { recursive: true, force: true })];
  try {
    build(folder);
    const backend = await startBackend(services);
    closing.push(() => backend.close());
    const browser = await chromium.launch({ executablePath: await needBrowser(), args: ['--no-sandbox'] });
    closing.push(() => browser.close());
    const [app, handwritten] = await Promise.all(
      ['app', 'handwritten'].map((maker) => serveBuild(join(folder, maker), backend.url)),
    );
    if (!app || !handwritten) return;
    closing.push(app.close, handwritten.close);
    await measure(browser, { app, handwritten });
  } finally {
    for (const close of closing.reverse()) await close();
  }
}

run();
