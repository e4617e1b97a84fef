import type { Locator, Page } from 'playwright-core';
import { checkAccess } from './accessibility';

/** Pages below the one in front stay in the document, without being visible. */
const inFront = 'visible=true';

/** The closed menu waits beside the screen, and some of its words stand on pages too. */
const outsideMenu = ':not([data-testid="page-DrawerMenu"] *)';

export const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).and(page.locator(outsideMenu)).locator(inFront).last();
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).and(page.locator(outsideMenu)).locator(inFront).last();
export const field = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).locator(inFront).last();

/** Whoever taps something has its screen before them, complete: the moment to see whether everyone can use it. */
async function act(target: Locator): Promise<void> {
  await target.waitFor();
  await checkAccess(target.page());
  await target.click();
}

export const tap = (page: Page, words: string) => act(text(page, words));
export const press = (page: Page, name: string | RegExp) => act(button(page, name));
export const choose = (page: Page, name: string) => act(page.getByRole('radio', { name }));
export const tick = (page: Page, name: string | RegExp) => act(page.getByRole('checkbox', { name }));
export const openTab = (page: Page, name: string) => act(page.getByRole('tab', { name }));
export const back = (page: Page) => act(page.getByLabel('Back').locator(inFront).last());

export async function fill(page: Page, values: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(values)) await field(page, label).fill(value);
}

export const see = (page: Page, words: string) => text(page, words).waitFor();
export const seeNoMore = (page: Page, words: string) => text(page, words).waitFor({ state: 'detached' });

/** Forgets the link that was followed last, which would open once more. */
const forgetLink = (page: Page) => page.evaluate(() => history.replaceState(null, '', location.pathname));

/** Follows a link to the shop, as from a message. The app takes it in as soon as its home page is there. */
export async function follow(page: Page, path: string): Promise<void> {
  await forgetLink(page);
  await page.evaluate((hash) => {
    location.hash = hash;
  }, path);
}

export async function startAgain(page: Page): Promise<void> {
  await forgetLink(page);
  await page.reload();
}

export const openPage = (page: Page, id: string) => follow(page, `/demo/${id}`);

/** Moves a finger sideways at an even speed, by clock times of its own: a busy machine would blur the real ones. */
export async function fling(page: Page, from: number, to: number): Promise<void> {
  const input = await page.context().newCDPSession(page);
  const start = Date.now() / 1000;
  const steps = 6;
  const send = (type: 'mousePressed' | 'mouseMoved' | 'mouseReleased', step: number) =>
    input.send('Input.dispatchMouseEvent', {
      type,
      x: from + ((to - from) * step) / steps,
      y: 600,
      button: 'left',
      buttons: 1,
      timestamp: start + step * 0.016,
    });
  await send('mousePressed', 0);
  for (let step = 1; step <= steps; step += 1) {
    await send('mouseMoved', step);
    // A busy browser takes all the moves of one frame for a single one.
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
  await send('mouseReleased', steps);
  await input.detach();
}
