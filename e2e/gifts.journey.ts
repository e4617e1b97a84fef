import assert from 'node:assert/strict';
import { test } from 'node:test';
import { shop } from '../local-backend/shopify/service';
import { startApp } from './app';
import { hear } from './messages';
import { see } from './screen';
import {
  addToBag,
  buyPicked,
  checkOut,
  openBag,
  openProduct,
  pay,
  pickFromBundle,
  putIntoBag,
  seeInBag,
  signIn,
  takeOneMore,
} from './shopper';

const app = await startApp('plain', 'plovista-free-gift', 'plovista-shopify-cart-limit');

test('a gift goes with the order once, however quickly the shopper checks out', async () => {
  const page = await signIn(app);
  await openProduct(page, 'Navy Two-Piece Worsted Suit');
  app.backend.faults.push({ match: '/shopify/api', delay: 300 });
  await addToBag(page);
  await openBag(page);
  await checkOut(page);
  await pay(page);
  app.backend.faults.length = 0;
  assert.deepEqual(
    shop.orders.at(-1)?.lines.map(({ variant, quantity }) => `${quantity} ${variant.product.title}`),
    ['1 Navy Two-Piece Worsted Suit', '1 Silk Knit Tie'],
  );
});

test('of what the shop limits to three, a fourth comes in neither on its page nor in the bag', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Silk Knit Tie');
  await takeOneMore(page);
  await seeInBag(page, 2);
  await takeOneMore(page);
  await seeInBag(page, 3);
  await takeOneMore(page);
  await hear(page, 'The maximum quantity for this product has been reached');
  await openProduct(page, 'Silk Knit Tie');
  await addToBag(page);
  await hear(page, 'Three of a kind is all that we can sew at a time');
});

test('garments of a bundle come into the bag together, in the chosen sizes and within the same limit', async () => {
  const page = await signIn(app);
  await pickFromBundle(page, 'A Week in Goa', ['L', 'M', '32']);
  for (let more = 0; more < 3; more += 1) await takeOneMore(page);
  await buyPicked(page);
  await seeInBag(page, 5);
  for (const size of ['White / L', 'Sand / M', 'Sage / 32']) await see(page, size);
});
