import assert from 'node:assert/strict';
import { test } from 'node:test';
import { shop } from '../local-backend/shopify/service';
import { startApp } from './app';
import { hear } from './messages';
import { field, openPage, tap } from './screen';
import { enterAddress, openAccount, openAddresses, saveAddress, seeAccountOf, signIn } from './shopper';

const app = await startApp();

test('a form is filled and sent from the keyboard alone', async () => {
  const page = await signIn(app);
  await openPage(page, 'gallery-form');
  await field(page, 'First name').focus();
  const { keyboard } = page;
  for (const [label, text] of [
    ['First name', 'Ira Devi'],
    ['Last name', 'Sen'],
    ['E-mail', 'ira@halvorn.example'],
    ['Password', 'kettle-and-cup'],
  ] as const) {
    await field(page, label).and(page.locator(':focus')).waitFor();
    await keyboard.type(text);
    await keyboard.press('Enter');
  }
  // Past the eye that shows the password.
  await keyboard.press('Tab');
  await keyboard.press('Tab');
  await keyboard.press('Enter');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await openAccount(page);
  await seeAccountOf(page, 'Ira Devi Sen');
});

test('who was writing an address when their login ended finds it there after the next one', async () => {
  const page = await signIn(app);
  await openAddresses(page);
  const street = '9 Half Way';
  await enterAddress(page, street);
  const sessions = [...shop.sessions];
  shop.sessions.clear();
  await saveAddress(page);
  await hear(page, 'Your session has expired. Please login again.');
  // The login of one tap is always the same.
  for (const [token, session] of sessions) shop.sessions.set(token, session);
  await tap(page, 'Sign in as Ada');
  assert.equal(await field(page, 'Address').inputValue(), street);
  await saveAddress(page);
  await hear(page, 'Address saved successfully');
});
