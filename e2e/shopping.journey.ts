import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startApp } from './app';
import { back, button, field, openTab, press, signIn, tap, text } from './shopper';

const app = await startApp();
after(() => app.close());

test('from the home page to a size in the bag, at the price of that size', async () => {
  const page = await signIn(app);
  await tap(page, 'Polos');
  await press(page, 'Evening');
  await button(page, /^Navy Piqué Polo/).waitFor({ state: 'detached' });
  await press(page, 'Sort');
  await page.getByRole('radio', { name: 'Price high to low' }).click();
  await press(page, 'Save Oatmeal Knitted Cotton Polo');
  await press(page, /^Oatmeal Knitted Cotton Polo/);

  await text(page, '₹ 2290').waitFor();
  await press(page, 'XL');
  await page.getByRole('button', { name: 'XL', pressed: true }).waitFor();
  await text(page, '₹ 2490').waitFor();
  await text(page, 'You save ₹ 500').waitFor();
  await press(page, 'One more');
  await press(page, 'Add to Cart');
  await text(page, 'Not enough items available. Only 1 left.').waitFor();
  await press(page, 'One less');
  await press(page, 'Add to Cart');
  await press(page, 'View Cart');
  await text(page, 'Oatmeal / XL').waitFor();
  await text(page, 'Check out for ₹ 2490').waitFor();

  await back(page);
  await back(page);
  await back(page);
  assert.match((await page.getByRole('tab', { name: 'Bag' }).textContent()) ?? '', /1/);
  await openTab(page, 'Account');
  await tap(page, 'Saved for later');
  await press(page, 'Forget Oatmeal Knitted Cotton Polo');
  await text(page, 'Nothing saved yet').waitFor();
});

test('a shopper logs out, opens an account, and changes the name on it', async () => {
  const page = await signIn(app);
  await openTab(page, 'Account');
  await tap(page, 'Log out');
  await tap(page, 'Yes');
  await tap(page, 'Log in, or open an account');
  await tap(page, 'Open an account');
  await press(page, 'Open my account');
  await text(page, 'Please enter your first name').waitFor();

  const mira = {
    'First name': 'Mira',
    'Last name': 'Shah',
    'E-mail': 'arjun@halvorn.example',
    Password: 'needle-and-thread',
    'The same again': 'needle-and-thread',
  };
  for (const [label, value] of Object.entries(mira)) await field(page, label).fill(value);
  const terms = { name: 'I agree to the terms of service' };
  await page.getByRole('checkbox', { ...terms, checked: false }).click();
  await page.getByRole('checkbox', { ...terms, checked: true }).waitFor();
  await press(page, 'Open my account');
  await text(page, 'This email is already registered').waitFor();
  await field(page, 'E-mail').fill('mira@halvorn.example');
  await press(page, 'Open my account');

  await openTab(page, 'Account');
  await text(page, 'Hi Mira').waitFor();
  await tap(page, 'Your name and password');
  await field(page, 'First name').fill('Meera');
  await press(page, 'Save');
  await text(page, 'Hi Meera').waitFor();
});

test('a customer logs in with the code that their phone gets, and reads an order', async () => {
  const page = await app.open();
  await tap(page, 'Log in, or open an account');
  await tap(page, 'Log in with a code to your phone');
  await field(page, 'Phone number (+91)').fill('9000000001');
  await press(page, 'Send me a code');
  const message = await page.getByText('is your Halvorn code').textContent();
  const code = message?.slice(0, 4) ?? '';
  const codeField = field(page, 'The code for +919000000001');
  await codeField.fill(code === '1234' ? '4321' : '1234');
  await press(page, 'Log in');
  await text(page, 'This is not the code that we sent.').waitFor();
  await codeField.fill(code);
  await press(page, 'Log in');

  await openTab(page, 'Account');
  await tap(page, 'Your orders');
  await press(page, /^Order/);
  await text(page, 'Arjun Mehta').waitFor();
});
