import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './app';
import { back, openPage, press, see, tap, text } from './screen';
import { openAccount, seeProduct, signIn } from './shopper';

const app = await startApp('halvorn');

/** Goes on by words that may stand further down, and gives back a check that they stand where they stood. */
async function goOnBy(page: Page, words: string): Promise<() => Promise<void>> {
  const place = async () => (await text(page, words).boundingBox())?.y ?? Number.NaN;
  await text(page, words).scrollIntoViewIfNeeded();
  const before = await place();
  await tap(page, words);
  return async () => {
    await see(page, words);
    const after = await place();
    // Its entrance may have been under way.
    assert.ok(Math.abs(after - before) <= 21, `"${words}" stood at ${before}, and stands at ${after}`);
  };
}

test('the story of the shop leads to a mill, its cloth and the bag, and back to where each page stood', async () => {
  const shirt = 'White Irish Linen Shirt';
  const page = await signIn(app);
  await openAccount(page);
  await tap(page, 'About Us');
  const seeStory = await goOnBy(page, 'DISCOVER OUR FABRICS');
  const seeFabrics = await goOnBy(page, 'Our Mills');
  await see(page, 'Suryatara Looms');
  const seeMill = await goOnBy(page, 'Explore fabrics');
  await tap(page, shirt);
  await seeProduct(page, shirt);
  await press(page, 'ADD TO BAG');
  await press(page, 'VIEW BAG');
  await page.getByText(/QTY: 1$/).waitFor();

  await back(page);
  await seeProduct(page, shirt);
  await back(page);
  await see(page, 'Flax from Ireland, sewn for the Indian summer.');
  for (const seeAgain of [seeMill, seeFabrics, seeStory]) {
    await back(page);
    await seeAgain();
  }
});

test('a film that can be heard falls silent behind another page, and plays on when the shopper is back', async () => {
  const page = await signIn(app);
  await openPage(page, 'Vesko');
  await press(page, 'Unmute');
  const heard = (count: number) =>
    page.waitForFunction((wanted) => {
      const films = [...document.querySelectorAll('video')];
      return films.filter(({ paused, muted }) => !paused && !muted).length === wanted;
    }, count);
  await heard(1);
  await press(page, 'STORES');
  await see(page, 'Browse By Cities');
  await heard(0);
  await back(page);
  await heard(1);
});
