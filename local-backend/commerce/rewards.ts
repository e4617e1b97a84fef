import type { Call, Reply } from '../http';
import { html } from '../shopify/checkout/html';
import { layout } from '../shopify/checkout/layout';
import { customerOf } from '../shopify/customers/sessions';
import type { Shop } from '../shopify/shop';

/** What a customer has collected, at the service that the app platform leads to. */
export function rewardsPage(shop: Shop, { query }: Call): Reply {
  const customer = customerOf(shop, query.get('accessToken') ?? '');
  return customer
    ? { body: layout('Rewards', html`<h1>${customer.firstName}, you have 120 coins.</h1>`) }
    : { status: 401, body: layout('Rewards', html`<p>Please log in again.</p>`) };
}
