/*
 * Feeds the crash monitor with a trail of what happened and with whose session it was. Activation
 * subscribes two listeners. One turns a tracked event into a log line, with the values that are
 * picked by the event's name, and takes over the user id at a login. The other waits for the start
 * of the app and reads the user and the checkout from stored state. Both catch their own errors
 * and record them with the monitor, so a failed report does not break the tracking that led to it.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { redact } from '@plovista/core/log/redact';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import { monitoring } from '@plovista/platform/monitoring';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

interface Context {
  cart?: LegacyCart | null;
}

const numeric = (id: unknown) => shopifyIdHelper(id, true);

/**
 * Without a cart or its line items, JSON.stringify gets and returns undefined, which the later
 * join writes as empty text: the line then ends in "=>lid,".
 */
const lineIds = (_params: UnknownRecord, { cart }: Context) => [
  'lid',
  JSON.stringify(cart?.lineItems?.edges.map(({ node }) => numeric(node.variant?.id))),
];

/** What a crash report says of an event, by its name. Of any other, that it had parameters. */
const details: Record<string, (params: UnknownRecord, context: Context) => unknown[]> = {
  product_added_to_cart: ({ item_id, variant_id }) => ['pid', numeric(item_id), 'vid', numeric(variant_id)],
  product_added_to_wishlist: ({ item_id }) => ['pid', numeric(item_id)],
  product_search: ({ query }) => ['query', query],
  product_viewed: ({ item_id }) => ['pid', numeric(item_id)],
  checkout_started: lineIds,
  checkout_completed: lineIds,
  user_login: ({ id }) => ['uid', JSON.stringify(id)],
};

/**
 * Anything can be thrown, so a value that is no Error is wrapped in one, with its text as the
 * message.
 */
function record(error: unknown, where: string): void {
  monitoring.recordError(error instanceof Error ? error : new Error(String(error)));
  console.log(where);
}

function logEvent(name: string, params: UnknownRecord = {}, context: Context = {}): void {
  try {
    // A plain lookup would also find what objects inherit, such as "toString". With the own-key
    // test such a name falls back to "params", while a product_search for "shoes" logs
    // "product_search with =>query,shoes".
    const describe = Object.hasOwn(details, name) ? details[name] : undefined;
    const values = describe?.(params, context) ?? ['params'];
    monitoring.log(`${name} with =>${values.join(',')}`);
    if (name === 'user_login' && params.user_id) {
      monitoring.setUserId(JSON.stringify(params.user_id));
      monitoring.log('Updated available user details in crashlytics.');
    }
  } catch (error) {
    record(error, 'error in event');
  }
}

/** Once the app has started, its crash reports say whose they are. */
function identify(event: string): void {
  if (event !== 'initial_action') return;
  try {
    const user = getUser();
    const { checkout } = appStorageApi().getState();
    if (user?.id) monitoring.setUserId(JSON.stringify(user.id));
    if (checkout?.id) monitoring.setAttribute('checkout_id', JSON.stringify(redact(checkout.id)));
    monitoring.log('Updated available user and checkout details in crashlytics.');
  } catch (error) {
    record(error, 'crashlytics values');
  }
}

export function activateAnalyticsEvents(): void {
  analytics.onTrack(logEvent);
  analytics.onTrackSystemEvents(identify);
}

/** Adds to each crash report what the shopper did before. */
export const firebaseCrashlytics: PluginRecord = {
  id: 'firebase-crashlytics',
  name: 'Firebase-crashlytics',
  activate: activateAnalyticsEvents,
};
