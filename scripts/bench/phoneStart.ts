// Starts a build on a simulated phone, in a process of its own, and tells what it took until the words were seen.
import { type PhoneOptions, startPhone } from '../../e2e/phone/phone';
import type { Time } from './stopwatch';

export interface Start extends Required<Pick<PhoneOptions, 'backendUrl' | 'bundleFile' | 'memory'>> {
  /** They stand on the first screen. */
  words: string;
}

export interface StartCost extends Time {
  /** How often a component was drawn, and how many of these draws were repeats. */
  draws: number;
  repeats: number;
}

/** What React keeps of a component or a view that it has drawn. */
interface Drawn {
  tag: number;
  flags: number;
  child: Drawn | null;
  sibling: Drawn | null;
  /** The same one as it was drawn before. */
  alternate: Drawn | null;
}

/** React's numbers for components that are functions: plain ones, those that take a ref, and memoised ones. */
const functions = [0, 11, 15];
const ranLast = ({ tag, flags }: Drawn) => functions.includes(tag) && (flags & 1) === 1;

process.once('message', async ({ words, ...options }: Start) => {
  // A phone can send requests before any app starts. Node.js learns it with the first one.
  await fetch(options.backendUrl);
  const cost: StartCost = { draws: 0, repeats: 0, clock: 0, processor: 0 };
  let began = { clock: 0, processor: process.cpuUsage() };

  function count(drawn: Drawn): void {
    const before = drawn.alternate;
    if (ranLast(drawn)) {
      cost.draws += 1;
      if (before) cost.repeats += 1;
    }
    // Otherwise nothing within it was drawn.
    if (before?.child === drawn.child) return;
    for (let inner = drawn.child; inner; inner = inner.sibling) count(inner);
  }

  const phone = startPhone({
    ...options,
    platform: 'android',
    hasFirebase: false,
    onReady() {
      began = { clock: performance.now(), processor: process.cpuUsage() };
    },
    onDrawn(root) {
      count((root as { current: Drawn }).current);
      if (!phone.isShown(words)) return;
      cost.clock = performance.now() - began.clock;
      const { user, system } = process.cpuUsage(began.processor);
      cost.processor = (user + system) / 1000;
      process.send?.(cost, () => process.exit());
    },
  });
});
