/*
 * Serves a built web app from a folder on a local port, putting the real backend address into its
 * scripts as they are sent. The files on disk stay as they are, so one build can serve several
 * backends.
 */
import { existsSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';

/** Stands in a build for the browser where the address of the backend belongs. */
export const backendPlaceholder = 'http://backend.invalid';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

export interface ServedBuild {
  url: string;
  close(): void;
}

/** Serves the browser's build in a folder. It talks to the given backend. */
export function serveBuild(build: string, backendUrl: string): Promise<ServedBuild> {
  const server = createServer((request, response) => {
    const path = join(build, new URL(request.url ?? '/', 'http://localhost').pathname);
    // A path without an extension, such as /cart, or one whose file doesn't exist gets index.html.
    const file = extname(path) && existsSync(path) ? path : join(build, 'index.html');
    const isScript = extname(file) === '.js';
    response.writeHead(200, { 'Content-Type': types[extname(file)] ?? 'application/octet-stream' });
    // Only scripts are read as text; decoding pictures or fonts as UTF-8 would spoil them.
    response.end(
      isScript ? readFileSync(file, 'utf8').replaceAll(backendPlaceholder, backendUrl) : readFileSync(file),
    );
  });
  return new Promise((resolve) => {
    // Port 0 lets the system pick a free one, which is known only once the server listens.
    server.listen(0, () => {
      const { port } = server.address() as AddressInfo;
      resolve({ url: `http://localhost:${port}`, close: () => server.close() });
    });
  });
}
