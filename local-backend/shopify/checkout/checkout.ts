/*
 * Serves the web checkout: it finds the cart by its token, shows the form, and on a POST turns the
 * cart into an order. Each submission is checked before anything is placed, and a fault brings the
 * same form back with its entries and a message. The shop's completed orders decide between form
 * and thank-you page, each of which redirects to the other when it is not its turn.
 */
import type { Call, Reply } from '../../http';
import { type Cart, goodsIn } from '../cart/cart';
import { needsDelivery } from '../cart/delivery';
import type { Variant } from '../catalogue/records';
import { addressFrom } from '../customers/address';
import { customerOf } from '../customers/sessions';
import { placeOrder } from '../orders/place';
import type { Shop } from '../shop';
import { checkoutPage, contentOf, type Form, notePage, orderReport, thankYouPage } from './pages';

/**
 * Keys are the field names of the form, values the words used in the message. Their order decides
 * which missing field is reported first.
 */
const needed = {
  firstName: 'first name',
  lastName: 'last name',
  address1: 'address',
  city: 'city',
  zip: 'PIN code',
  phone: 'phone number',
};

/** The first thing that keeps a cart from being sold as a form asks for it. */
export function faultInSale(cart: Cart, { email = '', shown = contentOf(cart) }: Form): string {
  // Without a "shown" entry the default equals the current content, so this comparison only bites
  // for forms that carry one.
  if (shown !== contentOf(cart)) return 'Your bag has changed. Please look at it once more.';
  // Adds up all lines of a variant, since it can stand on several: lines of 2 and 1 against a
  // stock of 2 each fit alone, but together want 3.
  const wanted = (variant: Variant) =>
    cart.lines.reduce((total, line) => total + (line.variant === variant ? line.quantity : 0), 0);
  const short = cart.lines.find(({ variant }) => variant.stock < wanted(variant));
  if (short) return `${short.variant.product.title} is not in stock any more.`;
  return /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email) ? '' : 'Please enter your e-mail address.';
}

/** The first thing that keeps an order from being placed. */
function faultIn(cart: Cart, form: Form): string {
  const fault = faultInSale(cart, form);
  if (fault) return fault;
  // A cart with nothing to deliver is done here; the name, address and phone are not demanded of
  // it.
  if (!needsDelivery(cart)) return '';
  // Entries of nothing but spaces count as missing.
  const missing = Object.entries(needed).find(([name]) => !form[name]?.trim());
  return missing ? `Please enter your ${missing[1]}.` : '';
}

function complete(shop: Shop, cart: Cart, url: string, body: string): Reply {
  const form = Object.fromEntries(new URLSearchParams(body));
  // Set before the check, so that the page returned with a fault already adds up the delivery just
  // chosen.
  cart.delivery = form.delivery ?? cart.delivery;
  const fault = faultIn(cart, form);
  if (fault) return { status: 422, body: checkoutPage(cart, url, form, fault) };
  placeOrder(shop, cart, {
    email: form.email ?? '',
    address: addressFrom(form),
    isPaid: form.payment !== 'cash',
  });
  // A 303 makes the browser fetch the next page with GET, so reloading it does not post the form
  // again.
  return { status: 303, headers: { Location: `${url}/checkouts/cn/${cart.token}/thank_you` }, body: '' };
}

/** The page that a completed checkout ends at; before that, the way to it. */
export function thankYou(shop: Shop, token: string, url: string): Reply {
  const order = shop.completed.get(token);
  return order
    ? { body: thankYouPage(order, url, orderReport(order)) }
    : { status: 302, headers: { Location: `${url}/checkouts/cn/${token}` }, body: '' };
}

/** The web page on which a cart becomes an order. */
export function checkout(shop: Shop, token: string, url: string, call: Call): Reply {
  // Has to come before the cart is looked up: a form sent twice then ends at the thank-you page
  // instead of being handled as a new sale.
  if (shop.completed.has(token))
    return { status: 302, headers: { Location: `${url}/checkouts/cn/${token}/thank_you` }, body: '' };
  // The shop keeps carts by id, not by token, hence the search through the values.
  const cart = [...shop.carts.values()].find((candidate) => candidate.token === token);
  if (!cart || goodsIn(cart).length === 0)
    return {
      status: 404,
      body: notePage('Nothing to check out', 'This bag is empty or has been forgotten.'),
    };
  // The app opens the page for someone who is signed in there.
  const customer = customerOf(shop, String(call.headers['x-shopify-customer-access-token'] ?? ''));
  // An e-mail address already on the cart wins over the one of the account.
  if (customer) cart.buyer = { ...cart.buyer, customer, email: cart.buyer.email ?? customer.email };
  return call.method === 'POST' ? complete(shop, cart, url, call.body) : { body: checkoutPage(cart, url) };
}
