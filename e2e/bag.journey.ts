import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startApp } from './app';
import { openTab, press, signIn, tap, text } from './shopper';

const app = await startApp();
after(() => app.close());

test('a bag keeps what is put into it, also after a reload, and says what it did not get', async () => {
  const page = await signIn(app);
  await openTab(page, 'Bag');
  await text(page, 'Nothing in it yet').waitFor();
  await tap(page, 'Navy Piqué Polo');
  await text(page, '1 in it').waitFor();
  await press(page, 'One more');
  await text(page, '2 in it').waitFor();

  await page.reload();
  await openTab(page, 'Bag');
  await text(page, '2 in it').waitFor();

  app.backend.faults.push({ match: '/shopify/api', sent: 'mutation CartManage', status: 503, times: 1 });
  await tap(page, 'Silk Knit Tie');
  await text(page, 'Something went wrong').waitFor();
  await tap(page, 'Slate Camp-Collar Linen Shirt');
  await text(page, 'Slate Camp-Collar Linen Shirt is sold out.').waitFor();
  assert.equal(await text(page, '2 in it').count(), 1);

  await tap(page, 'Take it out');
  await text(page, 'Nothing in it yet').waitFor();
  const created = app.backend.requests.filter(({ body }) => body.includes('mutation CartCreate'));
  assert.equal(created.length, 1);
});
