import { test } from 'node:test';
import { startApp } from './app';
import { field, openPage } from './screen';
import { openAccount, seeAccountOf, signIn } from './shopper';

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
