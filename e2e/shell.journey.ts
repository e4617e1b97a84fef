import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startApp } from './app';
import { back, fling, openTab, signIn, tap, tapInMenu, text } from './shopper';

const app = await startApp();
after(() => app.close());

test('a shopper stays at the door until they have signed in, also after a reload, and comes back to it', async () => {
  const page = await signIn(app);
  await page.reload();
  await text(page, 'Made to be worn for years, not seasons').waitFor();
  await openTab(page, 'Account');
  await tap(page, 'Log out');
  await tap(page, 'Yes');
  await text(page, 'Sign in as Ada').waitFor();
});

test('with the server down the app says so, and "Reload" brings the shop up with one more request', async () => {
  app.backend.faults.push({ match: '/app-config', status: 503, times: 1 });
  const page = await app.open();
  await text(page, 'Something went wrong !').waitFor();
  app.backend.requests.length = 0;
  await tap(page, 'Reload');
  await text(page, 'Sign in as Ada').waitFor();
  assert.equal(app.backend.requests.filter(({ url }) => url.includes('/app-config')).length, 1);
});

test('tabs, the drawer, a stack of pages and sheets lead forth and back', async () => {
  const page = await signIn(app);
  await openTab(page, 'Account');
  await text(page, 'Hi Ada').waitFor();
  await openTab(page, 'Menu');
  await tapInMenu(page, 'The workroom');
  await text(page, 'Sixty-two pieces make one jacket').waitFor();
  await back(page);
  await openTab(page, 'Home');

  await tap(page, 'Screens and actions');
  await tap(page, 'A sheet');
  await text(page, 'Thursday at six').waitFor();
  await page.getByLabel('Close this page').click();
  await text(page, 'Where a tap can lead').waitFor();
  await text(page, 'Thursday at six').waitFor({ state: 'detached' });

  await tap(page, 'Say something');
  await text(page, 'The kettle is on').waitFor();
});

test('a fling leads to the next item, and another one back', async () => {
  const page = await signIn(app);
  await tap(page, 'Screens and actions');
  await tap(page, 'One cloth at a time');
  await text(page, 'Herringbone').waitFor();
  await fling(page, 340, 40);
  await text(page, 'Houndstooth').waitFor();
  await fling(page, 40, 340);
  await text(page, 'Herringbone').waitFor();
});

test('a web page that the app has opened can lead back into the app', async () => {
  const page = await signIn(app);
  await tap(page, 'Screens and actions');
  await tap(page, 'An address');
  await page.frameLocator('iframe').getByText('Back to the shop').click();
  await text(page, 'Where a tap can lead').waitFor();
});

test('a greeting follows the name in storage, and a template that fails leaves its neighbours standing', async () => {
  const page = await signIn(app);
  await tap(page, 'Every block');
  await tap(page, 'Templates');
  await text(page, 'Hi Ada').waitFor();
  await tap(page, 'Change the name');
  await text(page, 'Hi Asha').waitFor();
  await text(page, 'And the blocks around them stand.').waitFor();
});

test('a language that runs from right to left turns the layout', async () => {
  const page = await signIn(app);
  await tap(page, 'بالعربية');
  await tap(page, 'التطبيق بالعربية');
  await text(page, 'أعد تشغيل التطبيق لتراه بالعربية').waitFor();
  await page.reload();
  await page.waitForFunction(() => document.documentElement.dir === 'rtl');
});
