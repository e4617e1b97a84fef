import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { after, afterEach } from 'node:test';
import { type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { type Backend, startBackend } from '../local-backend/http';
import { services } from '../local-backend/services';
import { browserOptions } from '../scripts/browser.mjs';
import { checkAccess } from './accessibility';

const build = join(import.meta.dirname, '../dist/web');
/** Stands in the build where the address of the backend belongs. */
const backendPlaceholder = 'http://backend.invalid';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

function serveBuild(backendUrl: string) {
  const server = createServer((request, response) => {
    const path = join(build, new URL(request.url ?? '/', 'http://localhost').pathname);
    const file = extname(path) && existsSync(path) ? path : join(build, 'index.html');
    const isScript = extname(file) === '.js';
    response.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' });
    response.end(
      isScript ? readFileSync(file, 'utf8').replaceAll(backendPlaceholder, backendUrl) : readFileSync(file),
    );
  });
  return new Promise<{ url: string; close(): void }>((resolve) => {
    server.listen(0, () => {
      const { port } = server.address() as AddressInfo;
      resolve({ url: `http://localhost:${port}`, close: () => server.close() });
    });
  });
}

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

/** The one that the runner shares out among all files, or this file's own. */
const findBrowser = () => {
  const { BROWSER_SERVER: server } = process.env;
  return server ? chromium.connect(server) : chromium.launch(browserOptions());
};

/**
 * The built app with a backend of its own, for the journeys of one file. Most go through the shop's default pages; with
 * "halvorn" as the look the retailer's theme is on. `plugins` are on besides those of the shop.
 */
export async function startApp(
  look: 'plain' | 'halvorn' = 'plain',
  ...plugins: string[]
): Promise<RunningApp> {
  process.env.LOOK = look === 'halvorn' ? '' : look;
  process.env.PLUGINS = plugins.join();
  const [backend, browser] = await Promise.all([startBackend(services), findBrowser()]);
  const web = await serveBuild(backend.url);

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
      const page = await context.newPage();
      // Others may be using the machine too.
      page.setDefaultTimeout(30_000);
      await page.goto(web.url);
      return page;
    },
  };
}
