import { type Call, jsonListOf, type Reply, type RouteTable } from '../http';
import { numberIn } from '../shopify/ids';
import type { Shop } from '../shopify/shop';
import { dateOf, daysFrom } from '../shopify/time';
import { isFromApp } from './isFromApp';

/** Parcels leave from Mumbai. Codes that begin with the same digit are in one region. */
const daysOnTheRoad = (pincode: string) => (pincode.startsWith('4') ? 1 : 3);

/** When a garment arrives or, as long as nobody knows where to, when it leaves. */
function estimate(shop: Shop, number: string, pincode: string) {
  const product = shop.products.find(({ id }) => numberIn(id) === number);
  if (!product) return [];
  const days = Number(product.metafields['custom.product_tat'] ?? 1);
  const isKnown = /^[1-9]\d{5}$/.test(pincode);
  return {
    shopifyProductId: number,
    customerDeliveryDays: isKnown ? days + daysOnTheRoad(pincode) : 0,
    customerShipByDays: dateOf(daysFrom(new Date(), days)),
  };
}

function answer(shop: Shop, call: Call, numbers: string[]): Reply {
  if (!isFromApp(call)) return { status: 401, body: { success: false } };
  const pincode = call.query.get('customerPincode') ?? '';
  const tatDetails = numbers.flatMap((number) => estimate(shop, number, pincode));
  return { body: { success: tatDetails.length > 0, tatDetails } };
}

/** In how many days garments reach a postal code. */
export const deliveryRoutes = (shop: Shop): RouteTable => ({
  'POST /order-module/getTat': (_, call) =>
    answer(
      shop,
      call,
      jsonListOf<{ productId: unknown }>(call).map(({ productId }) => String(productId)),
    ),
  'GET /order-module/getTat': (_, call) => answer(shop, call, [call.query.get('shopifyProductId') ?? '']),
});
