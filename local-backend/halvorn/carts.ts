import { type Call, jsonOf, type Reply, type RouteTable } from '../http';
import type { Shop } from '../shopify/shop';
import { isFromApp } from './isFromApp';
import { retailerId } from './retailerId';

const refusal = (errorCode: string, message: string): Reply => ({ body: { error: { errorCode, message } } });

/** Notes with a customer which cart is theirs, so that each of their phones finds it. */
function keepCart(shop: Shop, call: Call): Reply {
  if (!isFromApp(call)) return refusal('403', 'Not from the app');
  const { customerIdentifier, cartId } = jsonOf(call) ?? {};
  const owner = shop.customers.find((customer) => retailerId(customer) === customerIdentifier);
  if (!owner) return refusal('404', 'Unknown customer');
  if (!String(cartId).startsWith('gid://shopify/Cart/')) return refusal('400', 'This is no cart');
  owner.metafields = { ...owner.metafields, 'custom.cart_id': String(cartId) };
  return { body: { success: { cartId } } };
}

export const cartRoutes = (shop: Shop): RouteTable => ({
  'POST /sizing/v4/updateCartMetadata': (_, call) => keepCart(shop, call),
});
