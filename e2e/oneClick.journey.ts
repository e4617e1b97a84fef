import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { shop } from '../local-backend/shopify/service';
import { startApp } from './app';
import { press, see } from './screen';
import { openBag, openProduct, pay, signIn } from './shopper';

const app = await startApp('halvorn');

/** The page of the service that shops are paid through, or of a bank that has opened over it. */
const pressThere = (page: Page, name: string) =>
  page.frameLocator('iframe >> nth=-1').getByText(name, { exact: true }).click();

async function checkOutAPolo(page: Page): Promise<void> {
  await openProduct(page, 'Navy Piqué Polo');
  await page.getByRole('radio', { name: 'XL', exact: true }).locator('visible=true').last().click();
  await press(page, 'ADD TO BAG');
  await press(page, 'VIEW BAG');
  await press(page, /PROCEED TO CHECKOUT$/);
}

test('a bag is paid with one click, and empty afterwards', async () => {
  const page = await signIn(app);
  const ordersBefore = shop.orders.length;
  await checkOutAPolo(page);
  await pressThere(page, 'Place order');
  await see(page, 'Thank You!');
  assert.equal(shop.orders.length, ordersBefore + 1);
  await openBag(page);
  await see(page, 'No items');
});

test('what has come into the bag since the checkout opened is sold only once it was shown', async () => {
  const page = await signIn(app);
  await checkOutAPolo(page);
  const checkout = page.frameLocator('iframe >> nth=-1');
  await checkout.getByText('Navy Piqué Polo').waitFor();
  // Another phone of the customer takes a second one.
  const line = [...shop.carts.values()].flatMap(({ lines }) => lines).at(-1);
  if (line) line.quantity += 1;
  const ordersBefore = shop.orders.length;
  await pressThere(page, 'Place order');
  await checkout.getByText('Your bag has changed').waitFor();
  await checkout.getByText('2 ×').waitFor();
  assert.equal(shop.orders.length, ordersBefore);
  await pressThere(page, 'Place order');
  await see(page, 'Thank You!');
});

test('a bank’s page leads back to the checkout by itself, and that one on to the shop’s own', async () => {
  const page = await signIn(app);
  await checkOutAPolo(page);
  await pressThere(page, 'Confirm my card with the bank');
  await pressThere(page, 'Yes, it is me');
  await pressThere(page, 'Pay on Halvorn’s own page');
  await pay(page);
});
