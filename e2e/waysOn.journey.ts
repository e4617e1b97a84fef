import { test } from 'node:test';
import { startApp } from './app';
import { press, see } from './screen';
import { openProduct, signIn } from './shopper';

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
