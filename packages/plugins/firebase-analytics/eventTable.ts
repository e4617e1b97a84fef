/*
 * Turns the app's own events into the names and parameters that go to Firebase. An event's name is
 * looked up in eventTable: a null entry drops it, while a Mapping gives the new name and a params
 * function that builds the report from the event's parameters and context. A params function that
 * returns undefined drops the event too. Item ids, prices and screen names come from the helpers
 * of items and screenNames, so the entries only put them together.
 */
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { decimal, lineItemsOf, numericItemId, productItem } from './items';
import { getScreenName } from './screenNames';

type Bag = Pick<LegacyCart, 'lineItems'>;

/** What an event comes with. The view of a bag comes with the bag itself. */
export interface EventContext extends Partial<Bag> {
  /**
   * Either the id itself or a record that holds it under pageId; screenOf takes both.
   */
  pageId?: unknown;
  /**
   * The checkout events read the bag from here, view_cart from lineItems on the context itself.
   */
  cart?: Bag;
}

/**
 * One row of the table. Without params the event goes out with no parameters of its own; without
 * isBare the filters do get its context.
 */
interface Mapping {
  /** The event's name at Firebase. */
  event: string;
  /** Its parameters there. Nothing means that there is nothing to report. */
  params?: (params: UnknownRecord, context: EventContext) => UnknownRecord | undefined;
  /** Filters do not get the context of this one. */
  isBare?: boolean;
}

const asItIs = (event: string): Mapping => ({ event, params: (params) => params });

/** A tap that reports name by a screen and an action of its own. */
const click = (
  event: string,
  eventCategory: string,
  eventAction: string,
  more: (params: UnknownRecord) => UnknownRecord,
): Mapping => ({
  event,
  // What more returns is spread last, so a key of the same name there would win over the category
  // or action.
  params: (params) => ({ eventCategory, eventAction, ...more(params) }),
  isBare: true,
});

/** Events about one product name their page in a record. */
const screenOf = ({ pageId }: EventContext) => getScreenName(isRecord(pageId) ? pageId.pageId : pageId) ?? '';

/**
 * Drops every falsy value, thus 0 and false as well as '', null and undefined.
 */
const withoutEmpty = (params: UnknownRecord): UnknownRecord =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value));

/**
 * The event's value is the plain price, but the item's price prefers variant_price: with 999 and
 * '1200.50' the event says 999 and its item 1200.5.
 */
const aboutProduct: Mapping['params'] = (params, context) => ({
  value: params.price,
  currency: params.currency,
  eventCategory: screenOf(context),
  items: [productItem(params)],
});

const withItemIds = (items: unknown): unknown[] =>
  Array.isArray(items)
    ? items.map((item) => ({ ...item, item_id: numericItemId(item.item_id, item.variant_id) }))
    : [];

/** The shop chooses which of its order's names Firebase knows it by. */
function transactionId({ order_name, order_id, order_number }: UnknownRecord): unknown {
  // Read anew for each order, so a changed setting counts from the next purchase on.
  const choice = getExtensionConfig('shopify', 'firebase_purchase_event_transaction_id');
  if (choice === 'order_name') return order_name;
  // Any other choice, or none, ends at order_number.
  return choice === 'order_id' ? shopifyIdHelper(order_id, true) : order_number;
}

/**
 * Keeps a missing id undefined, where String alone would report the word 'undefined' or 'null'.
 */
const textOf = (value: unknown) => (value === undefined || value === null ? undefined : String(value));

/** The text that Firebase keeps of a filter; nothing for one that can't be written. */
function filterText(item: unknown): string | undefined {
  // JSON.stringify throws on circular data and on BigInt values.
  try {
    const text = JSON.stringify(item);
    // The text is undefined for an undefined item or a function, hence the check. The hyphens
    // count towards the 100: a JSON text of 98 characters keeps both, a longer one loses the
    // closing one.
    return text && `-${text}-`.slice(0, 100);
  } catch {
    return undefined;
  }
}

