/*
 * Follows the shopper's pincode through the three places that keep it: the phone's local store,
 * the app state and the cache behind getStorePincode. The tests cover where it comes from, that a
 * logout removes it even in the middle of a read, and how a search in the sheet sets it. Tracking
 * is replaced by a mock, so its calls can be counted.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { getAppState, setAppState } from '@plovista/core/state/appState';
import { shop as keys } from '@plovista/platform/shop';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { getStorePincode } from '../../cache';
import { setSettings } from '../../settings';
import { storeBlocks } from '../storeBlocks';
import { forgetStorePincode, restoreStorePincode } from './storePincode';

const shop = openShop();
registerTable(storeBlocks);
const track = jest.spyOn(analytics, 'track').mockImplementation();
// The pincode is kept outside the rendered page and would reach the next test. With one left over,
// StorePincodeFill would have nothing to do and the first test would prove nothing.
beforeEach(async () => {
  setSettings({ google_place_api_key_ios: keys.googlePlacesKey });
  await simpleLocalStore.delete('storePincode');
  forgetStorePincode();
  track.mockClear();
});

const sheet = { name: 'halvorn/pincode', attributes: {} };
const button = { name: 'halvorn/toolbar-pincode-icon', attributes: { showInBlack: true } };
/**
 * In order: the phone, the app state, the cache. Comparing them together catches a change that
 * reaches just one or two.
 */
const known = async () => [
  await simpleLocalStore.get('storePincode'),
  getAppState('storePincode'),
  getStorePincode(),
];

test('a customer has the pincode of the first address, unless the phone has another', async () => {
  await shop.login();
  renderPage([sheet, button]);
  // The button starts with its words, since neither the phone nor the address has answered yet.
  expect(screen.getByText('FIND A STORE')).toBeVisible();
  expect(await screen.findByText('400050')).toBeVisible();
  await waitFor(async () => expect(await known()).toEqual(['400050', '400050', '400050']));

  screen.unmount();
  // Now the phone and the address disagree. The phone wins, because FillFromAddress mounts only
  // after restoreStorePincode has found nothing.
  await simpleLocalStore.save('storePincode', '411001');
  renderPage([sheet, button]);
  expect(await screen.findByText('411001')).toBeVisible();
});

test('what is just being read does not outlive a logout', async () => {
  await simpleLocalStore.save('storePincode', '411001');
  // Not awaited on purpose: the logout below has to happen while this read is under way. A late
  // answer that still got written would show up as 411001 in known().
  const reading = restoreStorePincode();
  forgetStorePincode();
  await simpleLocalStore.delete('storePincode');
  await reading;
  expect(await known()).toEqual([null, null, null]);
});

test('a pincode searched in the sheet becomes the shopper’s, and the sheet makes way for the stores', async () => {
  // Two sheets of the page and the one inside the toolbar button make three that listen to the
  // same flag.
  const { dispatched } = renderPage([sheet, sheet, button]);
  fireEvent.press(screen.getByText('FIND A STORE'));
  fireEvent.press(screen.getByTestId('close-stores'));
  expect(screen.queryByText('Find your nearest store')).toBeNull();
  // Sets the flag without the button, which shows that the app state alone opens the sheet. act is
  // needed because the change comes from outside an event.
  act(() => setAppState('showPincodeModal', true));
  // Of several sheets only one opens.
  fireEvent.press(screen.getByRole('button', { name: 'Search by pincode' }));
  fireEvent.changeText(screen.getByPlaceholderText('Search by pincode'), '411001');
  fireEvent(screen.getByPlaceholderText('Search by pincode'), 'submitEditing');
  expect(await screen.findByText('1 store near you')).toBeVisible();
  await waitFor(async () => expect(await known()).toEqual(['411001', '411001', '411001']));
  const place = { city: 'Pune', state: 'Maharashtra', country: 'India', lat: 18.5362, lng: 73.8939 };
  // Compares the whole list of calls, so a second report of the same search would fail too.
  expect(track.mock.calls).toEqual([['Pincode_Search', { Pincode: '411001', ...place }]]);

  fireEvent.press(screen.getByText('View All Stores'));
  // The sheet has to be gone before the action goes out. The empty list checked in between pins
  // down that order.
  await waitFor(() => expect(screen.queryByText('1 store near you')).toBeNull());
  expect(dispatched).toEqual([]);
  await waitFor(() => expect(dispatched).toMatchObject([{ params: { searchedTxt: '411001' } }]));
});
