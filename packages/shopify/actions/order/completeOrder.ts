import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { readRecord } from '@plovista/core/hooks/sent';
import { log, logError } from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { isFromStranger } from '@plovista/core/template/outside';
import type { ActionHandler, HandleAction, UnknownRecord } from '@plovista/core/types';
import type { Order } from '@shopify/hydrogen-react/storefront-api-types';
import { goodsOf } from '../../data/cart/hasGoods';
import { noteBagPaid } from '../../data/cart/past/soldCarts';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';
import { clearCart, shopifyCartToLegacyCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { toNumber } from '../../data/format/money';
import { shopifyIdHelper } from '../../data/format/shopifyId';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { clearBuyNowCart, getBuyNowCart } from '../checkout/buyNowCart';
import { NavigationAction } from '../navigation/NavigationAction';

/** What the checkout sheet tells of an order. */
interface OrderDetails {
  id: string;
  cart?: {
    token?: string;
    lines?: unknown[];
    price?: { total?: { amount?: number; currencyCode?: string } };
  };
  paymentMethods?: { details?: { currency?: string } }[];
}

interface OrderName {
  id?: string;
  name?: string;
  orderNumber?: number | string;
}

/** What was bought: an order, or a cart that says in `order` which one it has become. */
type Purchase = OrderName & {
  totalPrice?: { amount?: unknown; currencyCode?: string };
  lineItems?: { edges: unknown[] };
  order?: OrderName | null;
};

/** The cart of a product that was bought at once, if the order is for that one. */
function takeBuyNowCart(details?: OrderDetails): ShopifyCart | undefined {
  const cart = getBuyNowCart();
  if (!cart?.id.includes(details?.cart?.token ?? '')) return undefined;
  // The sheet tells of an order once, a thank-you page each time that it is shown.
  if (details) clearBuyNowCart();
  return cart;
}

/** The cart that was paid. When that is the bag, it is empty from now on, whatever becomes of the reports. */
function takePaidCart(action: object, details?: OrderDetails): LegacyCart {
  const single = takeBuyNowCart(details);
  const cart = goodsOf(shopifyCartToLegacyCart(single));
  if (single) return cart;
  // A push message, say, can tell of an order that nobody has placed, and what is noted as paid comes back on no phone.
  if (isFromStranger(action) || noteBagPaid()) clearCart();
  return cart;
}

function openThankYouPage(orderId: string | undefined, handleAction: HandleAction): void {
  if (!getExtensionAsBoolean('shopify', 'enable_native_thankyou_page')) return;
  handleAction(NavigationAction.openThankYouPage({ orderId })).catch(logError);
}

const standIn = (id: string | undefined): OrderName => {
  const number = shopifyIdHelper(id, true);
  return { id, name: number, orderNumber: number };
};

function paramsOfDetails({ id, cart, paymentMethods }: OrderDetails): UnknownRecord {
  const { name: order_name, orderNumber: order_number } = standIn(id);
  return {
    id,
    currency: paymentMethods?.[0]?.details?.currency,
    total_amount: cart?.price?.total?.amount,
    products_count: cart?.lines?.length,
    order_id: id,
    order_number,
    order_name,
  };
}

function paramsOfPurchase({ order, ...purchase }: Purchase): UnknownRecord {
  const { id, name, orderNumber } = order ?? purchase;
  return {
    id: purchase.id,
    currency: purchase.totalPrice?.currencyCode,
    total_amount: toNumber(purchase.totalPrice?.amount),
    products_count: purchase.lineItems?.edges.length,
    ...(id && { order_id: id }),
    ...(orderNumber && { order_number: orderNumber }),
    ...(name && { order_name: name }),
  };
}

function reportDetails(orderDetails: OrderDetails, cart: LegacyCart): void {
  const params = paramsOfDetails(orderDetails);
  params.currency ??= orderDetails.cart?.price?.total?.currencyCode;
  const context = { cart: { ...cart, order: standIn(orderDetails.id) }, orderDetails: redact(orderDetails) };
  analytics.track('checkout_completed', params, context);
  log('#SET_ORDER_COMPLETE checkout_completed params  ==>', params);
}

export interface CompletionParams {
  orderDetails?: OrderDetails;
  /** Of an order that a checkout page reports: its number, and the key that opens it. */
  orderID?: unknown;
  orderKey?: unknown;
  checkout?: Purchase;
}

async function findOrder(orderID: unknown, orderKey: unknown): Promise<Order | undefined> {
  if (!orderID || !orderKey) return undefined;
  const orderId = `gid://shopify/Order/${orderID}?key=${orderKey}`;
  try {
    return (await runShopifyMethod<{ node?: Order | null }>('orderById', { orderId }))?.node ?? undefined;
  } catch (error) {
    logError('The completed order could not be loaded', error);
    return undefined;
  }
}

/** Carts and orders whose completion has been told. A thank-you page that shows again is no further order. */
const reportedCompletionIds = new Set<string>();

declare module '@plovista/core/hooks/points' {
  interface Events {
    orderComplete: (event: { cart?: Purchase }) => void;
  }
}

function reportPurchase(purchase: Purchase): void {
  const params = paramsOfPurchase(purchase);
  if (purchase.id && !reportedCompletionIds.has(purchase.id)) {
    reportedCompletionIds.add(purchase.id);
    emitEvent('orderComplete', { cart: purchase });
    analytics.track('checkout_completed', params, { cart: purchase });
  }
  log('#SET_ORDER_COMPLETE checkout_completed params  ==>', params);
}

/** An order was placed, as the checkout sheet, a checkout page or a plug-in tells it. */
export const setOrderComplete: ActionHandler<'SET_ORDER_COMPLETE'> = async (action, { handleAction }) => {
  const { params = {} } = action;
  const { orderID, orderKey } = params;
  const orderDetails = readRecord(params.orderDetails);
  const checkout = readRecord(params.checkout);
  const cart = takePaidCart(action, orderDetails);
  try {
    if (orderDetails) {
      reportDetails(orderDetails, cart);
      return;
    }
    const order = await findOrder(orderID, orderKey);
    openThankYouPage(order?.id ?? checkout?.order?.id, handleAction);
    reportPurchase(checkout ?? order ?? (orderID ? cart : { ...cart, order: standIn(cart.id) }));
  } catch (error) {
    logError('#SET_ORDER_COMPLETE error  ==>', error);
  }
};

/** The shorter form, for whoever has the sheet's details. */
export const setOrderCompleteV2: ActionHandler<'SET_ORDER_COMPLETE_V2'> = (action, { handleAction }) => {
  const { params = {} } = action;
  const orderDetails = readRecord(params.orderDetails);
  const cart = takePaidCart(action, orderDetails);
  try {
    if (!orderDetails) throw new Error('There are no details');
    analytics.track('checkout_completed', paramsOfDetails(orderDetails), { cart });
    openThankYouPage(orderDetails.id, handleAction);
  } catch (error) {
    logError('orderDetails Error in SET_ORDER_COMPLETE_V2', error);
  }
};
