/*
 * Answers the Storefront API's fields for orders and their lines from the plain `Order` record.
 * Statuses, parcels and refunds are not stored as such; they are worked out from `state`, `isPaid`
 * and `parcels` whenever a field is read. Amounts stay in paise until `money` writes them. Several
 * names for one amount share a function, so they cannot differ.
 */
import type {
  OrderCancelReason,
  OrderFinancialStatus,
  OrderFulfillmentStatus,
} from '@shopify/hydrogen-react/storefront-api-types';
import chunk from 'lodash/chunk';
import { lineAttributes } from '../cart/fields';
import { orderApplication } from '../cart/savings';
import { hasMetafields } from '../catalogue/metafields';
import { money } from '../money';
import { type PageArgs, page } from '../paging';
import type { Context } from '../shop';
import { keyOf, type Order, type OrderLine, orderName } from './order';
import { taxIn } from './place';

const isSent = ({ state }: Order) => state === 'shipped' || state === 'delivered';

function financialStatus({ state, isPaid }: Order): OrderFinancialStatus {
  // Cancellation is asked first, so a paid order that was cancelled reads `REFUNDED` and not
  // `PAID`.
  if (state === 'cancelled') return isPaid ? 'REFUNDED' : 'VOIDED';
  // A delivered order counts as paid even when `isPaid` is false; one that is only shipped stays
  // `PENDING`.
  return isPaid || state === 'delivered' ? 'PAID' : 'PENDING';
}

const fulfillmentStatus = (order: Order): OrderFulfillmentStatus =>
  isSent(order) ? 'FULFILLED' : 'UNFULFILLED';

const cancelReason = ({ state }: Order): OrderCancelReason | null =>
  state === 'cancelled' ? 'CUSTOMER' : null;

/** What was sent together, with the number that the carrier follows it by. */
export function parcelsOf(order: Order) {
  if (!isSent(order)) return [];
  // Lines that need no shipping go into no parcel, so an order of nothing else has no parcels even
  // once it is sent.
  const lines = order.lines.filter(({ variant }) => variant.requiresShipping);
  // Rounding up keeps the count within `order.parcels`: five lines for two parcels make 3 and 2,
  // and four lines for three make just 2 and 2. There are six letters for the numbers below, so
  // `parcels` must not exceed 6.
  return chunk(lines, Math.ceil(lines.length / order.parcels)).map((packed, index) => {
    const number = `BLU${order.number}${'ABCDEF'[index]}IN`;
    return { number, url: `https://track.bluebird.example/${number}`, lines: packed };
  });
}

const fulfillments = (order: Order) =>
  parcelsOf(order).map(({ lines, ...trackingInfo }) => ({
    trackingCompany: 'Bluebird Express',
    trackingInfo: [trackingInfo],
    fulfillmentLineItems: (args: PageArgs) =>
      page(
        lines.map((lineItem) => ({ lineItem, quantity: lineItem.quantity })),
        args,
      ),
  }));

/** Every offer of the order once, though each of its lines may have a part in it. */
const applications = ({ lines }: Order) =>
  [...new Set(lines.flatMap(({ savings }) => savings.map(({ offer }) => offer)))].map(orderApplication);

const total = (order: Order) => money(order.total);
const subtotal = (order: Order) => money(order.subtotal);
const shipping = ({ delivery }: Order) => money(delivery?.price ?? 0);
const tax = (order: Order) => money(taxIn(order.total));
/**
 * Follows the status, so only a paid order that was cancelled shows a refund, and then the full
 * total.
 */
const refunded = (order: Order) => money(financialStatus(order) === 'REFUNDED' ? order.total : 0);
const statusUrl = (order: Order, _args: unknown, { url }: Context) =>
  `${url}/orders/${order.number}?key=${keyOf(order)}`;

export const orderTypes = {
  Order: {
    ...hasMetafields,
    name: orderName,
    orderNumber: ({ number }: Order) => number,
    processedAt: ({ placedAt }: Order) => placedAt,
    canceledAt: (order: Order) => (cancelReason(order) ? order.placedAt : null),
    cancelReason,
    financialStatus,
    fulfillmentStatus,
    currencyCode: () => 'INR',
    shippingAddress: ({ address }: Order) => address ?? null,
    billingAddress: ({ address }: Order) => address ?? null,
    customAttributes: ({ attributes }: Order) => attributes,
    lineItems: ({ lines }: Order, args: PageArgs) => page(lines, args),
    // The `Set` tells offers apart by identity, so lines that share an offer must hold the same
    // object, or it is listed twice.
    discountApplications: (order: Order, args: PageArgs) => page(applications(order), args),
    // Gives a plain list, not a page. `first` may be null, which `slice` would take as 0 and
    // return nothing; undefined returns all.
    successfulFulfillments: (order: Order, { first }: PageArgs) =>
      fulfillments(order).slice(0, first ?? undefined),
    subtotalPrice: subtotal,
    subtotalPriceV2: subtotal,
    currentSubtotalPrice: subtotal,
    totalPrice: total,
    totalPriceV2: total,
    currentTotalPrice: total,
    originalTotalPrice: total,
    totalShippingPrice: shipping,
    totalShippingPriceV2: shipping,
    currentTotalShippingPrice: shipping,
    totalTax: tax,
    totalTaxV2: tax,
    currentTotalTax: tax,
    totalRefunded: refunded,
    totalRefundedV2: refunded,
    statusUrl,
    customerUrl: statusUrl,
  },
  OrderLineItem: {
    title: ({ variant }: OrderLine) => variant.product.title,
    currentQuantity: ({ quantity }: OrderLine) => quantity,
    customAttributes: lineAttributes,
    originalTotalPrice: (line: OrderLine) => money(line.subtotal),
    discountedTotalPrice: (line: OrderLine) => money(line.total),
    discountAllocations: ({ savings }: OrderLine) =>
      savings.map(({ offer, amount }) => ({
        allocatedAmount: money(amount),
        discountApplication: orderApplication(offer),
      })),
  },
};
