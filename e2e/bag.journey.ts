import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { hear } from './messages';
import { press, see, startAgain } from './screen';
import {
  addToBag,
  followToBagOf,
  openBag,
  openProduct,
  productNamed,
  putIntoBag,
  seeInBag,
  seeSaved,
  signIn,
  takeMore,
  takeOneMore,
  takeOut,
  writeNote,
} from './shopper';

const app = await startApp();

test('a bag keeps what is put into it, also after a reload, and says what it did not get', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Navy Piqué Polo');
  await seeInBag(page, 1);
  await takeOneMore(page);
  await seeInBag(page, 2);

  await startAgain(page);
  await openBag(page);
  await seeInBag(page, 2);

  await openProduct(page, 'Silk Knit Tie');
  app.backend.faults.push({ match: '/shopify/api', sent: 'mutation CartManage', status: 503, times: 1 });
  await addToBag(page);
  await hear(page, 'Something went wrong');

  // Somebody else buys the last ones while the shopper still looks at them.
  await openProduct(page, 'Navy Merino Crew-Neck Jumper');
  for (const variant of productNamed('Navy Merino Crew-Neck Jumper').variants) variant.stock = 0;
  await addToBag(page);
  await hear(page, 'Navy Merino Crew-Neck Jumper is sold out.');

  await openBag(page);
  await seeInBag(page, 2);
  await takeOut(page, 'Navy Piqué Polo');
  await seeInBag(page, 0);
  const created = app.backend.requests.filter(({ body }) => body.includes('mutation CartCreate'));
  assert.equal(created.length, 1);
});

test('the sixth piece is free, and those after it are still one tap away', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'White Piqué Polo');
  await takeMore(page, [2, 3, 4, 5, 6, 7]);
  await seeSaved(page, 1690);
});

test('a link fills the bag once, however often the app starts with it', async () => {
  const page = await signIn(app);
  await followToBagOf(page, 'Silk Knit Tie');
  await seeInBag(page, 1);
  await page.reload();
  await seeInBag(page, 1);
  await takeOut(page, 'Silk Knit Tie');
  await seeInBag(page, 0);
  await page.reload();
  await seeInBag(page, 0);
  // Right after the start, the same link counts as the one that the app was started with.
  await page.evaluate(() => new Promise((resolve) => setTimeout(resolve, 300)));
  await followToBagOf(page, 'Silk Knit Tie');
  await seeInBag(page, 1);
});

test('a note for the order waits until the shop is there again, and outlives a restart', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Silk Knit Tie');
  app.backend.faults.push({ match: '/shopify/api', sent: 'mutation CartManage', status: 503, times: 1 });
  await writeNote(page, 'Ring twice');
  await hear(page, 'Error updating order notes');
  await press(page, 'Save Note');
  await see(page, 'Ring twice');

  await startAgain(page);
  await openBag(page);
  await see(page, 'Ring twice');
});
