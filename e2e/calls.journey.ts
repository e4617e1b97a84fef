import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { choose, press, see, tap } from './screen';
import { openCollection, seeHome, seeProduct } from './shopper';

const app = await startApp('halvorn');

const services = /^\/(plovista\/v\d|shopify\/api|filters|halvorn)\//;

/**
 * The questions that were put more than once since then. What belongs to the shopper alone doesn't count: it may be asked
 * for again after each change of it.
 */
function repeated(since: number): string[] {
  const asked = app.backend.requests
    .slice(since)
    .filter(({ url, body }) => services.test(url) && !/AccessToken|Cart/.test(body))
    // The filter service is told the time.
    .map(({ url, body }) => `${url.replace(/&t=\d+/, '')} ${body}`);
  return asked.filter((question, index) => asked.indexOf(question) < index);
}

test('no screen asks for the same thing twice', async () => {
  const title = 'White Oxford Button-Down Shirt';
  const page = await app.open();
  // The parts of a screen share answers for a moment, which a busy machine must not let pass.
  await page.clock.setFixedTime(Date.now());
  const screens = {
    async home() {
      await tap(page, 'Sign in as Ada');
      await seeHome(page);
    },
    async collection() {
      await openCollection(page, 'all-shirts');
      await see(page, title);
    },
    async product() {
      await press(page, new RegExp(`^${title}, 1 /`));
      await seeProduct(page, title);
    },
    async bag() {
      await choose(page, '44');
      await press(page, 'ADD TO BAG');
      await press(page, 'VIEW BAG');
      await see(page, title);
    },
  };
  for (const [name, open] of Object.entries(screens)) {
    const since = app.backend.requests.length;
    await open();
    await page.waitForTimeout(1000);
    assert.deepEqual(repeated(since), [], name);
  }
});
