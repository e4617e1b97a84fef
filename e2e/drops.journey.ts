import { test } from 'node:test';
import { startApp } from './app';
import { choose, openPage, openTab, press, see, seeNoMore, tap } from './screen';
import { scrollDownTo, signIn } from './shopper';

const app = await startApp('halvorn');

test('the drops on the home page lead to all that is in stock, and to what is still to come', async () => {
  const page = await signIn(app);
  await scrollDownTo(page, 'UPCOMING');
  const drops = page.getByRole('tablist').filter({ hasText: 'UPCOMING' }).locator('..');
  await drops.getByText('VIEW ALL').click();
  await press(page, 'SORT');
  await choose(page, 'Price: Low to High');
  await see(page, 'Ribbed Cotton Socks');
  await openTab(page, 'UPCOMING');
  await see(page, 'Garden linens');
});

test('a promotion is narrowed to one of its collections, and left for another', async () => {
  const page = await signIn(app);
  await openPage(page, 'promotion');
  await see(page, 'Choose a cloth, a collar and a cuff. We cut the rest to you.');
  await tap(page, 'Collections');
  await choose(page, 'Trousers');
  await press(page, 'Apply Collection');
  await see(page, 'Pleats, flat fronts and everything you can sit down in.');
  await seeNoMore(page, 'Choose a cloth, a collar and a cuff. We cut the rest to you.');

  await tap(page, 'Category');
  await choose(page, 'Wedding');
  await press(page, 'Apply Category');
  await see(page, 'For the man in the middle and everyone beside him.');
});
