/*
 * Renders the checkout, thank-you, order list and notice pages as HTML strings. Small templates
 * for rows, fields and choices return Markup, which the page functions put together and hand to
 * the layout. Amounts are kept in paise and become text only through priceTag at the moment of
 * writing. The checkout page also carries a hidden record of the cart's content, which comes back
 * with the form and is compared with the cart before the sale.
 */
import { type Attribute, type Cart, destination, goodsIn } from '../cart/cart';
import { costOf } from '../cart/cost';
import { chosenDelivery, deliveryOptions, needsDelivery } from '../cart/delivery';
import { fileUrl } from '../catalogue/fields';
import type { Variant } from '../catalogue/records';
import { addressLines } from '../customers/address';
import { countries, countryName, stateName, statesOf } from '../data/places';
import { type Paise, priceTag } from '../money';
import { keyOf, type Order, orderName } from '../orders/order';
import { html, Markup } from './html';
import { layout } from './layout';

/**
 * The part that cart lines and order lines have in common, so that one row template serves both.
 */
interface Line {
  variant: Variant;
  quantity: number;
  attributes: readonly Attribute[];
}

const lineRow = ({ variant, quantity, attributes }: Line, total: Paise, url: string) => {
  // Leaves out the placeholder title of a variant without options and the attributes whose key
  // starts with an underscore; empty entries drop out when the details are joined.
  const details = [
    variant.title === 'Default Title' ? '' : variant.title,
    ...attributes.filter(({ key }) => !key.startsWith('_')).map(({ key, value }) => `${key}: ${value}`),
  ];
  const picture = variant.image && fileUrl(variant.image.file, url, { maxWidth: 160 });
  return html`<div class="line"><img src="${picture}" alt=""><div>${variant.product.title}<small>${details.filter(Boolean).join(' · ')}</small><small>${quantity} ×</small></div><span>${priceTag(total)}</span></div>`;
};

/**
 * Marks both cells for the total, as the name and the amount are styled separately.
 */
const row = (name: string, value: string, total = false) =>
  html`<dt${total && html` class="total"`}>${name}</dt><dd${total && html` class="total"`}>${value}</dd>`;

/**
 * A price of zero reads "Free", also when no delivery has been chosen and the summary falls back
 * to 0.
 */
const deliveryPrice = (price: Paise) => (price ? priceTag(price) : 'Free');

export function summary(cart: Cart, url: string): Markup {
  const cost = costOf(cart);
  // Delivery is not part of the cost's total; it has a row of its own and is added again in the
  // last one.
  const delivery = chosenDelivery(cart)?.price ?? 0;
  // Cards that contribute nothing to this cart get no row.
  const cards = cost.giftCards.filter(({ amount }) => amount);
  // What the cards cover comes off after delivery is added: a total of 500000 paise, 20000 for
  // delivery and 100000 on cards leave 420000 to pay.
  const paid = cards.reduce((sum, { amount }) => sum + amount, 0);
  return html`<aside aria-label="Your order">
${goodsIn(cart).map((line) => lineRow(line, cost.lines.get(line)?.total ?? 0, url))}
<dl>
${row('Subtotal', priceTag(cost.subtotal))}
${cost.savings.map(({ offer, amount }) => row(offer.code ?? offer.title, `− ${priceTag(amount)}`))}
${needsDelivery(cart) && row('Delivery', deliveryPrice(delivery))}
${cards.map(({ card, amount }) => row(`Gift card …${card.code.slice(-4)}`, `− ${priceTag(amount)}`))}
${row('To pay', priceTag(cost.total + delivery - paid), true)}
</dl>
<p><small>You pay in Indian rupees, whatever currency the app shows prices in.</small></p>
</aside>`;
}

/**
 * Names that were not posted read as undefined despite the type; the templates write those as
 * empty text.
 */
export type Form = Readonly<Record<string, string>>;

