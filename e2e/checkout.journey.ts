import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { shop } from '../local-backend/shopify/service';
import { startApp } from './app';
import { back, startAgain } from './screen';
import {
  buyNow,
  checkOut,
  continueShopping,
  logIn,
  logInByEmail,
  openAccount,
  openBag,
  openProduct,
  pay,
  putIntoBag,
  seeAccountOf,
  seeInBag,
  signIn,
} from './shopper';

const app = await startApp();

test('a bag is paid on the checkout page, and the next one begins empty and stays', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Silk Knit Tie');
  const ordersBefore = shop.orders.length;
  await checkOut(page);
  await pay(page);
  assert.equal(shop.orders.length, ordersBefore + 1);

  await back(page);
  await openBag(page);
  await seeInBag(page, 0);
  await putIntoBag(page, 'Silk Knit Tie');
  await startAgain(page);
  await openBag(page);
  await seeInBag(page, 1);

  await checkOut(page);
  await pay(page);
  await continueShopping(page);
  await openBag(page);
  await seeInBag(page, 0);
});

test('what is only sold at once leaves the bag alone', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Silk Knit Tie');
  await openProduct(page, 'Home Visit');
  await buyNow(page);
  await pay(page);
  await back(page);
  await openBag(page);
  await seeInBag(page, 1);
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
  await startAgain(page);
  return page;
}

test('a guest is asked to log in, comes back to the bag, and pays', async () => {
  const page = await openAsGuest();
  await putIntoBag(page, 'Silk Knit Tie');
  await checkOut(page);
  await logIn(page, 'ada@halvorn.example', 'kettle-at-six');
  await seeInBag(page, 1);
  await checkOut(page);
  await pay(page);
  await back(page);
  await openBag(page);
  await seeInBag(page, 0);
});

test('a customer logs in with the code from an e-mail, and finds the bag that he filled as a guest', async () => {
  const page = await openAsGuest();
  await putIntoBag(page, 'Silk Knit Tie');
  await checkOut(page);
  await logInByEmail(app, page, 'arjun@halvorn.example');
  await seeInBag(page, 1);
  await openAccount(page);
  await seeAccountOf(page, 'Arjun Mehta');
});
