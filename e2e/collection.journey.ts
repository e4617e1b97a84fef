import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './app';
import { choose, openTab, press, see, seeNoMore, tick } from './screen';
import { listsAsked, openCollection, scrollDownTo, seeProduct, signIn } from './shopper';

const app = await startApp('halvorn');

/** Opens what is in stock, which is more than a page of products. */
async function openStock(): Promise<Page> {
  const page = await signIn(app);
  await openCollection(page, 'in-stock');
  await see(page, 'White Everyday Oxford Shirt');
  return page;
}

test('a collection is arranged, filtered and sorted, and its second page goes on in the same way', async () => {
  const page = await openStock();
  await choose(page, 'Four per row');
  await choose(page, 'Two per row');
  await press(page, 'FILTER');
  await openTab(page, 'Size');
  await tick(page, /^M\b/);
  await tick(page, /^34\b/);
  await press(page, 'CLOSE');
  await press(page, 'SORT');
  await choose(page, 'Price: Low to High');

  // The first until now is far down the list.
  await seeNoMore(page, 'Ecru Camp-Collar Linen Shirt');
  await scrollDownTo(page, 'Forest Green Needlecord Overshirt');
  const lists = listsAsked(app);
  const pages = lists.slice(lists.findLastIndex((list) => list.get('page') === '1')).slice(0, 2);
  const asked = pages.map((list) => [
    list.get('page'),
    list.get('sort'),
    ...list.getAll('pf_v_option_size[][]'),
  ]);
  assert.deepEqual(asked, [
    ['1', 'price-ascending', '34', 'M'],
    ['2', 'price-ascending', '34', 'M'],
  ]);
});

test('a ticked price counts at once, and the bar remembers it; clearing it waits for APPLY', async () => {
  const page = await openStock();
  const dot = page.getByTestId('filter-dot');
  await press(page, 'FILTER');
  await openTab(page, 'Price');
  await tick(page, /^₹1000 - ₹1999/);
  await press(page, 'CLOSE');
  await dot.waitFor();
  await seeNoMore(page, 'Tobacco Needlecord Overshirt');
  await see(page, 'Navy Piqué Polo');

  await press(page, 'FILTER');
  await press(page, 'CLEAR ALL');
  await press(page, 'APPLY');
  await see(page, 'Tobacco Needlecord Overshirt');
});

test('in a sale, one tap leaves what is made to order, and another what is ready', async () => {
  const page = await signIn(app);
  await openCollection(page, 'sale');
  await see(page, 'NO RETURNS');
  await press(page, 'CUSTOM');
  await see(page, 'Charcoal Windowpane Sport Jacket');
  await seeNoMore(page, 'Sage Gingham Weekend Shirt');
  await press(page, 'READY TO WEAR');
  await see(page, 'Sage Gingham Weekend Shirt');
  await seeNoMore(page, 'Charcoal Windowpane Sport Jacket');
});

test('a shirt opened from its list can be designed', async () => {
  const title = 'White Oxford Button-Down Shirt';
  const page = await signIn(app);
  await openCollection(page, 'all-shirts');
  await press(page, new RegExp(`^${title}, 1 /`));
  await seeProduct(page, title);
  await press(page, 'EDIT DESIGN');
  await page.frameLocator('iframe').last().getByText('ADD TO BAG').waitFor();
});
