import type { Page } from 'playwright-core';
import type { RunningApp } from './app';

/** What a shopper does on the screen in front. Pages below it stay in the document, without being visible. */
const inFront = 'visible=true';

/** The closed menu waits beside the screen, and some of its words stand on pages too. */
const outsideMenu = ':not([data-testid="page-DrawerMenu"] *)';

export const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).and(page.locator(outsideMenu)).locator(inFront).last();
export const tap = (page: Page, words: string) => text(page, words).click();

export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator(inFront).first();
export const press = (page: Page, name: string | RegExp) => button(page, name).click();

export const field = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).locator(inFront).last();

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name }).click();
export const tapInMenu = (page: Page, words: string) =>
  page.getByTestId('page-DrawerMenu').getByText(words, { exact: true }).click();
export const back = (page: Page) => page.getByLabel('Back').locator(inFront).last().click();

/** Puts a tie into an empty bag. */
export async function fillBag(page: Page): Promise<void> {
  await openTab(page, 'Bag');
  await text(page, 'Nothing in it yet').waitFor();
  await tap(page, 'Silk Knit Tie');
  await text(page, '1 in it').waitFor();
}

/** Opens the app as Ada, on the home page. */
export async function signIn(app: RunningApp): Promise<Page> {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await text(page, 'Made to be worn for years, not seasons').waitFor();
  return page;
}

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
  for (let step = 1; step <= steps; step += 1) await send('mouseMoved', step);
  await send('mouseReleased', steps);
  await input.detach();
}