/** The app's events by name, and what Firebase's reports expect in their place. Null keeps an event back. */
export const eventTable: Record<string, Mapping | null> = {
  free_gift_applied: asItIs('free_gift_applied'),
  in_app_review_try: asItIs('in_app_review_try'),
  in_app_review_success: asItIs('in_app_review_success'),
  in_app_review_fail: asItIs('in_app_review_fail'),
  track: asItIs('track'),

  plovista_block_click: {
    event: 'plovista_block_click',
    params: (params) =>
      withoutEmpty({
        content_type: params.blockType,
        content_id: params.blockId,
        content_name: params.blockLabel,
        content_variant: params.resourceId,
        content_list_id: params.parentId,
        content_list_name: params.parentName,
        resource_url: params.resourceUrl,
        resource_name: params.resourceName,
      }),
  },

  product_viewed: { event: 'view_item', params: aboutProduct },
  product_added_to_wishlist: { event: 'add_to_wishlist', params: aboutProduct },
  product_added_to_cart: {
    event: 'add_to_cart',
    // Only a missing quantity becomes 1; a quantity of 0 stays 0.
    params: (params, context) => ({
      value: params.price,
      currency: params.currency,
      collection_id: params.collectionId,
      search_term: params.searchQuery,
      eventCategory: screenOf(context),
      items: [{ ...productItem(params), quantity: params.quantity ?? 1 }],
    }),
  },
  remove_from_cart: {
    event: 'remove_from_cart',
    // The variant's price and currency are just the fallback for the event's value, the reverse of
    // the order in productItem. A missing quantity gets no default here.
    params: (params, context) => ({
      value: params.price ?? params.variant_price,
      currency: params.currency ?? params.variant_currency,
      eventCategory: screenOf(context),
      items: [{ ...productItem(params), quantity: params.quantity }],
    }),
  },
  product_removed_from_wishlist: {
    event: 'RemoveFromWishlist',
    params: (params, context) => ({
      eventCategory: screenOf(context),
      eventAction: 'Remove From Wishlist clicks',
      product_name: params.item_name,
    }),
    isBare: true,
  },

  collection_view: null,
  view_item_list: {
    event: 'view_item_list',
    params: (params) => ({ ...params, items: withItemIds(params.items) }),
  },
  view_cart: {
    event: 'view_cart',
    // Without line items there is no report. A bag with no lines still gives one, with an empty
    // items list, because its lineItems is an object all the same.
    params: ({ currency, total_price }, { lineItems }) =>
      lineItems && { currency, value: decimal(total_price), items: lineItemsOf(lineItems) },
  },
  checkout_started: {
    event: 'begin_checkout',
    params: ({ currency, total_amount }, { cart }) =>
      cart && { currency, value: decimal(total_amount), items: lineItemsOf(cart.lineItems) },
  },
  checkout_completed: {
    event: 'purchase',
    params: (params, { cart }) =>
      cart && {
        currency: params.currency,
        value: decimal(params.total_amount),
        userAgent: 'Plovista',
        transaction_id: textOf(transactionId(params)),
        items: lineItemsOf(cart.lineItems),
      },
  },

  user_login: { event: 'user_logged_in', isBare: true },
  user_logout: { event: 'user_logged_out', isBare: true },
  user_register: { event: 'sign_up', isBare: true },

  'cart.applycoupon': {
    event: 'ApplyCouponCode',
    params: ({ category, couponCode }) => ({
      eventCategory: category || '',
      eventAction: 'Apply Coupon Code',
      couponCode,
    }),
    isBare: true,
  },
  product_search: { event: 'search', params: ({ query }) => ({ search_term: query }), isBare: true },
  ApplyFilter: {
    event: 'FilterClick',
    // A missing filterItem has no text, and returning undefined then keeps the event from being
    // sent.
    params({ filterItem }) {
      const filter_click_item = filterText(filterItem);
      if (!filter_click_item) return undefined;
      return { eventCategory: 'Category Screen', eventAction: 'Filter Clicks', filter_click_item };
    },
    isBare: true,
  },
  sortApply: click('SortClick', 'Category Screen', 'Sort Clicks', ({ value }) => ({ value })),
  shareProduct: click('ShareProduct', 'Product Screen', 'Share Product clicks', ({ product_name }) => ({
    product_name,
  })),
  drawerCategoryClick: click('SubCategoryClick', 'Home Screen', 'Drawer Category Clicks', ({ title }) => ({
    sub_category_name: title,
  })),
};
