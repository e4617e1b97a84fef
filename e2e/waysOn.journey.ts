import { test } from 'node:test';
import { startApp } from './app';
import { follow, press, see, text } from './screen';
import { openCollection, openProduct, signIn } from './shopper';

const app = await startApp('halvorn');

test('a shirt leads to collections, and to others like it', async () => {
  const page = await signIn(app);
  await openProduct(page, 'White Oxford Button-Down Shirt');
  await press(page, 'Trousers');
  await see(page, 'Pleats, flat fronts and everything you can sit down in.');

  await openProduct(page, 'White Oxford Button-Down Shirt');
  await press(page, 'VIEW SIMILAR');
  await see(page, 'Viewing Similar Products');
  await press(page, 'VIEW ALL');
  await see(page, 'From the first oxford to the last linen: every shirt we cut.');
});

test('the stars of a shirt lead right to its reviews, also once more has come above these', async () => {
  const page = await signIn(app);
  await openProduct(page, 'White Oxford Button-Down Shirt');
  await see(page, 'Pair With');
  await press(page, '3.8 / 5');
  const reviews = await text(page, 'Ratings & Reviews').elementHandle();
  const isAbove = (element: Element | null) =>
    Number(element?.getBoundingClientRect().top) < window.innerHeight / 2;
  await page.waitForFunction(isAbove, reviews);
});

test('links to pages of the web site open what the app has in their place', async () => {
  const page = await signIn(app);
  await openCollection(page, 'all-shirts-ready-to-wear');
  await see(page, 'From the first oxford to the last linen: every shirt we cut.');
  await follow(page, '/pages/book-a-stylist?utm_source=mail');
  await see(page, 'A stylist at your door');
});
