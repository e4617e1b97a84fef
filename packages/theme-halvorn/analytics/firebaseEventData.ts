import { getUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import omit from 'lodash/omit';
import { getAppInstanceId, getStorePincode } from '../cache';
import {
  addedItem,
  cartItem,
  coloursOf,
  missing,
  productItem,
  purchasedItem,
  removedItem,
  variantTitle,
  wholePrice,
} from './items';
import { reportPromotion } from './reportPromotion';
import type { EventObject, TrackedEvent } from './trackedEvent';
import { setUserLogoutUserProperties } from './userProperties';

/** Who did it, and where. */
function commonParams(eventName: string): UnknownRecord {
  const id = numericId(getUser()?.id);
  const isCustomer = /^\d+$/.test(id);
  return {
    // The search for a pincode has its own.
    ...(eventName !== 'Pincode_Search' && { Pincode: getStorePincode() || missing }),
    Client_ID_event: getAppInstanceId() ?? '',
    user_type_event: isCustomer ? 'logged in' : 'guest',
    User_ID_event: isCustomer ? id : missing,
  };
}

function reportBanner({ blockAttributes, blockClientId }: EventObject): void {
  const { blockLabel, resourceName } = blockAttributes?.__plovista_analytics ?? {};
  if (!blockLabel || !resourceName) return;
  reportPromotion({
    promotion_id: blockClientId,
    promotion_name: resourceName,
    creative_name: blockLabel,
    creative_slot: resourceName,
  });
}

type Rule = (params: UnknownRecord, event: EventObject) => UnknownRecord;

const withoutCategory = (params: UnknownRecord) => omit(params, 'eventCategory');

/** What each event of Firebase's says besides. */
const rules: Record<string, Rule> = {
  view_item(params, { product, referrer }) {
    const [first] = [coloursOf(product ?? {})].flat();
    const item = productItem(product, {
      item_list_id: referrer?.name || missing,
      item_list_name: referrer?.title || missing,
      item_category5: first ?? missing,
      item_variant: variantTitle(product?.variants?.edges[0]?.node.title),
      price: params.value,
    });
    return { ...withoutCategory(params), items: [item], currency: 'INR' };
  },
  add_to_cart: (params, { product, variant, customAttributes }) => ({
    ...withoutCategory(params),
    items: [addedItem(product, variant, customAttributes, params.value)],
    currency: 'INR',
  }),
  remove_from_cart(params, { product, variant, prevCart, currentLineItemId }) {
    const line = prevCart?.lineItems?.edges.find(({ node }) => node.id === currentLineItemId);
    return {
      ...withoutCategory(params),
      items: [removedItem(product, variant, line?.node.customAttributes)],
      currency: 'INR',
      value: wholePrice((variant?.node ?? variant)?.price),
    };
  },
  view_cart: (params, { lineItems }) => ({ ...params, items: lineItems?.edges.map(cartItem) }),
  begin_checkout: (params, { cart }) => ({
    ...params,
    items: cart?.lineItems?.edges.map(cartItem),
    coupon: missing,
  }),
  purchase: (params, { cart }) => ({
    ...params,
    items: cart?.lineItems?.edges.map(purchasedItem),
    tax: missing,
    shipping: missing,
    coupon: missing,
  }),
  user_logged_out(params) {
    void setUserLogoutUserProperties();
    return params;
  },
  plovista_block_click(params, event) {
    reportBanner(event);
    return params;
  },
};

/** Puts what Firebase gets into the words of the retailer's reports. It answers at once, as nobody waits for it. */
export function firebaseEventData({ eventName, params, eventObject }: TrackedEvent) {
  const common = { ...omit(params, 'user_id'), ...commonParams(eventName) };
  const rule = Object.hasOwn(rules, eventName) ? rules[eventName] : undefined;
  try {
    return { eventName, params: rule?.(common, eventObject ?? {}) ?? common };
  } catch (error) {
    console.error(`What happened at "${eventName}" could not be told in full`, error);
    return { eventName, params: common };
  }
}
