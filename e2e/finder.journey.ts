import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { type RunningApp, startApp } from './app';

let app: RunningApp;
before(async () => {
  app = await startApp();
});
after(() => app.close());

/** What the shop was last asked for when it had to list products. */
function lastList() {
  const isList = ({ url, body }: { url: string; body: string }) =>
    url.includes('/shopify/api') && body.includes('priceRange');
  return JSON.parse(app.backend.requests.findLast(isList)?.body ?? '{}').variables;
}

test('a shopper filters, sorts and searches the shop', async () => {
  const page = await app.open();
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name, exact: true }).locator('visible=true').first();
  await page.getByText('Sign in as Ada').click();
  await page.getByText('A shop to search and filter').click();

  await button('Weekend').click();
  await button('Filter').click();
  await button('1300 – 2700').click();
  await button('In stock (5)').click();
  await button('Show the products').click();
  await button('Sage Gingham Weekend Shirt').waitFor();
  assert.deepEqual(lastList().filters, [
    { tag: 'Weekend' },
    { price: { min: 1300, max: 2700 } },
    { available: true },
  ]);

  await button('Filter').click();
  await button('Clear all').click();
  await button('In stock (33)').click();
  await button('Show the products').click();
  await button('Sort').click();
  await page.getByRole('radio', { name: 'Price low to high' }).click();
  await button('Ribbed Cotton Socks').waitFor();
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 4000);
  await button('Sky Blue Everyday Oxford Shirt').waitFor();
  const { after: place, filters, sortKey } = lastList();
  assert.ok(place);
  assert.deepEqual([filters, sortKey], [[{ available: true }], 'PRICE']);

  const box = page.getByRole('textbox', { name: 'Search the shop' });
  await box.fill('linen');
  await button('linen shirt').click();
  await button('White Irish Linen Shirt').waitFor();
  await button('Clear the search').click();
  await button('Ribbed Cotton Socks').waitFor();
  await box.focus();
  await button('linen shirt').click();
  await button('White Irish Linen Shirt').waitFor();
});
