import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';
import { type Browser, type BrowserContextOptions, chromium, type Page } from 'playwright-core';
import { type Backend, startBackend } from '../local-backend/http';
import { services } from '../local-backend/services';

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
  url: string;
  backend: Backend;
  browser: Browser;
  /** Opens the app as on a phone that has never seen it. */
  open(options?: BrowserContextOptions): Promise<Page>;
  close(): Promise<void>;
}

const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'en-IN',
};

/** The built app with a backend of its own. */
export async function startApp(): Promise<RunningApp> {
  const backend = await startBackend(services);
  const web = await serveBuild(backend.url);
  const browser = await chromium.launch({
    executablePath: process.env.CHROME_PATH,
    args: [
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
      '--no-first-run',
    ],
  });
  return {
    url: web.url,
    backend,
    browser,
    async open(options) {
      const context = await browser.newContext({ ...phone, ...options });
      const page = await context.newPage();
      page.setDefaultTimeout(15_000);
      await page.goto(web.url);
      return page;
    },
    async close() {
      await browser.close();
      web.close();
      await backend.close();
    },
  };
}
