/*
 * Places an order from a cart and books what follows from it. placeOrder prices the cart, spreads
 * the cart-wide savings over its lines and builds the order; after that it changes stock,
 * membership, gift cards and the shop's own lists. Prices are looked up by line object and shares
 * by position, so the list of lines has to stay the same from pricing until the order is built.
 */
import { type Cart, destination, goodsIn } from '../cart/cart';
import { costOf, isGiftCard, isMembership } from '../cart/cost';
import { chosenDelivery, needsDelivery } from '../cart/delivery';
import { type Address, addressFrom } from '../customers/address';
import type { Customer } from '../customers/customer';
import { gid } from '../ids';
import { share, sum } from '../money';
import type { Shop } from '../shop';
import { dateOf, daysFrom, moment } from '../time';
import type { Order } from './order';

export interface Details {
  email: string;
  address?: Address;
  isPaid: boolean;
}

/** Prices include the tax; this is the part of them that it makes up. */
export const taxIn = (total: number) => Math.round((total * 12) / 112);

/** A year as a member, which begins today or after the one that still runs. */
function joinProgramme(customer: Customer): void {
  const { metafields } = customer;
  const today = dateOf(new Date());
  const runsUntil = metafields['custom.membership_end_date'] ?? '';
  // Dates are compared as text, and a missing end date is '', which sorts before today. A
  // membership that ends today still counts as running, so a renewal adds to its end: 10 March
  // 2025 becomes 10 March 2026.
  const isMember = runsUntil >= today;
  // Missing tags give [''], which the filter below drops again; the Set keeps a renewal from
  // adding the tag twice.
  const tags = (metafields['custom.tags'] ?? '').split(',').map((tag) => tag.trim());
  customer.metafields = {
    ...metafields,
    'custom.tags': [...new Set([...tags, 'membership'])].filter(Boolean).join(', '),
    'custom.membership_start_date': (isMember && metafields['custom.membership_start_date']) || today,
    'custom.membership_end_date': dateOf(daysFrom(new Date(isMember ? runsUntil : today), 365)),
  };
}

/** Turns a cart into an order: the shelf and the gift cards lose what it takes, and the cart is gone. */
export function placeOrder(shop: Shop, cart: Cart, { email, address, isPaid }: Details): Order {
  cart.lines = goodsIn(cart);
  const cost = costOf(cart);
  const delivery = chosenDelivery(cart);
  const to = address ?? destination(cart);
  // The first order is 1001 and the sixth 1006; numbers stay unique as long as orders are not
  // taken off the list.
  const number = 1001 + shop.orders.length;
  const lines = cart.lines.map((line) => {
    const { subtotal = 0, savings = [], total = 0 } = cost.lines.get(line) ?? {};
    return {
      variant: line.variant,
      quantity: line.quantity,
      attributes: line.attributes,
      subtotal,
      savings,
      total,
    };
  });
  // A gift card weighs nothing in the sharing: totals of 3000, 1000 for a card and 500 go in as
  // 3000, 0 and 500.
  const totals = cart.lines.map((line, index) => (isGiftCard(line) ? 0 : (lines[index]?.total ?? 0)));
  const shares = cost.savings.map(({ offer, amount }) =>
    share(amount, totals).map((part) => ({ offer, amount: part })),
  );

  const order: Order = {
    __typename: 'Order',
    id: `${gid('Order', 6_100_000_000_000 + number)}?key=${shop.newKey('order')}`,
    number,
    customer:
      cart.buyer.customer ?? shop.customers.find((customer) => customer.email === email.toLowerCase()),
    email,
    phone: cart.buyer.phone ?? to?.phone ?? null,
    lines: lines.map((line, index) => {
      const shared = shares.flatMap((parts) => parts[index] ?? []);
      return {
        ...line,
        savings: [...line.savings, ...shared],
        total: line.total - sum(shared.map(({ amount }) => amount)),
      };
    }),
    attributes: cart.attributes,
    address:
      to && needsDelivery(cart)
        ? {
            __typename: 'MailingAddress',
            id: gid('MailingAddress', shop.newKey('address')),
            ...addressFrom(to),
          }
        : undefined,
    delivery,
    subtotal: cost.total,
    total: cost.total + (delivery?.price ?? 0),
    isPaid,
    state: 'sewing',
    parcels: 1,
    placedAt: moment(),
    metafields: {},
  };

  for (const { variant, quantity } of cart.lines) {
    variant.stock -= quantity;
    variant.product.sold += quantity;
  }
  // A guest whose email matches no customer has no record to extend, and several membership lines
  // still add one year.
  if (order.customer && cart.lines.some(isMembership)) joinProgramme(order.customer);
  for (const { card, amount } of cost.giftCards) card.balance -= amount;
  shop.orders.push(order);
  shop.carts.delete(cart.id);
  shop.completed.set(cart.token, order);
  return order;
}
