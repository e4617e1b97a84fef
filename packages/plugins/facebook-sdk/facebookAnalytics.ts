/*
 * Translates the app's tracked events into Facebook's and passes them to logEvent. onTrack runs
 * two independent reports: sendMapped renames the events listed in mappings and reshapes their
 * fields, and sendUnmapped sends an event under its own name where a filter asks for that. Both
 * end in send, which cleans up price and parameters. The content type is shared by the whole
 * module: activate sets it before it starts listening, and the mappings read it at each event.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import { actions } from '@plovista/core/registries/actions';
import { pages } from '@plovista/core/registries/pages';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import type { FacebookParams } from '@plovista/platform/facebook';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { fbPlayground } from './fbPlayground';
import { logEvent } from './logEvent';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Events that Facebook gets under their own names too. */
    'facebook-analytics-whitelist-events': (names: string[]) => string[];
  }
  interface Actions {
    ACTION_TEST: object;
  }
}

interface Context extends UnknownRecord {
  product?: unknown;
  cart?: LegacyCart | null;
}

/**
 * What a mapping yields. The values are still unchecked here; send turns the price into a number
 * and drops parameters that the SDK cannot take.
 */
interface Mapped {
  eventPrice?: unknown;
  params: UnknownRecord;
  eventObject?: unknown;
}

type Mapping = [name: string, map: (params: UnknownRecord, context: Context) => Mapped];

/** The shop may report its goods as something else than products; products go by the id of their variant. */
let contentType = 'product';

const idOf = (variantId: unknown, productId: unknown) =>
  shopifyIdHelper(contentType === 'product' ? variantId : productId, true);

/**
 * The price goes out twice, as the worth of the event and as the parameter value.
 */
const item: Mapping[1] = ({ item_name, currency, price, variant_id, item_id }, { product }) => ({
  eventPrice: price,
  params: {
    item_name,
    fb_description: item_name,
    fb_currency: currency,
    value: price,
    fb_content_type: contentType,
    fb_content_id: idOf(variant_id, item_id),
  },
  eventObject: product,
});

const search: Mapping[1] = ({ query }) => ({
  params: { fb_search_string: query, fb_content_type: contentType },
});

const checkout: Mapping[1] = ({ currency, total_amount, products_count }, { cart }) => {
  // The ids are sent as JSON text, such as ["11"], because sendable would drop an array. A missing
  // or empty cart leaves the field undefined, and it is dropped.
  const ids = cart?.lineItems?.edges.map(({ node: { variant } }) => idOf(variant?.id, variant?.product?.id));
  return {
    eventPrice: total_amount,
    params: {
      fb_content_type: contentType,
      fb_currency: currency,
      value: total_amount,
      fb_content_id: ids?.length ? JSON.stringify(ids) : undefined,
      fb_num_items: products_count,
    },
    eventObject: cart,
  };
};

/** What Facebook calls the app's events, and what it wants to know of them. */
const mappings: Record<string, Mapping> = {
  product_added_to_cart: ['fb_mobile_add_to_cart', item],
  product_added_to_wishlist: ['fb_mobile_add_to_wishlist', item],
  product_viewed: ['fb_mobile_content_view', item],
  product_search: ['fb_mobile_search', search],
  checkout_started: ['fb_mobile_initiated_checkout', checkout],
  checkout_completed: ['fb_mobile_purchase', checkout],
};

const isValue = (value: unknown): value is string | number => ['string', 'number'].includes(typeof value);

/** The SDK takes texts and numbers only. */
const sendable = (params: UnknownRecord): FacebookParams =>
  Object.fromEntries(
    Object.entries(params).flatMap(([name, value]) => (isValue(value) ? [[name, value] as const] : [])),
  );

function send(eventName: string, { eventPrice, params, eventObject }: Mapped): void {
  // The text "12.50" becomes 12.5. What cannot be read as a number becomes NaN and is sent as no
  // price at all, while null counts as 0.
  const price = eventPrice === undefined ? Number.NaN : Number(eventPrice);
  logEvent({
    eventName,
    eventPrice: Number.isNaN(price) ? undefined : price,
    params: sendable(redact(params)),
    eventObject,
  });
}

function sendMapped(name: string, params: UnknownRecord, context: Context): void {
  // Object.hasOwn keeps an event called toString, for example, from finding the method that each
  // object inherits. An unlisted name gives an empty array, so nothing is sent.
  const [facebookName, map] = (Object.hasOwn(mappings, name) && mappings[name]) || [];
  if (facebookName && map) send(facebookName, map(params, context));
}

/** The shop may want some events under their own names too. */
function sendUnmapped(name: string, params: UnknownRecord, context: Context): void {
  // The filter is asked at each event, so a plug-in that joins after activation still counts. Its
  // result is checked because a filter could return something else at run time.
  const names = applyFilters('facebook-analytics-whitelist-events', []);
  if (!Array.isArray(names) || !names.includes(name)) return;
  // Only total_amount is taken as the worth here, so an event that carries just a price goes out
  // without one.
  send(name, { eventPrice: params.total_amount, params, eventObject: context });
}

function onTrack(name: string, params: UnknownRecord = {}, context: Context = {}): void {
  for (const report of [sendMapped, sendUnmapped]) {
    // The try sits inside the loop so that a mapping that throws does not keep the event from
    // going out under its own name.
    try {
      report(name, params, context);
    } catch (error) {
      logError(`Facebook does not hear of ${name}`, error);
    }
  }
}

/** Reports the app's events to Facebook. No list registers it: `facebook-sdk` activates it. */
export const facebookAnalytics: PluginRecord = {
  id: 'facebook analytics',
  name: 'Facebook analytics',
  activate(entry) {
    const given = entry?.settings?.facebook_content_type;
    // An empty or absent setting leaves 'product' in place.
    if (given) contentType = String(given);
    analytics.onTrack(onTrack);
    pages.registerPage('fbPlayground', fbPlayground);
    actions.registerAction('ACTION_TEST', () => console.log('test'));
  },
};
