/*
 * Checks the sums of `costOf` and the stock warnings of `addLines` against the demo shop's real
 * records. The tests share one shop, but each cart is made anew under its own key. Prices are read
 * from the variants, so the tests hold when a price changes, but not when the offers do.
 */
import type { Variant } from '../catalogue/records';
import { createShop } from '../createShop';
import { emptyCart } from './cart';
import { costOf } from './cost';
import { addLines } from './lines';

const shop = createShop();

const variantOf = (handle: string): Variant => {
  const variants = shop.products.find((product) => product.handle === handle)?.variants ?? [];
  // More than five, because the tests put up to six of one variant into a cart.
  const variant = variants.find(({ stock }) => stock > 5);
  if (!variant) throw new Error(`There are not enough of "${handle}".`);
  return variant;
};

function fill(pieces: Record<string, number>) {
  const cart = emptyCart(shop.newKey('cart'), 'IN');
  const lines = Object.entries(pieces).map(([handle, quantity]) => ({
    merchandiseId: variantOf(handle).id,
    quantity,
  }));
  addLines(shop, cart, lines, []);
  return cart;
}

const shirt = 'white-irish-linen-shirt';
const tee = 'long-staple-crew-t-shirt';

// One piece in six is free, counted over the whole cart: 5 pieces give none, 5 + 1 give one, and 6
// + 6 give two.
test.each<[Record<string, number>, free: number]>([
  [{ [shirt]: 5 }, 0],
  [{ [shirt]: 6 }, 1],
  [{ [shirt]: 5, [tee]: 1 }, 1],
  [{ [shirt]: 6, [tee]: 6 }, 2],
])('of %j, so many of the cheapest pieces are free: %i', (pieces, free) => {
  const cart = fill(pieces);
  const { lines } = costOf(cart);
  // Copied before sorting, so that the cart's lines keep their order.
  const [cheapest] = [...cart.lines].sort((one, other) => one.variant.price - other.variant.price);
  const savings = [...lines.values()].flatMap((line) => line.savings);
  // Expects a single saving at most. With twelve pieces, both free ones come from the cheapest
  // line, as one amount.
  expect(savings.map(({ amount }) => amount)).toEqual(
    free > 0 ? [free * (cheapest?.variant.price ?? 0)] : [],
  );
});

test('members save on the pieces that they pay for', () => {
  const membership = 'the-outfit-membership';
  // The membership in the same cart already makes the buyer a member. Of six shirts one is free,
  // and the 10% comes off the other five.
  const { total } = costOf(fill({ [shirt]: 6, [membership]: 1 }));
  expect(total).toBe(5 * variantOf(shirt).price * 0.9 + variantOf(membership).price);
});

test('who has the last piece in the bag is not told that it is sold out', () => {
  // A variant with a stock of exactly one, so the first piece uses it up.
  const last = shop.products.flatMap(({ variants }) => variants).find(({ stock }) => stock === 1);
  const cart = emptyCart(shop.newKey('cart'), 'IN');
  const add = (attributes: { key: string; value: string }[]) =>
    addLines(shop, cart, [{ merchandiseId: last?.id ?? '', attributes }], []).warnings;
  expect(add([])).toEqual([]);
  // Other attributes ask for a second piece of the same variant, and only this one brings the
  // warning.
  expect(add([{ key: 'Monogram', value: 'AP' }])).toMatchObject([
    { code: 'MERCHANDISE_NOT_ENOUGH_STOCK', message: expect.stringMatching(/^You have the last of /) },
  ]);
});
