import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { startApp } from './app';
import { back, button, follow, startAgain, text } from './screen';
import { openProduct, signIn } from './shopper';

const app = await startApp('halvorn');

/** Milliseconds by which each answer is late. What a machine takes for its own part, busy as it may be, is far less. */
const lateness = 6000;
/** Not pictures and reports: a browser puts only a few calls at a time, and others would wait behind them. */
const services = ['/shopify/api', '/plovista/v', '/filters/', '/halvorn/'];

/** Counts the answers, one after the other, that a shopper waits for until each of these is there. */
async function answersUntil<Name extends string>(
  act: () => Promise<void>,
  targets: Record<Name, Locator>,
): Promise<Record<Name, number>> {
  const { faults } = app.backend;
  faults.push(...services.map((match) => ({ match, delay: lateness })));
  await act();
  const began = Date.now();
  const waits = Object.entries<Locator>(targets).map(async ([name, target]) => {
    await target.waitFor();
    return [name, Math.floor((Date.now() - began) / lateness)];
  });
  const counts = Object.fromEntries(await Promise.all(waits));
  faults.length = 0;
  return counts;
}

const seeHome = (page: Page) => text(page, 'Made to be worn for years, not seasons').waitFor();

/** What an open page still asks for by itself is no part of what a tap on it waits for. */
async function settle(page: Page): Promise<void> {
  const { requests } = app.backend;
  let asked: number;
  do {
    asked = requests.length;
    await page.waitForTimeout(1500);
  } while (requests.length > asked || requests.some(({ status }) => status === 0));
}

test('on a slow line a shopper waits for one answer at most, and for two after a link', async () => {
  const page = await signIn(app);
  await seeHome(page);
  await settle(page);
  const tile = text(page, 'Linen');
  const byTile = await answersUntil(() => tile.click(), {
    'a collection opened by a tile': button(page, /^White Irish Linen Shirt, 1 /),
  });
  await back(page);
  const byLink = await answersUntil(() => follow(page, '/collections/all-shirts'), {
    'a collection opened by a link': button(page, /^White Oxford Button-Down Shirt, 1 /),
  });

  await openProduct(page, 'White Oxford Button-Down Shirt');
  const size = (checked?: boolean) =>
    page.getByRole('radio', { name: '44', exact: true, checked }).locator('visible=true').last();
  const add = page
    .getByRole('button', { name: 'ADD TO BAG', exact: true, disabled: false })
    .locator('visible=true')
    .last();
  await size().waitFor();
  await settle(page);
  const bySize = await answersUntil(() => size().click(), {
    'a tapped size that shows as chosen': size(true),
    'a tapped size that can be bought': add,
  });

  await settle(page);
  const first = await answersUntil(() => add.click(), {
    'the first garment in the bag': button(page, 'VIEW BAG'),
  });
  await openProduct(page, 'White Irish Linen Shirt');
  await add.waitFor();
  await settle(page);
  const further = await answersUntil(() => add.click(), { 'a further one': button(page, 'VIEW BAG') });

  await startAgain(page);
  await seeHome(page);
  await settle(page);
  const bag = await answersUntil(() => page.getByRole('tab', { name: 'Bag' }).click(), {
    'the lines of the bag': text(page, 'White Irish Linen Shirt'),
  });

  assert.deepEqual(
    { ...byTile, ...byLink, ...bySize, ...first, ...further, ...bag },
    {
      'a collection opened by a tile': 1,
      'a collection opened by a link': 2,
      'a tapped size that shows as chosen': 0,
      // The sizing service is given some seconds, and no whole answer is waited for.
      'a tapped size that can be bought': 0,
      'the first garment in the bag': 1,
      'a further one': 1,
      'the lines of the bag': 0,
    },
  );
});
