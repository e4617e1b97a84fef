import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './app';
import { choose, openTab, press, see, seeNoMore, tick } from './screen';
import { drawPriceDown, lastList, listsAsked, openCollection, scrollDownTo, signIn } from './shopper';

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
  const [{ after: start, ...first }, { after: place, ...second }] = listsAsked(app).slice(-2);
  const sizes = ['M', '34'].map((value) => ({ variantOption: { name: 'Size', value } }));
  assert.deepEqual(first.filters, sizes);
  assert.deepEqual([first.sortKey, first.reverse, start], ['PRICE', false, undefined]);
  assert.ok(place);
  assert.deepEqual(second, first);
});

test('a range of prices waits for APPLY, and the bar remembers it', async () => {
  const page = await openStock();
  const dot = page.getByTestId('filter-dot');
  await press(page, 'FILTER');
  await openTab(page, 'Price');
  await drawPriceDown(page);
  await press(page, 'CLOSE');
  await dot.waitFor();
  await see(page, 'Tobacco Needlecord Overshirt');
  assert.equal(lastList(app).filters, undefined);

  await press(page, 'FILTER');
  await press(page, 'APPLY');
  await seeNoMore(page, 'Tobacco Needlecord Overshirt');
  await see(page, 'ADD TO BAG');
  const [{ price }] = lastList(app).filters;
  assert.ok(price.max < 2200);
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
