import { test } from 'node:test';
import { startApp } from './app';
import { hear } from './messages';
import { button, fill, press, see, seeNoMore, startAgain } from './screen';
import {
  forget,
  openCollection,
  openProduct,
  openSaved,
  save,
  seeHome,
  seeListed,
  seeUnlisted,
  signIn,
  titlesIn,
} from './shopper';

const app = await startApp('halvorn');

test('hearts are still filled after a restart, and the list is sent to a friend and cleared', async () => {
  const [first = '', second = '', third = ''] = titlesIn('all-shirts');
  const page = await signIn(app);
  await openCollection(page, 'all-shirts');
  // The home page shows shirts too.
  await button(page, /^FILTER/).waitFor();
  for (const title of [first, second, third]) await save(page, title);
  await see(page, 'WISHLIST(3)');
  await startAgain(page);
  await seeHome(page);
  await openSaved(page);
  await see(page, 'WISHLIST (3)');
  await seeListed(page, second);
  await forget(page, second);
  await seeUnlisted(page, second);

  await press(page, 'SHARE');
  await fill(page, { "Recipient's Email *": 'kim@halvorn' });
  await see(page, 'Please enter a valid email address.');
  await fill(page, { "Recipient's Email *": 'kim@halvorn.example' });
  await press(page, 'Share List');
  await hear(page, 'Your wishlist is on its way to kim@halvorn.example');

  app.backend.faults.push({ match: 'delete-list', status: 503, times: 1 });
  for (const outcome of [() => seeListed(page, first), () => see(page, 'Love It? Add To My Wishlist')]) {
    await press(page, 'CLEAR LIST');
    await press(page, 'Clear List');
    await press(page, 'YES, REMOVE THE ITEMS IN MY LIST');
    await outcome();
  }
});

test('what is saved on its page and then put into the bag is off the list', async () => {
  const title = 'White Irish Linen Shirt';
  const page = await signIn(app);
  await openProduct(page, title);
  await save(page, title);
  await see(page, 'WISHLIST(1)');
  await page.getByRole('radio', { name: '44', exact: true }).locator('visible=true').last().click();
  await press(page, 'ADD TO BAG');
  await seeNoMore(page, 'WISHLIST(1)');
  await press(page, 'VIEW BAG');
  await see(page, title);
});
