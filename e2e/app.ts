import { join } from 'node:path';
import { after, afterEach } from 'node:test';
import { type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { type Backend, startBackend } from '../local-backend/http';
import { services } from '../local-backend/services';
import { browserOptions } from '../scripts/browser.mjs';
import { patience } from '../scripts/tools.mjs';
import { checkAccess } from './accessibility';
import { noteMessages } from './messages';
import { serveBuild } from './serveBuild';

const build = join(import.meta.dirname, '../dist/web');

export interface RunningApp {
  backend: Backend;
  /** Opens the app as on a phone that has never seen it. */
  open(options?: BrowserContextOptions): Promise<Page>;
}

const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'en-IN',
};

/**
 * The built app with a backend of its own, for the journeys of one file. Most go through the shop's default pages; with
 * "halvorn" as the look the retailer's theme is on. `plugins` are on besides those of the shop.
 */
export async function startApp(
  look: 'plain' | 'halvorn' = 'plain',
  ...plugins: string[]
): Promise<RunningApp> {
  // The days of the demo shop are those of UTC, for it and for the browser.
  process.env.TZ = 'UTC';
  process.env.LOOK = look === 'halvorn' ? '' : look;
  process.env.PLUGINS = plugins.join();
  const [backend, browser] = await Promise.all([startBackend(services), chromium.launch(browserOptions())]);
  const web = await serveBuild(build, backend.url);

  afterEach(async () => {
    for (const context of browser.contexts()) {
      try {
        // Where a journey ends, nobody taps anything any more.
        for (const page of context.pages()) await checkAccess(page);
      } finally {
        await context.close();
      }
    }
  });
  after(async () => {
    await browser.close();
    web.close();
    await backend.close();
  });

  return {
    backend,
    async open(options) {
      const context = await browser.newContext({ ...phone, ...options });
      context.setDefaultTimeout(patience);
      await context.addInitScript(noteMessages);
      const page = await context.newPage();
      await page.goto(web.url);
      return page;
    },
  };
}
