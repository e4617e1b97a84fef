import mapValues from 'lodash/mapValues';
import type { ActionRecord, UnknownRecord } from '../types';
import { redact } from './redact';

/*
 * What leaves the phone in reports. Records come along whole, and hold addresses, notes, gift card codes and what was
 * written for somebody else. So these lists say what goes out, and nothing else does.
 */

const words = (text: string) => text.trim().split(/\s+/);

/** Of an action: what was opened, chosen or bought, by its id. Its titles may be messages to the shopper. */
const actionFields = new Set(
  words(`
    action type params actions redirectAction buttonAction workflowId
    pageId screenName url surface referrer bannerName topic language country currency
    id handle node item product productId productHandle variant variantId quantity
    collectionId collectionHandle OPEN_COLLECTION_ID blogId orderId lineItemId
    lineItemsToAdd lineItemsToUpdate lineItemsToRemove
  `),
);

/** Of the products, bags, orders and answers that come along with an event. */
const contextFields = new Set([
  ...actionFields,
  ...words(`
    title name value values position index discount method data errors message code field
    vendor productType tags sku image src thumbnail onlineStoreUrl collection collections availableForSale
    totalInventory selectedOptions variants nodes edges
    price compareAtPrice priceRange minVariantPrice maxVariantPrice amount currencyCode total
    cart prevCart checkout order orderDetails orderNumber lines lineItem lineItems currentLineItemId merchandise
    cost estimatedCost totalPrice totalAmount total_quantity cartValueBeforeCoupon cartValueAfterCoupon
    customer eventParams items blockClientId blockAttributes __plovista_analytics
    blockLabel resourceId resourceName notification messageId sentTime body appState
  `),
]);

const isContextField = (name: string) =>
  contextFields.has(name) || /^(item|variant|product|collection|promotion|creative)_/.test(name);

export const reportedAction = (action: ActionRecord): ActionRecord =>
  redact(action, (name) => actionFields.has(name));

/** What an event comes with, for whoever wants to know more than its parameters. */
export const reportedContext = <T>(context: T): T => redact(context, isContextField);

/** Filters that were chosen, which come from the shop's own list, under names of its own. */
const whole = ['filterItem'];

/** Whoever reports an event has named its parameters one by one. Only the records in them need a look. */
export const reportedParams = (params: UnknownRecord = {}): UnknownRecord =>
  redact(
    mapValues(params, (value, name) =>
      typeof value === 'object' && !whole.includes(name) ? reportedContext(value) : value,
    ),
  );
