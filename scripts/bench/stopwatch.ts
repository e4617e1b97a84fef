import type { Browser, Page } from 'playwright-core';

/** In milliseconds: by the clock, and what the page's own thread had of the processor, however busy the machine is. */
export interface Time {
  clock: number;
  processor: number;
}

interface TraceEvent {
  name: string;
  pid: number;
  ts: number;
  tts: number;
}

/** Runs in the page, and marks when something that the selector fits has been drawn, with nothing above it. */
const watch = (selector: string) => {
  performance.mark('bench began');
  new MutationObserver((_, watcher) => {
    if (!document.querySelector(selector) || document.getElementById('splash')) return;
    watcher.disconnect();
    requestAnimationFrame(() => setTimeout(() => performance.mark('bench seen')));
  }).observe(document, { childList: true, subtree: true });
};

const isSeen = () => performance.getEntriesByName('bench seen').length > 0;

/** The time between an act and what it shows. An act that opens a page is watched from the page's first moment. */
export async function timeUntilSeen(
  browser: Browser,
  page: Page,
  selector: string,
  act: { open: string } | { tap: string },
): Promise<Time> {
  if ('open' in act) await page.addInitScript(watch, selector);
  await browser.startTracing(page, { categories: ['blink.user_timing'] });
  if ('open' in act) await page.goto(act.open);
  else {
    await page.evaluate(watch, selector);
    await page.locator(act.tap).locator('visible=true').first().click();
  }
  await page.waitForFunction(isSeen);
  const { traceEvents }: { traceEvents: TraceEvent[] } = JSON.parse(String(await browser.stopTracing()));
  const [began, seen] = ['bench began', 'bench seen'].map((mark) =>
    traceEvents.findLast(({ name }) => name === mark),
  );
  if (!began || !seen) throw new Error(`The trace tells nothing of ${selector}`);
  return { clock: (seen.ts - began.ts) / 1000, processor: (seen.tts - began.tts) / 1000 };
}

export const median = (values: number[]): number => values.sort((a, b) => a - b)[values.length >> 1] ?? 0;

export const medianTime = (times: Time[]): Time => ({
  clock: median(times.map(({ clock }) => clock)),
  processor: median(times.map(({ processor }) => processor)),
});