/** What a page shows of a cart, to be compared once the order is placed: another phone may have changed it by then. */
export const contentOf = (cart: Cart): string =>
  [costOf(cart).total, ...cart.lines.map(({ variant, quantity }) => `${quantity} ${variant.id}`)].join();

/**
 * Written anew with every rendering, so the page that reports a changed bag already holds the new
 * content and can be sent again.
 */
export const shownContent = (cart: Cart) =>
  html`<input type="hidden" name="shown" value="${contentOf(cart)}">`;

/**
 * Fields are required unless marked optional. The browser enforces that first, and the checkout
 * looks at the needed ones again after posting.
 */
const field = (
  form: Form,
  name: string,
  label: string,
  autocomplete: string,
  { type = 'text', optional = false } = {},
) =>
  html`<label>${label}${optional && ' (optional)'}<input name="${name}" type="${type}" autocomplete="${autocomplete}" value="${form[name]}"${!optional && html` required`}></label>`;

/**
 * When no option matches the form's value, none is marked and the browser shows the first.
 */
const select = (
  form: Form,
  name: string,
  label: string,
  autocomplete: string,
  options: readonly (readonly [string, string])[],
) =>
  html`<label>${label}<select name="${name}" autocomplete="${autocomplete}">${options.map(
    ([value, text]) =>
      html`<option value="${value}"${form[name] === value && html` selected`}>${text}</option>`,
  )}</select></label>`;

/**
 * Radio buttons sharing a name form one group, so the name must be the same for all choices of a
 * question.
 */
const choice = (name: string, value: string, text: string, price: string, chosen: boolean) =>
  html`<label class="choice"><input type="radio" name="${name}" value="${value}"${chosen && html` checked`}>${text}<b>${price}</b></label>`;

/**
 * The keys are the posted values, and the checkout compares with "cash"; renaming that one would
 * change which orders count as paid.
 */
const payments = { card: 'Card', upi: 'UPI', cash: 'Cash on delivery' } as const;

/** The form as it is known before the buyer has touched it. */
function formFor(cart: Cart): Form {
  const { buyer } = cart;
  // The cart's destination goes before what is known of the buyer, for the country as for the
  // phone.
  const address = destination(cart);
  const country = address?.countryCode ?? buyer.countryCode;
  // The address is spread first so that the entries after it can replace its own. The province
  // becomes a name because the form has a text input for it, not a list of codes.
  const known = {
    ...address,
    country,
    province: address?.provinceCode && stateName(country, address.provinceCode),
    email: buyer.email ?? buyer.customer?.email,
    phone: address?.phone ?? buyer.phone,
    delivery: chosenDelivery(cart)?.handle,
    payment: 'card',
  };
  // Makes a string of every value, with null and undefined as empty text, to give the same shape
  // as a posted form.
  return Object.fromEntries(Object.entries(known).map(([name, value]) => [name, String(value ?? '')]));
}

/**
 * The state is free text with the Indian states as suggestions, so an address in another country
 * can still be filled in.
 */
const addressForm = (form: Form) => html`<h2>Delivery</h2>
${select(
  form,
  'country',
  'Country',
  'country',
  countries.map((code) => [code, countryName(code)]),
)}
<div class="pair">${field(form, 'firstName', 'First name', 'given-name')}${field(form, 'lastName', 'Last name', 'family-name')}</div>
${field(form, 'address1', 'Address', 'address-line1')}
${field(form, 'address2', 'Flat, floor, landmark', 'address-line2', { optional: true })}
<div class="pair">${field(form, 'city', 'City', 'address-level2')}${field(form, 'zip', 'PIN code', 'postal-code')}</div>
<label>State<input name="province" autocomplete="address-level1" list="states" value="${form.province}"></label>
<datalist id="states">${statesOf('IN').map(([, name]) => html`<option>${name}</option>`)}</datalist>
${field(form, 'phone', 'Phone', 'tel', { type: 'tel' })}`;

