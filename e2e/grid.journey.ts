import { test } from 'node:test';
import { startApp } from './app';
import { back, button, choose, fill, openPage, press, repeatUntil, see } from './screen';
import { openCollection, productNamed, scrollDownTo, seeProduct, signIn, titlesIn } from './shopper';

const app = await startApp('halvorn');

test('from the end of a collection one tap leads to its top, and another to a product between its neighbours', async () => {
  const titles = titlesIn('in-stock');
  const [first = '', beforeLast = '', last = ''] = [titles[0], ...titles.slice(-2)];
  const page = await signIn(app);
  await openCollection(page, 'in-stock');
  await see(page, first);
  await scrollDownTo(page, last);
  // While the list still moves, turning back belongs to the same drag.
  await repeatUntil(button(page, 'Back to Top'), () => page.mouse.wheel(0, -50));
  await press(page, 'Back to Top');
  await see(page, first);

  await scrollDownTo(page, last);
  await press(page, new RegExp(`^${last}, 1 /`));
  await seeProduct(page, last);
  await press(page, 'Previous product');
  await seeProduct(page, beforeLast);
  await back(page);
  await see(page, last);
});

test('a search lists what it has found, also four in a row', async () => {
  const page = await signIn(app);
  await openPage(page, 'searchPage');
  await fill(page, { Search: 'tie' });
  await see(page, 'Silk Knit Tie');
  await choose(page, 'Four per row');
  await press(page, /^Silk Knit Tie, 1 /);
  await seeProduct(page, 'Silk Knit Tie');
});

test('a garment costs what the shop asks by now, also when it was listed before', async () => {
  const title = 'Terracotta Piqué Polo';
  const page = await signIn(app);
  await openCollection(page, 'polos');
  await scrollDownTo(page, title);
  await see(page, 'Member Price ₹1521');
  for (const variant of productNamed(title).variants) variant.price = 200_000;
  await press(page, new RegExp(`^${title}, 1 /`));
  await seeProduct(page, title);
  await see(page, 'Member Price ₹1800');
});
