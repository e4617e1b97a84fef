/*
 * Tests several small plugins through what they expose: a function called directly, or a filter or
 * event that answers once the plugin is activated. The hooks and spies are shared by the tests in
 * this module, so a filter that would disturb a later case is removed by hand. Outside services,
 * such as the store's review prompt and the remote configuration, are replaced by mocks.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters, applyFiltersByName, defaultHooks } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { signed } from '@plovista/core/testing/signed';
import type { UnknownRecord } from '@plovista/core/types';
import * as remoteConfig from '@plovista/platform/remoteConfig';
import { storeReview } from '@plovista/platform/storeReview';
import { shouldForceUpdate } from './app-force-update/appForceUpdate';
import { loadConfig } from './firebase-remote-config/firebaseRemoteConfig';
import { inAppReview } from './in-app-review/inAppReview';
import { deliveredFunctions } from './plovista-functions/plovistaFunctions';
import { orderCustomize } from './shopify-order-customize/orderCustomize';

/**
 * The versions are strings, as is the build number they are compared with.
 */
const minimum = { android_minimum_app_version_required: '1361', ios_minimum_app_version_required: '1097' };

// The first two rows mark the boundary: 1360 is below 1361 and too old, 1361 itself is not. The
// others must not force an update: a flag given as the text 'true', a flag for the other platform,
// a build that is no number, the web, and no configuration. The one exception is ios 1096, below
// 1097 with its own flag set.
test.each<[string, unknown, UnknownRecord | undefined, boolean]>([
  ['android', '1360', { ...minimum, force_update_android: true }, true],
  ['android', '1361', { ...minimum, force_update_android: true }, false],
  ['android', '1', { ...minimum, force_update_android: 'true' }, false],
  ['ios', '1096', { ...minimum, force_update_ios: true }, true],
  ['ios', '1', { ...minimum, force_update_android: true }, false],
  ['ios', 'new', { ...minimum, force_update_ios: true }, false],
  ['web', '1', { ...minimum, force_update_ios: true, force_update_android: true }, false],
  ['ios', '1', undefined, false],
])('on %s, build %s with %j is too old: %s', (platform, current_version_code, serverConfig, isTooOld) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(shouldForceUpdate({ serverConfig, platform, current_version_code })).toBe(isTooOld);
});

test('four orders ask for a review, the fifth does not', async () => {
  const request = jest.spyOn(storeReview, 'request').mockResolvedValue(true);
  const track = jest.spyOn(analytics, 'track').mockImplementation(() => {});
  // The delay and the limit are texts here, so the plugin has to cope with numbers written as
  // strings.
  const settings = { ask_for_review: true, trigger_when: 'orderComplete', trigger_delay: '0', max_try: '4' };
  inAppReview.activate({ id: inAppReview.id, settings });
  for (let order = 1; order <= 5; order += 1) {
    emitEvent('orderComplete', {});
    // Even a delay of '0' may put the request off to a later turn, so each order gets 20 ms before
    // the next.
    await new Promise((done) => setTimeout(done, 20));
  }
  expect(request).toHaveBeenCalledTimes(4);
  const tries = track.mock.calls.filter(([name]) => name === 'in_app_review_try');
  // The tries are counted from zero: with a limit of 4, the last one tracked is number 3.
  expect(tries.at(-1)?.[1]).toEqual({ currentTry: 3, max_try: '4' });
});

test('delivered functions run in their order, and none that is not signed', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const type = 'test-flow';
  // The signed functions form a chain: '' becomes 'a', then 'ab'. The one between them has a
  // signature that does not match, and if it ran, 'stolen' would replace the 'a'. Each awaits its
  // input because the function before it may hand over a promise.
  deliveredFunctions.activate({
    id: deliveredFunctions.id,
    settings: {
      plovista_functions: [
        { type, ...signed('return (await input) + "a"') },
        { type, code: 'return "stolen"', signature: 'none' },
        { type, ...signed('return (await input) + "b"') },
      ],
    },
  });
  expect(await applyFiltersByName<unknown>(type, '')).toBe('ab');
});

test('the home page comes from the remote configuration once that has loaded', async () => {
  // Rejects just the first call. The failure must reach the caller and leave the home page as it
  // was; the second call then brings 'diwali'.
  const fetch = jest.spyOn(remoteConfig, 'fetchRemoteConfig').mockRejectedValueOnce(new Error('offline'));
  await expect(loadConfig()).rejects.toThrow('offline');
  expect(applyFilters('home-page-id', 'home')).toBe('home');
  fetch.mockResolvedValueOnce({ plovista_home_page_id: 'diwali' });
  await loadConfig();
  expect(applyFilters('home-page-id', 'home')).toBe('diwali');
});

// In the second row the order has no isSent, so the template yields an empty text and the
// carrier's address stays. A missing template ends the same way; the first row fills in the name
// and gives an address ending in 7.
test.each([
  ['https://track.example/{{order.name}}', 'https://track.example/7'],
  ["{{order.isSent ? 'https://track.example' : ''}}", 'https://carrier.example'],
  [undefined, 'https://carrier.example'],
])('with the address %s, an order is followed at %s', (track_url, expected) => {
  orderCustomize.activate({ id: orderCustomize.id, settings: { track_url } });
  const order = { name: '7' };
  expect(applyFilters('shopify-order-track-url', 'https://carrier.example', { order })).toBe(expected);
  // Each row activates the plugin anew, so its filter is taken off again and can't answer for the
  // next row.
  defaultHooks.removeFilter('shopify-order-track-url', 'shopify-order-track-url-order-customize');
});
