import values from '../../shop.json';
import type { Call, Reply, Service } from '../http';
import { answer, type Request } from './api';
import { checkout } from './checkout/checkout';
import { notePage, ordersPage, thankYouPage } from './checkout/pages';
import { displayName } from './customers/customer';
import { welcomeDemoCustomers } from './customers/demo';
import { readPass } from './customers/multipass';
import { draw } from './drawing/draw';
import { keyOf } from './orders/order';
import { createShop, type Shop } from './shop';

/** The short name that the backend serves this shop under. */
const mountedAt = '/shopify';

const denied = (status: number, code: string): Reply => ({
  status,
  body: { errors: [{ message: '', extensions: { code } }] },
});

async function graphql(shop: Shop, url: string, { headers, body }: Call): Promise<Reply> {
  const token = headers['x-shopify-storefront-access-token'];
  if (!token) return denied(403, 'FORBIDDEN');
  if (token !== values.storefrontToken) return denied(401, 'UNAUTHORIZED');
  let request: Partial<Request>;
  try {
    request = JSON.parse(body) as Partial<Request>;
  } catch {
    return { status: 400, body: { errors: [{ message: 'The request is not JSON.' }] } };
  }
  const { query, ...rest } = request;
  if (typeof query !== 'string')
    return { status: 400, body: { errors: [{ message: 'The request has no query.' }] } };
  return { body: await answer({ query, ...rest }, { shop, url }) };
}

/** A picture, in the size that its name or the query asks for; the last wish counts. */
function file({ path, query }: Call): Reply | undefined {
  const [, name, widthMark, heightMark] =
    /^\/(?:cdn\/shop\/)?files\/([\w-]+?)(?:_(\d*)x(\d*))?\.(?:jpe?g|png|svg|webp)$/.exec(path) ?? [];
  if (!name) return undefined;
  const side = (wish: string, mark?: string) => Number(query.getAll(wish).at(-1) ?? mark) || undefined;
  const size = {
    width: side('width', widthMark),
    height: side('height', heightMark),
    crop: query.has('crop'),
  };
  return {
    headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=3600' },
    body: draw(name, size),
  };
}

/** The page of orders that a signed-in customer is led to with a pass. */
function account(shop: Shop, path: string): Reply | undefined {
  const [, token] = /^\/account\/login\/multipass\/([\w-]+)$/.exec(path) ?? [];
  if (!token) return undefined;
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
function orderStatus(shop: Shop, url: string, { path, query }: Call): Reply | undefined {
  const [, number] = /^\/orders\/(\d+)$/.exec(path) ?? [];
  const order = shop.orders.find(
    (placed) => String(placed.number) === number && keyOf(placed) === query.get('key'),
  );
  return order && { body: thankYouPage(order, url) };
}

/** The demo shop: its Storefront API, files, checkout and letters. */
export function createShopify(): { shop: Shop; shopify: Service } {
  const now = new Date();
  const shop = createShop(now);
  welcomeDemoCustomers(shop, now);
  const shopify: Service = (call) => {
    const { method, path, origin } = call;
    const url = `${origin}${mountedAt}`;
    if (method === 'POST' && /^\/api\/[^/]+\/graphql(\.json)?$/.test(path)) return graphql(shop, url, call);
    if (path === '/')
      return { body: notePage('Halvorn', 'This is the demo shop. Its shelves are in the app.') };
    if (path === '/outbox')
      return { body: shop.outbox.map(({ path: to, ...letter }) => ({ ...letter, link: url + to })) };
    return file(call) ?? account(shop, path) ?? orderStatus(shop, url, call) ?? checkout(shop, url, call);
  };
  return { shop, shopify };
}

export const { shop, shopify } = createShopify();
