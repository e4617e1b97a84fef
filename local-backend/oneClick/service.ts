import { decode } from 'js-base64';
import { type Call, type Reply, routes } from '../http';
import { goodsIn } from '../shopify/cart/cart';
import { faultInSale } from '../shopify/checkout/checkout';
import { contentOf, summary } from '../shopify/checkout/pages';
import { keyOf } from '../shopify/orders/order';
import { placeOrder } from '../shopify/orders/place';
import { shop } from '../shopify/service';
import { bankPage, bankResultPage, checkoutPage, emptyPage, waitingPage } from './pages';

const shopUrl = ({ origin }: Call) => `${origin}/shopify`;

/** What the app tells the page. Base64 has a "+", which a query reads as a blank. */
function readInfo({ query }: Call): { storeData?: { cartId?: string } } {
  const info = query.get('storeInfo') ?? '';
  return JSON.parse(decode(info.replaceAll(' ', '+')) || '{}');
}

function showCheckout(call: Call): Reply {
  const id = readInfo(call).storeData?.cartId;
  if (id === undefined) return { body: waitingPage };
  const cart = shop.carts.get(id);
  return { body: cart && goodsIn(cart).length ? checkoutPage(cart, shopUrl(call)) : emptyPage };
}

/** Sells a cart, and tells of the order as the service's SDK hands it on. */
function sell(call: Call): Reply {
  const form: Record<string, string> = Object.fromEntries(new URLSearchParams(call.body));
  const { cart: id = '', email = '' } = form;
  const cart = shop.carts.get(id);
  const fault =
    cart && goodsIn(cart).length ? faultInSale(cart, form) : 'This bag is empty or has been forgotten.';
  if (!cart || fault) {
    const news = cart && { shown: contentOf(cart), summary: summary(cart, shopUrl(call)).text };
    return { status: 422, body: { error: fault, ...news } };
  }
  const order = placeOrder(shop, cart, { email, isPaid: true });
  const [graphqlOrderId] = order.id.split('?');
  const checkoutUrl = `${shopUrl(call)}/orders/${order.number}?key=${keyOf(order)}`;
  return { body: { orderSuccessBody: { checkoutUrl, graphqlOrderId, email } } };
}

/** A one-click checkout, with a bank that wants to know who pays. */
export const oneClick = routes({
  'GET /app/plovista-kwik-checkout.html': (_, call) => showCheckout(call),
  'POST /orders': (_, call) => sell(call),
  'GET /bank': () => ({ body: bankPage }),
  'GET /bank/:result': () => ({ body: bankResultPage }),
});
