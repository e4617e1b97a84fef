import { rewardsPage } from './commerce/rewards';
import { routes } from './http';
import { gid } from './shopify/ids';
import { shop } from './shopify/service';

/** A loyalty service, with the page of the web store that shows members what they have collected. */
export const xeno = routes({
  'POST /loyalty_points/ajax/loyality_fetch_customer_ledger.php'(_, { body }) {
    const id = gid('Customer', new URLSearchParams(body).get('shopify_customerid') ?? '');
    const customer = shop.customers.find((candidate) => candidate.id === id);
    return customer ? { body: { success: true } } : { status: 404, body: { success: false } };
  },
  'GET /pages/rewards': (_, call) => rewardsPage(shop, call),
});
