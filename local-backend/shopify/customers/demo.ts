/*
 * Fills the shop with demo customers, together with their addresses, past orders, saved bags,
 * sessions and invitations. Each customer goes through the same functions that serve real
 * requests, and is then adjusted by hand where the demo data asks for a certain id, state or date.
 * The id and metafields are set before the steps that build on them.
 */
import { emptyCart } from '../cart/cart';
import { metafields } from '../catalogue/metafields';
import { demoCustomers } from '../data/customers';
import type { BagLine } from '../data/savedBag';
import { gid } from '../ids';
import { placeOrder } from '../orders/place';
import type { Shop } from '../shop';
import { daysFrom, moment } from '../time';
import { openAccount } from './account';
import { addressFrom } from './address';
import type { Customer } from './customer';
import { sendLink } from './links';
import { saveBag } from './savedBag';
import { signIn } from './sessions';

type DemoOrder = ReturnType<typeof demoCustomers>[number]['orders'][number];

/**
 * Lines may come in full or as a short record of handles and quantities: `{ shirt: 2 }` becomes
 * one line with handle `shirt`, quantity 2 and no attributes.
 */
const bagLines = (lines: DemoOrder['lines']): BagLine[] =>
  Array.isArray(lines)
    ? lines
    : Object.entries(lines).map(([handle, quantity]) => ({ handle, quantity, attributes: {} }));

/** Buys as a customer does, then moves the order to the day on which it happened. */
function order(
  shop: Shop,
  customer: Customer,
  { lines, code, state, daysAgo, parcels = 1, onTrial }: DemoOrder,
  now: Date,
) {
  const cart = emptyCart(shop.newKey('cart'), 'IN');
  cart.buyer.customer = customer;
  cart.codes = code ? [code] : [];
  cart.lines = bagLines(lines).map(({ handle, variant: title, quantity = 1, attributes }) => {
    const variants = shop.products.find((product) => product.handle === handle)?.variants;
    // Without a title the product's first variant is taken.
    const variant = variants?.find((one) => !title || one.title === title);
    if (!variant) throw new Error(`There is no product "${handle}".`);
    return {
      __typename: 'CartLine',
      id: gid('CartLine', shop.newKey('line')),
      variant,
      quantity,
      attributes: Object.entries(attributes).map(([key, value]) => ({ key, value })),
    };
  });
  // The stock is noted before the order is placed, in the order of the cart's lines, so that it
  // can be put back by index afterwards. Two lines of one variant both note the same figure, so
  // restoring it twice does no harm.
  const stock = cart.lines.map(({ variant }) => variant.stock);
  const placed = placeOrder(shop, cart, { email: customer.email, isPaid: true });
  placed.state = state;
  placed.parcels = parcels;
  placed.onTrial = onTrial;
  // `daysAgo` is negated to count back from `now`: 10 gives the moment ten days earlier.
  placed.placedAt = moment(daysFrom(now, -daysAgo));
  // What was bought long ago is not missing from the shelf today.
  cart.lines.forEach(({ variant }, index) => {
    variant.stock = stock[index] ?? variant.stock;
  });
}

export function welcomeDemoCustomers(shop: Shop, now: Date) {
  for (const { id, accessToken, ...known } of demoCustomers(now)) {
    const { addresses, metafields: values, tags, orders, bag, ...details } = known;
    const customer = openAccount(shop, details);
    // The fixed id has to be in place before `sendLink`, which writes the id's number into the
    // link's path; `setPassword` later compares the two.
    customer.id = id ?? customer.id;
    customer.tags = tags;
    customer.metafields = metafields(values);
    customer.addresses = addresses.map((address) => ({
      __typename: 'MailingAddress',
      id: gid('MailingAddress', shop.newKey('address')),
      ...addressFrom(address),
    }));
    customer.defaultAddressId = customer.addresses[0]?.id;
    for (const past of orders) order(shop, customer, past, now);
    // `saveBag` adds the cart's id to the customer's metafields, so it has to run after they are
    // assigned above, or the id would be overwritten.
    if (bag) saveBag(shop, customer, bag);
    if (accessToken) signIn(shop, customer, accessToken);
    // A customer without a password cannot sign in with one, and so gets a letter to choose it.
    if (!details.password) sendLink(shop, customer, 'activate');
  }
}
