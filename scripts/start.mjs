// Starts the local backend and the app, and opens the app in a browser.
import { installMissing, start } from './tools.mjs';

const port = process.env.PORT ?? '4100';

await installMissing();
const backend = start('tsx', ['local-backend/index.ts'], { env: { PORT: port } });
const app = start('expo', ['start', '--web', ...process.argv.slice(2)], {
  env: { EXPO_PUBLIC_BACKEND_URL: process.env.EXPO_PUBLIC_BACKEND_URL ?? `http://localhost:${port}` },
});

const stop = () => {
  backend.kill();
  app.kill();
};
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, stop);
for (const child of [backend, app])
  child.on('close', (code) => {
    if (code === 1) process.exitCode = 1;
    stop();
  });
