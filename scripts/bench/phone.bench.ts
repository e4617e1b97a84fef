// Starts the app on a simulated phone, against a small app written by hand with the same libraries.
import { fork } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { greeting, logIn } from '../../e2e/phone/logIn';
import { newMemory, startPhone } from '../../e2e/phone/phone';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { buildForPhone } from './build';
import type { Start, StartCost } from './phoneStart';
import { compare, type Maker, print } from './stopwatch';

const start = (options: Start): Promise<StartCost> =>
  new Promise((resolve, reject) => {
    const phone = fork(join(__dirname, 'phoneStart.ts'), { serialization: 'advanced' });
    phone.once('message', (cost) => resolve(cost as StartCost));
    phone.once('exit', () => reject(new Error('The phone has shown nothing')));
    phone.send(options);
  });

async function run() {
  const folder = mkdtempSync(join(tmpdir(), 'phone-bench-'));
  const backend = await startBackend(services);
  try {
    const [app, handwritten] = [join(folder, 'app.js'), join(folder, 'handwritten.js')];
    buildForPhone('index.ts', app);
    buildForPhone('scripts/bench/handwrittenApp.tsx', handwritten);

    const shared = { backendUrl: backend.url, memory: newMemory() };
    const phone = startPhone({ ...shared, platform: 'android', hasFirebase: false, bundleFile: app });
    await logIn(phone, backend.url);
    // What the app stores after its first moments makes the next start what it is every day.
    await new Promise((resolve) => setTimeout(resolve, 3000));
    phone.switchOff();

    const costs: Partial<Record<Maker, StartCost>> = {};
    const measure = (maker: Maker, options: Pick<Start, 'bundleFile' | 'words'>) => async () => {
      costs[maker] = await start({ ...shared, ...options });
      return costs[maker];
    };
    const times = await compare({
      app: measure('app', { bundleFile: app, words: greeting }),
      handwritten: measure('handwritten', { bundleFile: handwritten, words: 'Shirts' }),
    });
    print('start signed in on a simulated phone', times);
    console.log(
      `until then it draws ${costs.app?.draws} components, ${costs.app?.repeats} of them again; ` +
        `by hand ${costs.handwritten?.draws}`,
    );
  } finally {
    await backend.close();
    rmSync(folder, { recursive: true, force: true });
  }
}

run();
