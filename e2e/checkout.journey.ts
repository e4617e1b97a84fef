import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import type { Page } from 'playwright-core';
import { shop } from '../local-backend/shopify/service';
import { startApp } from './app';
import { back, field, fillBag, openTab, press, signIn, tap, text } from './shopper';

const app = await startApp();
after(() => app.close());

const checkout = (page: Page) => page.frameLocator('iframe');

async function pay(page: Page, way: string | RegExp = /^Check out/): Promise<void> {
  await press(page, way);
  await checkout(page).getByText('Complete order').click();
  await checkout(page).getByText('Thank you, Ada').waitFor();
}

test('a bag is paid on the checkout page, and the next one begins empty and stays', async () => {
  const page = await signIn(app);
  await fillBag(page);
  const ordersBefore = shop.orders.length;
  await pay(page);
  assert.equal(shop.orders.length, ordersBefore + 1);

  await back(page);
  await fillBag(page);
  await page.reload();
  await openTab(page, 'Bag');
  await text(page, '1 in it').waitFor();

  await pay(page);
  await checkout(page).getByText('Continue shopping').click();
  await openTab(page, 'Bag');
  await text(page, 'Nothing in it yet').waitFor();
});

test('a tie that is bought at once leaves the bag alone', async () => {
  const page = await signIn(app);
  await fillBag(page);
  await press(page, 'Silk Knit Tie');
  await pay(page, 'Buy Now');
  await back(page);
  await openTab(page, 'Bag');
  await text(page, '1 in it').waitFor();
});

/** As in the app of a shop that lets guests look around. */
async function openAsGuest(): Promise<Page> {
  const page = await app.open();
  await page.route('**/*.js', async (route) => {
    const response = await route.fetch();
    const script = await response.text();
    const body = script.replace(/(app_force_login|enable_onboarding_screen):!0/g, '$1:!1');
    await route.fulfill({ response, body });
  });
  await page.reload();
  return page;
}

test('a guest is asked to log in, comes back to the bag, and pays', async () => {
  const page = await openAsGuest();
  await fillBag(page);
  await press(page, /^Check out/);
  await tap(page, 'Log in');
  await field(page, 'E-mail').fill('ada@halvorn.example');
  await field(page, 'Password').fill('kettle-at-six');
  await press(page, 'Log in');
  await text(page, '1 in it').waitFor();
  await pay(page);
  await back(page);
  await openTab(page, 'Bag');
  await text(page, 'Nothing in it yet').waitFor();
});
