/*
 * Runs Android's permission requests against a fake phone whose shopper grants the approximate
 * location and refuses the rest for good. Both fakes share one set of grants, so the second
 * request starts from what the first one left.
 */
import { PermissionsAndroid } from 'react-native';
import { permissions } from './permissions.android';

const { ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION, CAMERA } = PermissionsAndroid.PERMISSIONS;

test('who tells Android the approximate place alone has told it, and is not asked again', async () => {
  const given = new Set<string>();
  jest.spyOn(PermissionsAndroid, 'check').mockImplementation(async (name) => given.has(name));
  const request = jest.spyOn(PermissionsAndroid, 'requestMultiple').mockImplementation(async (names) => {
    given.add(ACCESS_COARSE_LOCATION);
    const answers = names.map((name) => [name, given.has(name) ? 'granted' : 'never_ask_again']);
    return Object.fromEntries(answers);
  });
  expect(await permissions.request(['location', 'camera'])).toEqual(['granted', 'blocked']);
  expect(await permissions.request(['location', 'camera'])).toEqual(['granted', 'blocked']);
  // Android's check only says yes or no, so the camera that request() called blocked is merely
  // denied here.
  expect(await permissions.check(['location', 'camera'])).toEqual(['granted', 'denied']);
  // The second round asks for the camera alone, since one granted name is enough for the location.
  expect(request.mock.calls).toEqual([[[ACCESS_FINE_LOCATION, ACCESS_COARSE_LOCATION, CAMERA]], [[CAMERA]]]);
});
