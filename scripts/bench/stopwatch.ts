import type { Browser, Locator, Page } from 'playwright-core';

/** In milliseconds: by the clock, and what the page's main thread had of the processor, however busy the machine is. */
export interface Time {
  clock: number;
  processor: number;
}

interface TraceEvent {
  name: string;
  ts: number;
  tts: number;
}

/**
 * Runs in the page. Marks when it began, anew when a finger goes down, and when something that the selector fits has been
 * drawn, with nothing above it.
 */
const watch = (selector: string) => {
  performance.mark('bench began');
  addEventListener('pointerdown', () => performance.mark('bench began'), { capture: true, once: true });
  new MutationObserver((_, watcher) => {
    if (!document.querySelector(selector) || document.getElementById('splash')) return;
    watcher.disconnect();
    requestAnimationFrame(() => setTimeout(() => performance.mark('bench seen')));
  }).observe(document, { childList: true, subtree: true });
};

/** From the last "bench began" that the page marks while something is done, to the last "bench seen". */
export async function timeBetweenMarks(
  browser: Browser,
  page: Page,
  act: () => Promise<unknown>,
): Promise<Time> {
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  await act();
  await page.waitForFunction(() => performance.getEntriesByName('bench seen').length > 0);
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const [began, seen] = ['bench began', 'bench seen'].map((mark) =>
    traceEvents.findLast(({ name }) => name === mark),
  );
  if (!began || !seen) throw new Error('The trace holds no marks');
  return { clock: (seen.ts - began.ts) / 1000, processor: (seen.tts - began.tts) / 1000 };
}

/** From the page's first moment until it shows what the selector fits. */
export async function timeOfStart(
  browser: Browser,
  page: Page,
  url: string,
  selector: string,
): Promise<Time> {
  await page.addInitScript(watch, selector);
  return timeBetweenMarks(browser, page, () => page.goto(url));
}

/** From a tap until the page shows what the selector fits. */
export async function timeOfTap(
  browser: Browser,
  page: Page,
  target: Locator,
  selector: string,
): Promise<Time> {
  await target.waitFor();
  return timeBetweenMarks(browser, page, async () => {
    await page.evaluate(watch, selector);
    await target.click();
  });
}

export const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

const medianTime = (times: Time[]): Time => ({
  clock: median(times.map(({ clock }) => clock)),
  processor: median(times.map(({ processor }) => processor)),
});

export type Maker = 'app' | 'handwritten';

const rounds = 9;

/** Takes turns, so that whatever slows the machine down meets both. */
export async function compare(measures: Record<Maker, () => Promise<Time>>): Promise<Record<Maker, Time>> {
  const times: Record<Maker, Time[]> = { app: [], handwritten: [] };
  for (let round = 0; round < rounds; round++) {
    for (const maker of ['app', 'handwritten'] as const) times[maker].push(await measures[maker]());
  }
  return { app: medianTime(times.app), handwritten: medianTime(times.handwritten) };
}

const against = (app: number, handwritten: number) =>
  `${app.toFixed(0)} ms, by hand ${handwritten.toFixed(0)} ms: ${(app / handwritten).toFixed(2)}`;

export const print = (what: string, { app, handwritten }: Record<Maker, Time>) =>
  console.log(
    `${what}: ${against(app.clock, handwritten.clock)}; ` +
      `of the processor ${against(app.processor, handwritten.processor)}`,
  );
