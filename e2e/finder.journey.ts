import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startApp } from './app';
import { button, field, openTab, press, signIn, tap } from './shopper';

const app = await startApp();
after(() => app.close());

/** What the shop was last asked for when it had to list products. */
function lastList() {
  const isList = ({ url, body }: { url: string; body: string }) =>
    url.includes('/shopify/api') && body.includes('priceRange');
  return JSON.parse(app.backend.requests.findLast(isList)?.body ?? '{}').variables;
}

test('a shopper filters and sorts a collection, page after page', async () => {
  const page = await signIn(app);
  await openTab(page, 'Search');
  await tap(page, 'Ready to ship');
  await press(page, 'Weekend');
  await press(page, 'Filter');
  await press(page, '1300 – 2700');
  await press(page, 'In stock (5)');
  await press(page, 'Show the products');
  await button(page, /^Sage Gingham Weekend Shirt/).waitFor();
  assert.deepEqual(lastList().filters, [
    { tag: 'Weekend' },
    { price: { min: 1300, max: 2700 } },
    { available: true },
  ]);

  await press(page, 'Filter');
  await press(page, 'Clear all');
  await press(page, 'In stock (33)');
  await press(page, 'Show the products');
  await press(page, 'Sort');
  await page.getByRole('radio', { name: 'Price low to high' }).click();
  await button(page, /^Ribbed Cotton Socks/).waitFor();
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 4000);
  await button(page, /^Sky Blue Everyday Oxford Shirt/).waitFor();
  const { after: place, filters, sortKey } = lastList();
  assert.ok(place);
  assert.deepEqual([filters, sortKey], [[{ available: true }], 'PRICE']);
});

test('a shopper searches the shop, and finds an earlier search again', async () => {
  const page = await signIn(app);
  await openTab(page, 'Search');
  await field(page, 'Search the shop').fill('linen');
  await press(page, 'linen shirt');
  await button(page, /^White Irish Linen Shirt/).waitFor();
  await press(page, 'Clear the search');
  await button(page, /^White Irish Linen Shirt/).waitFor({ state: 'detached' });
  await field(page, 'Search the shop').focus();
  await press(page, 'linen shirt');
  await button(page, /^White Irish Linen Shirt/).waitFor();
});
