/*
 * Checks what the crash reporting plug-in writes to monitoring as events are tracked: one log line
 * for each event, and the user and checkout once the app has started.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { monitoring } from '@plovista/platform/monitoring';
import { firebaseCrashlytics } from './firebaseCrashlytics';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

beforeAll(() => firebaseCrashlytics.activate());

/**
 * Holds no more of a cart than the variant ids that the log line lists.
 */
const cart = { lineItems: { edges: [{ node: { variant: { id: 'gid://shopify/ProductVariant/11' } } }] } };

// Ids appear in short form, and a checkout without a cart leaves the list empty. For cart_created
// the line says just 'params', so the given value stays out.
test.each<[string, UnknownRecord, UnknownRecord, string]>([
  ['product_search', { query: 'shirt' }, {}, 'query,shirt'],
  ['product_added_to_cart', { item_id: 'gid://shopify/Product/1', variant_id: '11' }, {}, 'pid,1,vid,11'],
  ['checkout_started', {}, { cart }, 'lid,["11"]'],
  ['checkout_completed', {}, {}, 'lid,'],
  ['user_login', { id: '5' }, {}, 'uid,"5"'],
  ['cart_created', { secret: 1 }, {}, 'params'],
])('a crash report tells of %s', (name, params, context, values) => {
  analytics.track(name, params, context);
  expect(monitoring.log).toHaveBeenLastCalledWith(`${name} with =>${values}`);
});

test('once the app has started, crash reports say whose they are', () => {
  appStorageApi().setState({ user: { id: 'gid://shopify/Customer/5' }, checkout: { id: 'c1' } });
  analytics.trackSystemEvents('actionHandler');
  // Another system event must not set the user, even though one is stored by now.
  expect(monitoring.setUserId).not.toHaveBeenCalled();
  analytics.trackSystemEvents('initial_action');
  // The id is written as JSON, hence the quotes inside the text.
  expect(monitoring.setUserId).toHaveBeenCalledWith('"gid://shopify/Customer/5"');
  expect(monitoring.setAttribute).toHaveBeenCalledWith('checkout_id', '"c1"');
});
