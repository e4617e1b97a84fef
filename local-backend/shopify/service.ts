import values from '../../shop.json';
import { type Call, jsonOf, type Reply, routes, type Service } from '../http';
import { picture } from '../pictures';
import { film } from '../plovista/films';
import { answer, type Request } from './api';
import { checkout, thankYou } from './checkout/checkout';
import { notePage, ordersPage, thankYouPage } from './checkout/pages';
import { createShop } from './createShop';
import { displayName } from './customers/customer';
import { welcomeDemoCustomers } from './customers/demo';
import { growaveLogin } from './customers/growave';
import { readPass } from './customers/multipass';
import { passwordPage } from './customers/passwordPage';
import { customiser } from './customiser/customiser';
import { lineDesign } from './customiser/lineDesign';
import { pages } from './data/content';
import { keyOf } from './orders/order';
import type { Shop } from './shop';

/** The address that the shop is reached at. */
const urlOf = ({ origin }: Call) => `${origin}/shopify`;

const denied = (status: number, code: string): Reply => ({
  status,
  body: { errors: [{ message: '', extensions: { code } }] },
});

async function graphql(shop: Shop, call: Call): Promise<Reply> {
  const token = call.headers['x-shopify-storefront-access-token'];
  if (!token) return denied(403, 'FORBIDDEN');
  if (token !== values.storefrontToken) return denied(401, 'UNAUTHORIZED');
  const request: Partial<Request> | undefined = jsonOf(call);
  if (!request) return { status: 400, body: { errors: [{ message: 'The request is not JSON.' }] } };
  const { query, ...rest } = request;
  if (typeof query !== 'string')
    return { status: 400, body: { errors: [{ message: 'The request has no query.' }] } };
  return { body: await answer({ query, ...rest }, { shop, url: urlOf(call) }) };
}

/** The page of orders that a signed-in customer is led to with a pass. */
function account(shop: Shop, token: string): Reply {
  const email = readPass(token)?.email;
  const customer = shop.customers.find((known) => known.email === email);
  if (!customer)
    return { status: 403, body: notePage('Please sign in again', 'This link is not valid any more.') };
  return {
    body: ordersPage(
      displayName(customer),
      shop.orders.filter((order) => order.customer === customer),
    ),
  };
}

/** The page of one order, for whoever has its key. */
function orderStatus(shop: Shop, number: string, call: Call): Reply | undefined {
  const order = shop.orders.find(
    (placed) => String(placed.number) === number && keyOf(placed) === call.query.get('key'),
  );
  return order && { body: thankYouPage(order, urlOf(call)) };
}

const productPage = (shop: Shop, { handle }: Record<string, string>, call: Call): Reply =>
  customiser(
    shop.products.find((product) => product.handle === handle),
    urlOf(call),
    call,
    lineDesign(shop, call.query),
  );

/** What the web shop tells of a collection to whoever asks for `<handle>.json`. */
function collectionDocument(shop: Shop, file: string): Reply | undefined {
  const found = shop.collections.find(({ handle }) => file === `${handle}.json`);
  if (!found) return undefined;
  const { title, description, products } = found;
  return { body: { collection: { title, description, products_count: products.length } } };
}

/** A page of text, as the web shop has it. */
function textPage(handle: string): Reply | undefined {
  const [title, ...text] = (Object.hasOwn(pages, handle) && pages[handle]) || [];
  return title ? { body: notePage(title, ...text) } : undefined;
}

/** The demo shop: its Storefront API, files, checkout and letters. */
export function createShopify(): { shop: Shop; shopify: Service } {
  const now = new Date();
  const shop = createShop(now);
  welcomeDemoCustomers(shop, now);
  const shopify = routes({
    'POST /api/:version/graphql.json': (_, call) => graphql(shop, call),
    'POST /api/:version/graphql': (_, call) => graphql(shop, call),
    'GET /': () => ({ body: notePage('Halvorn', 'This is the demo shop. Its shelves are in the app.') }),
    'GET /products/:handle': (params, call) => productPage(shop, params, call),
    // The app writes a slash before the query.
    'GET /products/:handle/': (params, call) => productPage(shop, params, call),
    'GET /pages/:handle': ({ handle = '' }) => textPage(handle),
    'GET /collections/:file': ({ file = '' }) => collectionDocument(shop, file),
    'GET /files/:file': ({ file = '' }, { query, headers }) =>
      film(file, headers.range) ?? picture(file, query),
    'GET /cdn/shop/files/:file': ({ file = '' }, { query }) => picture(file, query),
    'GET /outbox': (_, call) => ({
      body: shop.outbox.map(({ path, ...letter }) => ({ ...letter, link: urlOf(call) + path })),
    }),
    'GET /cdn/shop/videos/:file': ({ file = '' }, { headers }) => film(file, headers.range),
    'GET /account/login/multipass/:token': ({ token = '' }) => account(shop, token),
    'GET /account/activate/:number/:token': (params, call) => passwordPage(shop, params, call),
    'POST /account/activate/:number/:token': (params, call) => passwordPage(shop, params, call),
    'POST /apps/ssw/lite2/auth/glogin': (_, call) => growaveLogin(shop, call),
    'GET /orders/:number': ({ number = '' }, call) => orderStatus(shop, number, call),
    'GET /checkouts/cn/:token': ({ token = '' }, call) => checkout(shop, token, urlOf(call), call),
    'POST /checkouts/cn/:token': ({ token = '' }, call) => checkout(shop, token, urlOf(call), call),
    'GET /checkouts/cn/:token/thank_you': ({ token = '' }, call) => thankYou(shop, token, urlOf(call)),
  });
  return { shop, shopify };
}

export const { shop, shopify } = createShopify();
