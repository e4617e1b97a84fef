/*
 * Serves pages that show an order under the title of reordering or editing, and a route that
 * cancels one. All of them look the order up by the number in the path; only cancelling changes
 * it.
 */
import { type Reply, routes } from './http';
import { html } from './shopify/checkout/html';
import { layout } from './shopify/checkout/layout';
import { numberIn } from './shopify/ids';
import { type Order, orderName } from './shopify/orders/order';
import { shop } from './shopify/service';

/**
 * Compares with the number inside the order's id, not with order.number.
 */
const findOrder = (number = '') => shop.orders.find(({ id }) => numberIn(id) === number);

function orderPage(order: Order | undefined, title: string): Reply {
  if (!order) return { status: 404, body: layout(title, html`<p>There is no such order.</p>`) };
  const lines = order.lines.map(
    ({ variant, quantity }) => html`<p>${quantity} × ${variant.product.title}, ${variant.title}</p>`,
  );
  return { body: layout(title, html`<div><h1>${title} ${orderName(order)}</h1>${lines}</div>`) };
}

/** Orders the same again, and cancels what has not been sent. */
export const orderEase = routes({
  'GET /reorder/:store/:number': ({ number }) => orderPage(findOrder(number), 'Order again'),
  'GET /order/cancel/:store/:number'({ number }) {
    const order = findOrder(number);
    // A missing order is refused here too. Cancelling twice gives 409 the second time, as the
    // state is then no longer "sewing".
    if (order?.state !== 'sewing') return { status: 409, body: { error: 'This order cannot be cancelled.' } };
    order.state = 'cancelled';
    return { body: { success: true } };
  },
});

export const orderEditor = routes({
  'GET /order-editor/:store/:number': ({ number }) => orderPage(findOrder(number), 'Edit order'),
});
