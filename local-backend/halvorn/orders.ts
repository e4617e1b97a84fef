import values from '../../shop.json';
import { type Call, jsonListOf, type Reply, type RouteTable } from '../http';
import { parcelsOf } from '../shopify/orders/fields';
import { type Order, type OrderLine, orderName } from '../shopify/orders/order';
import type { Shop } from '../shopify/shop';
import { dateOf, daysFrom } from '../shopify/time';
import { isFromApp } from './isFromApp';
import { retailerId } from './retailerId';

const colours: Readonly<Record<string, string>> = {
  SHIPPED: '#1F5FA8',
  DELIVERED: '#2E7D4F',
  'READY AT STORE': '#2E7D4F',
  CANCELLED: '#6B6B6B',
};
const colourOfWork = '#9A5518';

/** Garments of one order are sewn one after another. */
const steps = ['STITCHING', 'CUTTING', 'WAITING FOR CLOTH'];

const timeOf = ({ attributes }: OrderLine) => attributes.find(({ key }) => key === '_timestamp')?.value;

const policy = `https://${values.webDomain}/pages/alterations-exchanges-refunds`;

function shippingOf(order: Order, line: OrderLine, status: string) {
  if (status === 'CANCELLED') return { message: '' };
  if (status === 'READY AT STORE') return { message: 'Your garment waits for you at our Bandra store' };
  const place = parcelsOf(order).findIndex(({ lines }) => lines.includes(line));
  const parcel = parcelsOf(order)[place];
  if (!parcel) {
    const days = Number(line.variant.product.metafields['custom.product_tat'] ?? 1);
    const shippingDate = dateOf(daysFrom(new Date(order.placedAt), days));
    return { message: 'Estimated Shipping by ', shippingDate };
  }
  const awbNo = `88${order.number}${place + 1}`;
  const number = `<div class="awb-wrapp"><a href="${parcel.url}">${awbNo}</a></div>`;
  const message =
    status === 'DELIVERED'
      ? `<span>Not quite right? Read about <a href="${policy}">alterations and exchanges</a></span>`
      : `<span>Sent with Bluebird Express, AWB no.</span> ${number}`;
  return { awbNo, trackingUrl: parcel.url, message };
}

/** Whose fit the customer has accepted, by the ids of the records. */
type Confirmed = ReadonlySet<string>;

/** One record for each garment. Only what was bought in the app tells its garments apart by their time. */
function recordsOf(order: Order, confirmed: Confirmed) {
  const garments = order.lines
    .filter(({ variant }) => variant.requiresShipping)
    .flatMap((line) => Array.from({ length: line.quantity }, () => line));
  const isOnline = garments.every(timeOf);
  const stateOf = (index: number) => {
    if (order.onTrial) return order.onTrial[index] ?? 'SHIPPED';
    if (order.state !== 'sewing') return order.state.toUpperCase();
    return steps[Math.min(index, steps.length - 1)] ?? '';
  };
  return garments.map((line, index) => {
    const id = `${order.number}-${index + 1}`;
    const status = stateOf(index);
    return {
      id,
      store: isOnline ? 'Ririz Uzeviz' : 'Bandra',
      sku: line.variant.sku,
      timestamp: timeOf(line),
      param: index + 1,
      status,
      hexCode: colours[status] ?? colourOfWork,
      isTrial: order.onTrial !== undefined,
      isTrialConfirmed: confirmed.has(id),
      customizedAttributes: [],
      ...shippingOf(order, line, status),
    };
  });
}

export function orderRoutes(shop: Shop): RouteTable {
  const confirmed = new Set<string>();

  const productStatus = (name: string): Reply => {
    const order = shop.orders.find((placed) => retailerId(placed) === name);
    return {
      body: order ? { success: true, data: recordsOf(order, confirmed) } : { success: false, data: [] },
    };
  };

  /** All of them or, if one is not on trial in this order, none. */
  const confirmTrial = (call: Call): Reply => {
    const order = shop.orders.find((placed) => orderName(placed) === call.query.get('remoteOrderNumber'));
    const onTrial = order?.onTrial ? recordsOf(order, confirmed).map(({ id }) => id) : [];
    const ids = jsonListOf(call).map(String);
    const success = ids.length > 0 && ids.every((id) => onTrial.includes(id));
    if (success) for (const id of ids) confirmed.add(id);
    return { body: { success } };
  };

  return {
    'GET /order-module/v2/getShopiy/ProductStatus/:order': ({ order = '' }, call) =>
      isFromApp(call) ? productStatus(order) : { status: 401 },
    'PUT /order-module/order-product/confirmTrial': (_, call) =>
      isFromApp(call) ? confirmTrial(call) : { status: 401 },
  };
}
