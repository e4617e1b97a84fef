/*
 * Checks what reaches the Facebook SDK, whose methods are replaced by spies. The first test
 * activates the plug-ins, and the later ones rely on that, because tracked events get to Facebook
 * only through the handler added then. As activation happens twice, the later checks look at the
 * last call or at the set of names, which hold even if an event is reported more than once.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { facebook } from '@plovista/platform/facebook';
import { trackingConsent } from '@plovista/platform/trackingConsent';
import { plugins } from '../../../shop/plugins';
import { trackingTransparency } from '../apple-tracking-transparency-v2/trackingTransparency';
import { facebookSdk } from './facebookSdk';

// Work that is put off until the app is idle runs at once, so that it is done before the checks.
jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const setTracking = jest.spyOn(facebook, 'setTracking').mockResolvedValue();
const logEvent = jest.spyOn(facebook, 'logEvent').mockImplementation(() => {});
const logPurchase = jest.spyOn(facebook, 'logPurchase').mockImplementation(() => {});

/** Both plug-ins in the order in which this app names them. */
async function start(answer: 'authorized' | 'denied'): Promise<void> {
  // The shopper has not decided yet, so the answer has to come from the request mocked below.
  jest.spyOn(trackingConsent, 'read').mockResolvedValue('not-determined');
  jest.spyOn(trackingConsent, 'request').mockResolvedValue(answer);
  const known = { [facebookSdk.id]: facebookSdk, [trackingTransparency.id]: trackingTransparency };
  // The order of the shop's own plug-in list is kept, and plug-ins other than these two are
  // skipped.
  for (const [id, settings] of Object.entries(plugins))
    await known[id]?.activate({ id, settings: { ...settings } });
  // Facebook asks about tracking only on this event, so it must come after both activations.
  emitEvent('all-plugins-activated');
  // Listeners are not awaited by the event; setImmediate lets the promises they have started
  // settle first.
  await new Promise(setImmediate);
}

test('tracking is switched on only when the shopper agrees, whoever is activated first', async () => {
  await start('denied');
  // The whole list of calls is compared, so switching tracking on for a moment before the refusal
  // would fail too.
  expect(setTracking.mock.calls).toEqual([[false]]);
  await start('authorized');
  expect(setTracking).toHaveBeenLastCalledWith(true);
});

test('events arrive under the names and with the fields that Facebook expects', () => {
  const price = { currency: 'INR', price: 1690 };
  const ids = { item_id: 'gid://shopify/Product/1', variant_id: 'gid://shopify/ProductVariant/11' };
  analytics.track('product_added_to_cart', { item_name: 'Polo', ...ids, ...price });
  expect(logEvent).toHaveBeenLastCalledWith('fb_mobile_add_to_cart', 1690, {
    item_name: 'Polo',
    fb_description: 'Polo',
    fb_currency: 'INR',
    value: 1690,
    fb_content_type: 'product',
    fb_content_id: '11',
  });

  const variant = { id: 'gid://shopify/ProductVariant/11', product: { id: 'gid://shopify/Product/1' } };
  // The cart has just the fields that the checkout mapping reads to find its ids.
  const cart = { lineItems: { edges: [{ node: { variant } }] } };
  analytics.track(
    'checkout_completed',
    { total_amount: 1999.5, currency: 'INR', products_count: 1 },
    { cart },
  );
  // A purchase has an SDK method of its own, with amount and currency as separate arguments.
  expect(logPurchase).toHaveBeenLastCalledWith(
    1999.5,
    'INR',
    expect.objectContaining({ fb_content_id: '["11"]', fb_num_items: 1 }),
  );

  // cart_created has no mapping and no filter asks for it yet, so the count must not move.
  const before = logEvent.mock.calls.length;
  analytics.track('cart_created', {});
  expect(logEvent).toHaveBeenCalledTimes(before);
});

test('an event goes under its own name too where the shop wants that, also when the other report fails', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  addFilter('facebook-analytics-whitelist-events', 'test', () => ['checkout_started']);
  logEvent.mockClear();
  analytics.track('checkout_started', { total_amount: 5 });
  const names = () => new Set(logEvent.mock.calls.map(([name]) => name));
  expect(names()).toEqual(new Set(['fb_mobile_initiated_checkout', 'checkout_started']));

  logEvent.mockClear();
  // Without edges the checkout mapping throws while it collects the ids. The mapped report is
  // lost, and the one under the event's own name still arrives.
  analytics.track('checkout_started', { total_amount: 5 }, { cart: { lineItems: {} } });
  expect(names()).toEqual(new Set(['checkout_started']));
});
