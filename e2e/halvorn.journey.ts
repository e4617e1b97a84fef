import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { startApp } from './app';
import { back, button, field, fill, openPage, press, see, tap, text } from './screen';
import { logInByPhone, openCollection, openLogin, openProduct, scrollDownTo } from './shopper';

const app = await startApp('halvorn');

const seeHalvornsHome = (page: Page) => see(page, 'Made to be worn for years, not seasons');

/** As impatient shoppers do. The second tap lands on whatever is there by then. */
async function tapTwice(target: Locator): Promise<void> {
  // It may still be moving to its place.
  await target.click({ trial: true });
  const place = await target.boundingBox();
  if (!place) throw new Error('There is nothing to tap');
  // Sent at once: a busy machine would draw them further apart than any hand does.
  const { touchscreen } = target.page();
  const tapThere = () => touchscreen.tap(place.x + place.width / 2, place.y + place.height / 2);
  await Promise.all([tapThere(), tapThere()]);
}

const tab = (page: Page, name: string) => page.getByRole('tab', { name }).locator('visible=true').last();

test('the tabs and the headers lead to menu, collection, stores and home with one tap, and with two', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHalvornsHome(page);

  await tapTwice(tab(page, 'Shop'));
  await see(page, 'The Gentleman’s Cut');
  await tapTwice(tab(page, 'Home'));
  await seeHalvornsHome(page);

  // One step back is enough: the page was opened once.
  await tapTwice(tab(page, 'New In'));
  await see(page, 'White Irish Linen Shirt');
  await back(page);
  await seeHalvornsHome(page);

  await tapTwice(tab(page, 'Stores'));
  await see(page, 'Browse By Cities');
  await back(page);
  await seeHalvornsHome(page);

  await openPage(page, 'piece-of-the-month');
  await tapTwice(button(page, 'STORES'));
  await see(page, 'Browse By Cities');
  await back(page);
  await tapTwice(button(page, 'SHOP'));
  await see(page, 'CONTACT US');
  await button(page, 'Close').click();
  await text(page, 'THE PIECE OF THE MONTH').waitFor();
  await back(page);
  await seeHalvornsHome(page);
});

/** These can all be read and tapped: within the screen, and none over another. */
async function seeApart(page: Page, ...names: (string | RegExp)[]): Promise<void> {
  const { width } = page.viewportSize() ?? { width: 0 };
  const places: { name: string | RegExp; x: number; y: number; width: number; height: number }[] = [];
  for (const name of names) {
    await button(page, name).waitFor();
    const place = await button(page, name).boundingBox();
    assert.ok(place && place.x >= 0 && place.x + place.width <= width, `${name} leaves the screen`);
    const other = places.find(
      ({ x, y, width, height }) =>
        x < place.x + place.width - 1 &&
        place.x < x + width - 1 &&
        y < place.y + place.height - 1 &&
        place.y < y + height - 1,
    );
    assert.equal(other?.name, undefined, `${name} lies over it`);
    places.push({ name, ...place });
  }
}

test('on a small phone with everything enlarged, the headers keep their words apart', async () => {
  const page = await app.open({ viewport: { width: 240, height: 500 } });
  await tap(page, 'Sign in as Ada');
  await seeApart(page, 'SEARCH', 'WISHLIST', 'ACCOUNT');
  await openCollection(page, 'polos');
  await seeApart(page, 'Back', 'STORES', 'WISHLIST', 'SORT', 'FILTER');
  await openProduct(page, 'White Oxford Button-Down Shirt');
  await seeApart(page, 'Back', 'SHOP', 'STORES', 'WISHLIST', 'Share', 'Cart');
  await press(page, 'SHOP');
  await seeApart(page, 'CONTACT US', 'Close');
});

test('a customer logs in with the code that his phone gets', async () => {
  const page = await app.open();
  await openLogin(page);
  await logInByPhone(app, page, '9000000001');
  await seeHalvornsHome(page);
  await see(page, 'Good to see you, Arjun.');
});

test('a quick view keeps the taps in it: the second of two, and those on what leads nowhere', async () => {
  const title = 'Terracotta Piqué Polo';
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHalvornsHome(page);
  await openCollection(page, 'polos');
  await button(page, /^FILTER/).waitFor();
  await scrollDownTo(page, title);

  await tapTwice(button(page, `ADD TO BAG, ${title}`));
  const size = (name: string) =>
    page.getByRole('radio', { name, exact: true }).locator('visible=true').last();
  await tap(page, 'Select Size');
  await size('S, Sold out').click({ force: true });
  await size('L').press('Space');
  await press(page, 'ADD TO BAG');
  await tap(page, 'Great !!');
  await tap(page, 'CONTINUE SHOPPING');
  await see(page, title);
  // A product's page has it in its header.
  assert.equal(await button(page, 'Share').count(), 0);
});

test('what the bag has to say leaves the way to the checkout free', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHalvornsHome(page);
  await openProduct(page, 'Terracotta Piqué Polo');
  await press(page, 'ADD TO BAG');
  await press(page, 'VIEW BAG');
  const checkOut = button(page, /PROCEED TO CHECKOUT$/);
  await checkOut.waitFor();

  app.backend.faults.push({ match: '/shopify/api', sent: 'mutation CartManage', status: 503, times: 1 });
  await tap(page, 'Remove');
  const words = text(page, 'Something went wrong');
  await words.waitFor();
  const [message, way] = await Promise.all([words.boundingBox(), checkOut.boundingBox()]);
  assert.ok(message && way && message.y + message.height <= way.y);
});

test('a mouse drags a row of the menu, and presses nothing with that', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await tab(page, 'Shop').click();
  const trousers = text(page, 'Trousers');
  await trousers.click({ trial: true });
  const place = await trousers.boundingBox();
  assert.ok(place);
  await page.mouse.move(place.x + 20, place.y - 100);
  await page.mouse.down();
  await page.mouse.move(20, place.y - 100, { steps: 5 });
  await page.mouse.up();
  assert.ok(((await trousers.boundingBox())?.x ?? place.x) < 100);
  await see(page, 'The Gentleman’s Cut');
});

test('a login stays in reach where a keyboard leaves it little of the screen', async () => {
  const page = await app.open({ viewport: { width: 360, height: 330 } });
  await openLogin(page);
  await fill(page, { 'Phone number': '9000000001' });
  await press(page, 'SEND OTP');
  await fill(page, { 'Enter OTP': '000000' });
  await button(page, 'VERIFY').waitFor();
});

test('the keyboard goes through the open tab of a login, past those that were open before', async () => {
  const page = await app.open();
  await openLogin(page);
  await tab(page, 'EMAIL').click();
  await field(page, 'Enter E-mail id').waitFor();
  await tab(page, 'MOBILE NUMBER').click();
  await field(page, 'Phone number').focus();
  for (const name of ['SEND OTP', 'Sign in as Ada']) {
    await page.keyboard.press('Tab');
    assert.equal(await page.evaluate(() => document.activeElement?.ariaLabel), name);
  }
});
