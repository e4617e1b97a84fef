import assert from 'node:assert/strict';
import type { Locator, Page } from 'playwright-core';
import { patience } from '../scripts/tools.mjs';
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

/**
 * Taps as a finger that stays where it is: it finds only what stays there, too. It waits while the control takes no taps,
 * as one does that still waits for the shop.
 */
export async function restOn(target: Locator): Promise<() => Promise<void>> {
  await target.scrollIntoViewIfNeeded();
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const ready = target.and(target.page().locator(':not([aria-disabled=true])'));
  return async () => {
    await ready.waitFor();
    await target.page().mouse.click(x + width / 2, y + height / 2);
  };
}

export const openTab = (page: Page, name: string) => act(page.getByRole('tab', { name }));
export const back = (page: Page) => act(page.getByLabel('Back').locator(inFront).last());

export async function fill(page: Page, values: Record<string, string>): Promise<void> {
  for (const [label, value] of Object.entries(values)) await field(page, label).fill(value);
}

export const see = (page: Page, words: string) => text(page, words).waitFor();
export const seeNoMore = (page: Page, words: string) => text(page, words).waitFor({ state: 'detached' });

/** Does something again and again until that is to be seen. */
export async function repeatUntil(target: Locator, act: () => Promise<void>): Promise<void> {
  const end = Date.now() + patience;
  while (!(await target.isVisible())) {
    assert.ok(Date.now() < end, `${target} never came`);
    await act();
    await target.page().waitForTimeout(250);
  }
}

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

/**
 * Moves a finger sideways at an even speed. The page makes the events, all at once and with times of their own: a busy
 * machine would blur real ones, and a fling that takes long is none.
 */
async function fling(page: Page, from: number, to: number): Promise<void> {
  const types = ['pointerdown', ...Array<string>(6).fill('pointermove'), 'pointerup'];
  const steps = types.map((type, step) => ({
    type,
    clientX: from + ((to - from) * step) / types.length,
    buttons: type === 'pointerup' ? 0 : 1,
  }));
  await page.evaluate((steps) => {
    const start = performance.now();
    for (const [index, { type, ...pointer }] of steps.entries()) {
      const clientY = 600;
      const finger = { bubbles: true, pointerId: 1, pointerType: 'mouse' };
      const event = new PointerEvent(type, { ...finger, ...pointer, clientY });
      Object.defineProperty(event, 'timeStamp', { value: start + index * 16 });
      document.elementFromPoint(pointer.clientX, clientY)?.dispatchEvent(event);
    }
  }, steps);
}

/** Flings an item away. A fling does nothing until the list with its neighbours has come; it then acts at once. */
export async function flingAway(item: Locator, from: number, to: number): Promise<void> {
  const end = Date.now() + patience;
  do {
    assert.ok(Date.now() < end, `${item} stays`);
    await fling(item.page(), from, to);
  } while (await item.isVisible());
}