/**
 * On the first visit the form is filled from the cart; after a fault the posted one is passed in,
 * and the buyer keeps what was typed.
 */
export function checkoutPage(cart: Cart, url: string, form = formFor(cart), fault = ''): string {
  // Without delivery options, both the address and the question of speed are left out.
  const options = deliveryOptions(cart);
  // The form has no action, so it posts back to the address of the page itself.
  const content = html`<form method="post">
<h1>Checkout</h1>
${fault && html`<p class="fault" role="alert">${fault}</p>`}
${shownContent(cart)}
<h2>Contact</h2>
${field(form, 'email', 'E-mail', 'email', { type: 'email' })}
${
  options.length > 0 && [
    addressForm(form),
    html`<h2>How fast?</h2>`,
    options.map(({ handle, title, price }) =>
      choice('delivery', handle, title, deliveryPrice(price), form.delivery === handle),
    ),
  ]
}
<h2>Payment</h2>
${Object.entries(payments).map(([name, text]) => choice('payment', name, text, '', form.payment === name))}
<p><small>This is the demo shop: nothing is charged and no details are asked for.</small></p>
<button>Complete order</button>
</form>
${summary(cart, url)}`;
  return layout('Checkout', content, true);
}

/** Tells the app around the checkout which order the cart has become. */
export function orderReport(order: Order): Markup {
  // Takes the first run of digits in the order's id; were there none, the key would vanish from
  // the message.
  const params = { orderID: order.id.match(/\d+/)?.[0], orderKey: keyOf(order) };
  // Stringified here to make the message, and once more in the script to make that text a
  // JavaScript literal. The script is built as Markup because the template would turn its quotes
  // into entities.
  const message = JSON.stringify({ plovistaAction: { action: 'SET_ORDER_COMPLETE', params } });
  return new Markup(
    `<script>(window.ReactNativeWebView ?? parent).postMessage(${JSON.stringify(message)}, '*')</script>`,
  );
}

/**
 * Uses the totals stored with the order rather than working out costs again. An order without an
 * address simply loses the name in the greeting and the delivery paragraph.
 */
export const thankYouPage = (order: Order, url: string, report?: Markup) =>
  layout(
    'Thank you',
    html`<div>
<h1>Thank you${order.address?.firstName && `, ${order.address.firstName}`}</h1>
<p>Your order ${orderName(order)} is with our tailors. We have written to ${order.email}.</p>
${order.address && html`<h2>On its way to</h2><p>${addressLines(order.address, { withName: true }).map((line) => html`${line}<br>`)}</p>`}
<a class="button" href="${url}/">Continue shopping</a>
${report}
</div>
<aside aria-label="Your order">${order.lines.map((line) => lineRow(line, line.total, url))}
<dl>${order.delivery && row('Delivery', deliveryPrice(order.delivery.price))}${row('Total', priceTag(order.total), true)}</dl></aside>`,
    true,
  );

/**
 * Every further argument becomes a paragraph of its own, escaped like other text.
 */
export const notePage = (title: string, ...text: string[]) =>
  layout(title, html`<div><h1>${title}</h1>${text.map((paragraph) => html`<p>${paragraph}</p>`)}</div>`);

/** A signed-in customer's orders, newest first. */
export const ordersPage = (name: string, orders: readonly Order[]) =>
  layout(
    'Your orders',
    html`<div><h1>Your orders, ${name}</h1>${
      orders.length
        ? [...orders]
            .sort((one, other) => other.placedAt.localeCompare(one.placedAt))
            .map(
              (order) =>
                html`<h2>${orderName(order)}</h2><p>${order.lines.map(({ variant, quantity }) => html`${quantity} × ${variant.product.title}<br>`)}<span class="quiet">${order.placedAt.slice(0, 10)}, ${order.state}, ${priceTag(order.total)}</span></p>`,
            )
        : html`<p>You have not ordered anything yet.</p>`
    }</div>`,
  );
