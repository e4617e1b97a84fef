import values from '../../shop.json';
import type { Call, Reply, RouteTable } from '../http';
import { parcelsOf } from '../shopify/orders/fields';
import type { Order, OrderLine } from '../shopify/orders/order';
import type { Shop } from '../shopify/shop';
import { dateOf, daysFrom } from '../shopify/time';

const colours = { sewing: '#B5651D', shipped: '#1F5FA8', delivered: '#2E7D4F', cancelled: '#8A8A8A' };

/** Garments of one order are sewn one after another. */
const steps = ['STITCHING', 'CUTTING', 'WAITING FOR CLOTH'];

const numberOf = ({ id }: Order) => /(\d+)(\?|$)/.exec(id)?.[1];
const timeOf = ({ attributes }: OrderLine) => attributes.find(({ key }) => key === '_timestamp')?.value;

function shippingOf(order: Order, line: OrderLine) {
  const parcel = parcelsOf(order).find(({ lines }) => lines.includes(line));
  if (parcel) return { awbNo: parcel.number, trackingUrl: parcel.url, message: 'Sent with Bluebird Express' };
  if (order.state === 'cancelled') return { message: '' };
  const days = Number(line.variant.product.metafields['custom.product_tat'] ?? 1);
  const shippingDate = dateOf(daysFrom(new Date(order.placedAt), days));
  return { message: 'Estimated Shipping by ', shippingDate };
}

/** One record for each garment. Only what was bought in the app tells its garments apart by their time. */
function recordsOf(order: Order) {
  const garments = order.lines
    .filter(({ variant }) => variant.requiresShipping)
    .flatMap((line) => Array.from({ length: line.quantity }, () => line));
  const isOnline = garments.every(timeOf);
  return garments.map((line, index) => ({
    id: `${order.number}-${index + 1}`,
    store: isOnline ? 'Ririz Uzeviz' : 'Bandra',
    sku: line.variant.sku,
    timestamp: timeOf(line),
    param: index + 1,
    status: order.state === 'sewing' ? steps[Math.min(index, steps.length - 1)] : order.state.toUpperCase(),
    hexCode: colours[order.state],
    isTrial: false,
    isTrialConfirmed: false,
    customizedAttributes: [],
    ...shippingOf(order, line),
  }));
}

function productStatus(shop: Shop, name: string, call: Call): Reply {
  if (call.headers.requesttoken !== values.retailer.token) return { status: 401 };
  const order = shop.orders.find((placed) => `IN-${numberOf(placed)}` === name);
  return { body: order ? { success: true, data: recordsOf(order) } : { success: false, data: [] } };
}

export const orderRoutes = (shop: Shop): RouteTable => ({
  'GET /order-module/v2/getShopiy/ProductStatus/:order': ({ order = '' }, call) =>
    productStatus(shop, order, call),
});
