/*
 * Checks what placing an order does to gift cards under a discount and to the buyer's membership.
 * Each test gets a new shop with the demo customers, takes one customer's bag, swaps its lines for
 * the products it needs and places it.
 */
import type { Cart } from '../cart/cart';
import { createShop } from '../createShop';
import { welcomeDemoCustomers } from '../customers/demo';
import type { Shop } from '../shop';
import { dateOf, daysFrom } from '../time';
import { placeOrder } from './place';

let shop: Shop;

beforeEach(() => {
  shop = createShop();
  welcomeDemoCustomers(shop, new Date());
});

/** The bag that a demo customer has, with these things in it. */
function bagOf(email: string, ...handles: string[]): Cart {
  const cart = [...shop.carts.values()].find(({ buyer }) => buyer.customer?.email === email);
  if (!cart) throw new Error(`${email} has no bag`);
  // Overwrites the lines of the shop's own cart, so what the demo put there is gone until
  // `beforeEach` builds the next shop.
  cart.lines = handles.map((handle) => {
    const variant = shop.products.find((product) => product.handle === handle)?.variants[0];
    if (!variant) throw new Error(`There is no product "${handle}".`);
    return { __typename: 'CartLine', id: handle, variant, quantity: 1, attributes: [] };
  });
  return cart;
}

const place = (cart: Cart) => placeOrder(shop, cart, { email: 'vikram@halvorn.example', isPaid: true });

test('a discount on the bag takes nothing off the gift cards in its order', () => {
  const cart = bagOf('vikram@halvorn.example', 'gift-card', 'navy-pique-polo');
  cart.codes = ['WELCOME10'];
  const [card, polo] = place(cart).lines;
  expect(card?.total).toBe(card?.subtotal);
  expect(polo?.total).toBeLessThan(polo?.subtotal ?? 0);
});

test('whoever has bought the membership is a member for a year, and another one for the membership after it', () => {
  const ends = (days: number) => dateOf(daysFrom(new Date(), days));
  const cart = bagOf('vikram@halvorn.example', 'the-outfit-membership');
  const { customer } = place(cart);
  expect(customer?.metafields).toMatchObject({
    'custom.tags': expect.stringContaining('membership'),
    'custom.membership_end_date': ends(365),
  });
  place(cart);
  // 730 is 2 × 365: the second year begins where the first ends. `customer` came from the first
  // order, so this also relies on the second order updating that same object.
  expect(customer?.metafields['custom.membership_end_date']).toBe(ends(730));
});
