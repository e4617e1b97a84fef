import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { button, screen } from '../local-backend/plovista/build';
import { pages } from '../local-backend/plovista/pages';
import { shop } from '../local-backend/shopify/service';
import { type RunningApp, startApp } from './app';

let app: RunningApp;
before(async () => {
  app = await startApp();
});
after(() => app.close());

const text = (page: Page, words: string) =>
  page.getByText(words, { exact: true }).locator('visible=true').last();
const tap = (page: Page, words: string) => text(page, words).click();
const back = (page: Page) => page.getByLabel('Back').locator('visible=true').last().click();
const checkout = (page: Page) => page.frameLocator('iframe');

async function fillBag(page: Page): Promise<void> {
  await tap(page, 'A bag to fill');
  await text(page, 'Nothing in it yet').waitFor();
  await tap(page, 'Silk Knit Tie');
  await text(page, '1 in it').waitFor();
}

async function pay(page: Page, way = 'Check out'): Promise<void> {
  await tap(page, way);
  await checkout(page).getByText('Complete order').click();
  await checkout(page).getByText('Thank you, Ada').waitFor();
}

test('a bag is paid on the checkout page, and the next one begins empty and stays', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await fillBag(page);
  const ordersBefore = shop.orders.length;
  await pay(page);
  assert.equal(shop.orders.length, ordersBefore + 1);

  await back(page);
  await fillBag(page);
  await page.reload();
  await tap(page, 'A bag to fill');
  await text(page, '1 in it').waitFor();

  await pay(page);
  await checkout(page).getByText('Continue shopping').click();
  await tap(page, 'A bag to fill');
  await text(page, 'Nothing in it yet').waitFor();
});

test('a tie that is bought at once leaves the bag alone', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await fillBag(page);
  await pay(page, 'Buy a tie at once');
  await back(page);
  await tap(page, 'A bag to fill');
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
  const params = { username: 'ada@halvorn.example', password: 'kettle-at-six' };
  pages.LoginOptions = () => ({
    title: 'Log in',
    attributes: screen,
    blocks: [button('I am Ada', { action: 'LOGIN_USER', params })],
  });
  const page = await openAsGuest();
  await fillBag(page);
  await tap(page, 'Check out');
  await tap(page, 'I am Ada');
  await text(page, '1 in it').waitFor();
  await pay(page);
  await back(page);
  await tap(page, 'A bag to fill');
  await text(page, 'Nothing in it yet').waitFor();
});
