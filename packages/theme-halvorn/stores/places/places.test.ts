/*
 * Runs the map service functions and SendPincode against the test backend of openShop, and checks
 * what they return, what they log and which requests arrive. Faults queued by a test replace
 * single answers of the map service.
 */
import * as project from '@plovista/core/config/project';
import { shop as keys } from '@plovista/platform/shop';
import { openShop } from '@plovista/shopify/testing/openShop';
import { setSettings } from '../../settings';
import { findPlaces, getPlaceDetails, getPlaceIdFromPostalCode, getPostalCode } from './mapService';
import { SendPincode } from './SendPincode';

const shop = openShop();
const logged = jest.spyOn(console, 'error').mockImplementation();
// One test puts another key into the settings, so the right one is set again before each test, and
// errors logged earlier are dropped.
beforeEach(() => {
  logged.mockClear();
  setSettings({ google_place_api_key_ios: keys.googlePlacesKey });
});

/**
 * Bends only the next map request; the one after it gets the backend's usual answer.
 */
const fail = (fault: { status: number; body?: object }) =>
  shop.backend.faults.push({ match: '/maps/', times: 1, ...fault });

test('a pincode leads to its place, and a position to its pincode', async () => {
  const place = await getPlaceIdFromPostalCode('411001');
  const details = await getPlaceDetails(place?.place_id ?? '', 'place_id');
  expect(details?.geometry?.location).toEqual({ lat: 18.5362, lng: 73.8939 });
  expect(await getPlaceDetails('place-bandra', 'placeid')).toMatchObject({ rating: 4.9 });
  expect(await getPostalCode({ latitude: 18.5, longitude: 73.9 })).toBe('411001');

  const component = (long_name: string, type: string) => ({ long_name, types: [type, 'political'] });
  // The first place has no postal_code and must be passed over, so the answer is 411004 from the
  // second.
  const results = [
    { address_components: [component('Pune', 'locality')] },
    { address_components: [component('Pune', 'locality'), component('411004', 'postal_code')] },
  ];
  fail({ status: 200, body: { status: 'OK', results } });
  expect(await getPostalCode({ latitude: 18.5, longitude: 73.9 })).toBe('411004');
});

// A status other than OK, an OK without results and an HTTP error all end in undefined. Only the
// logged reason tells them apart.
test.each([
  [
    { status: 200, body: { status: 'ZERO_RESULTS', results: [] } },
    'Geocoding API returned status: ZERO_RESULTS',
  ],
  [{ status: 200, body: { status: 'OK', results: [] } }, 'No results found for the provided postal code'],
  [{ status: 503 }, 'Request failed with status code: 503'],
])('the answer %j is no place', async (fault, reason) => {
  fail(fault);
  expect(await getPlaceIdFromPostalCode('411001')).toBeUndefined();
  expect(logged).toHaveBeenCalledWith('Error:', reason);
});

// Unlike getPlaceIdFromPostalCode, findPlaces lets a refusal reach its caller, so an empty list
// means that nothing matched.
test('a search tells nothing found from no answer', async () => {
  expect(await findPlaces('Atlantis')).toEqual([]);
  setSettings({ google_place_api_key_ios: 'another key' });
  await expect(findPlaces('Pune')).rejects.toThrow('REQUEST_DENIED');
});

test('a pincode record goes to the backend of its project', async () => {
  await SendPincode({ pincode: '411001' });
  // From here on the project is the staging one: the path and body stay the same, while the token
  // and the sec-fetch-site header change.
  jest.spyOn(project, 'getProjectId').mockReturnValue(keys.staging.projectId);
  await SendPincode({ pincode: '411001' });
  const sent = shop.backend.requests.filter(({ url }) => url === '/halvorn/pincode/save');
  expect(sent.map(({ body, headers }) => [body, headers.requesttoken, headers['sec-fetch-site']])).toEqual([
    ['{"pincode":"411001"}', keys.retailer.token, 'same-site'],
    ['{"pincode":"411001"}', keys.staging.retailer.token, 'cross-site'],
  ]);
});
