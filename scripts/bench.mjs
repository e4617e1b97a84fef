// Runs the benchmarks one after another, so that none disturbs another's measures.
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { installMissing, root, start } from './tools.mjs';

await installMissing();
const benches = readdirSync(join(root, 'scripts/bench')).filter((name) => /\.bench\.tsx?$/.test(name));
for (const name of benches) {
  const child = start('tsx', [`scripts/bench/${name}`], { env: { NODE_ENV: 'production' } });
  const code = await new Promise((resolve) => child.on('close', resolve));
  if (code !== 0) process.exitCode = 1;
}
