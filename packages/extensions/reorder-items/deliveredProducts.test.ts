/*
 * Checks how deliveredProducts flattens orders, parcels and lines into a list of distinct ids.
 */
import type { OrderEdge } from '@plovista/shopify/hooks/orders/orderRecords';
import { deliveredProducts } from './deliveredProducts';

/** An order of which these products have been sent. */
const order = (...parcels: (string | null)[][]) => {
  // A null id yields a line whose variant is null, as for a product that no longer exists.
  const lineOf = (id: string | null) => ({ lineItem: { variant: id && { product: { id } } } });
  const successfulFulfillments = parcels.map((ids) => ({ fulfillmentLineItems: { nodes: ids.map(lineOf) } }));
  return { node: { successfulFulfillments } } as unknown as OrderEdge;
};

test('each product that has been sent counts once, but for what the shop no longer has', () => {
  // Read in order this gives tie, null, shirt, belt, tie; the null and the second tie drop out.
  const orders = [order(['tie'], [null, 'shirt']), { node: {} }, order(['belt', 'tie'])];
  expect(deliveredProducts(orders)).toEqual(['tie', 'shirt', 'belt']);
});
