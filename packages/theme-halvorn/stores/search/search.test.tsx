/*
 * Tests the store search from its hook up to a whole page, against the test backend of openShop.
 * The first three tests run useSearchControl and read the page state that it leaves. The fourth
 * draws StoreSearchPanel alone on fake timers, and the last follows a pincode from the search bar
 * through the strip to the page of the stores. Each test sets up the delays, failures and
 * positions that it needs.
 */
import { renderHookOnPage, renderOnPage } from '@plovista/app/testing/onPage';
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { markFromOutside } from '@plovista/core/template/outside';
import * as location from '@plovista/platform/location';
import { shop as keys } from '@plovista/platform/shop';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { storeText } from '../directory/storeDirectory';
import { storeBlocks } from '../storeBlocks';
import { StoreSearchPanel } from './StoreSearchPanel';
import { useSearchControl } from './useSearchControl';

const shop = openShop();
/**
 * Without an answer set by a test, the spy calls the real function.
 */
const located = jest.spyOn(location, 'currentPosition');
jest.spyOn(console, 'error').mockImplementation();
// The last test names its blocks, and they are found through this table.
registerTable(storeBlocks);
beforeEach(() => setSettings({ google_place_api_key_ios: keys.googlePlacesKey }));

/**
 * A page without a newStoreList counts as one with no stores, so both compare as an empty list.
 */
const namesOf = (stores: Parameters<typeof storeText>[0][] = []) =>
  stores.map((store) => storeText(store, 'store_name'));

/**
 * Mounts the hook and gives two readers. The control is read anew on each call, because a render
 * replaces it and an older one may hold old state. What found returns is the text, the position
 * flag, the store names and the loading flag, in this order.
 */
function openControl() {
  const { result, page } = renderHookOnPage(() => useSearchControl({ isAwaited: true }));
  const found = () => {
    const { searchTxt, isFromCurrentLocation, newStoreList, isLoading } = page();
    return [searchTxt, isFromCurrentLocation, namesOf(newStoreList), isLoading];
  };
  return { control: () => result.current, found };
}

test('the last of several searches counts, and clearing is one of them', async () => {
  const { control, found } = openControl();
  // Holds back the answer for Mumbai, so that the search started first ends last.
  shop.backend.faults.push({ match: 'Mumbai', delay: 300 });
  await act(async () => {
    // Not awaited here, so that both searches run at once. It is awaited after Pune, because the
    // check means something only once the late answer has come in.
    const late = control().run({ text: 'Mumbai' });
    await control().run({ text: 'Pune' });
    await late;
  });
  expect(found()).toEqual(['Pune', false, ['Halvorn Koregaon Park'], false]);

  await act(async () => {
    const late = control().run({ text: 'Mumbai' });
    // Clearing while Mumbai is still on its way must keep its answer out as well.
    control().clear();
    await late;
  });
  // Clearing empties the field but leaves the stores of Pune in newStoreList; isSearchActive
  // decides whether they are shown.
  expect(found()).toEqual(['', false, ['Halvorn Koregaon Park'], false]);
  expect(control().hasSomethingToClear).toBe(false);
});

test('a search that fails ends too, and can be tried again', async () => {
  const { control, found } = openControl();
  // Only the first map request fails, so the retry can succeed.
  shop.backend.faults.push({ match: '/maps/', status: 500, times: 1 });
  await act(() => control().run({ text: 'Pune' }));
  // The page's own state names no search, as none has brought stores, while the control keeps
  // "Pune" to show it and to try it again.
  expect(found()).toEqual(['', false, [], false]);
  expect(control()).toMatchObject({ text: 'Pune', status: 'failed' });
  await act(async () => control().retry());
  expect(found()).toEqual(['Pune', false, ['Halvorn Koregaon Park'], false]);
});

test('a phone that does not tell where it is leaves the field as it was', async () => {
  const { control, found } = openControl();
  await act(() => control().run({ text: 'Pune' }));
  // The refused position must change only the status: the text and stores of the search before it
  // stay.
  located.mockRejectedValueOnce(new Error('refused'));
  await act(() => control().searchHere());
  expect(found()).toEqual(['Pune', false, ['Halvorn Koregaon Park'], false]);
  expect(control()).toMatchObject({ text: 'Pune', status: 'placeless' });

  located.mockResolvedValueOnce({ latitude: 28.6, longitude: 77.2 });
  await act(() => control().searchHere());
  // A search by position puts its flag in place of the text, and that alone is enough to have
  // something to clear.
  expect(found()).toEqual(['', true, ['Halvorn Khan Market'], false]);
  expect(control().hasSomethingToClear).toBe(true);
});

test('a page is told each letter at once, and the text when typing rests', () => {
  jest.useFakeTimers();
  const panel = { setSearchText: jest.fn(), debounceOnChange: jest.fn(), selectLocation: jest.fn() };
  const place = { place_id: 'pune' };
  const draw = (found: boolean) => (
    <StoreSearchPanel
      {...panel}
      searchTxt=""
      isFromCurrentLocation={false}
      locationResult={found ? [{ place, description: 'Pune, India' }] : []}
    />
  );
  const { rerender } = renderOnPage(draw(false));
  const field = screen.getByPlaceholderText('Search by pincode, city, location');
  // The letters come 400 ms apart, less than the 1000 ms for which PanelField lets typing rest, so
  // each one starts the wait again.
  for (const text of ['P', 'Pu', 'Pun']) {
    fireEvent.changeText(field, text);
    act(() => jest.advanceTimersByTime(400));
  }
  expect([panel.setSearchText.mock.calls.length, panel.debounceOnChange.mock.calls.length]).toEqual([3, 0]);
  // With the 400 ms after the last letter this makes 1000, and the text is told once, as "Pun".
  act(() => jest.advanceTimersByTime(600));
  expect(panel.debounceOnChange.mock.calls).toEqual([['Pun']]);

  // With no suggestion and no onSubmit, submitting does nothing.
  fireEvent(field, 'submitEditing');
  expect(panel.selectLocation).not.toHaveBeenCalled();
  rerender(draw(true));
  // Now submitting takes the first suggestion, and pressing its row takes it again, which makes
  // the two calls checked below.
  fireEvent(field, 'submitEditing');
  fireEvent.press(screen.getByText('Pune, India'));
  expect(panel.selectLocation.mock.calls.map(([suggestion]) => suggestion.place)).toEqual([place, place]);
  // The next test waits for answers in real time.
  jest.useRealTimers();
});

test('the strip shows what a pincode has found, and leads to the page of the stores with the same search', async () => {
  const strip = { name: 'halvorn/browse-store', attributes: {} };
  const { dispatched } = renderPage([
    { name: 'halvorn/find-nearest-store-search-bar', attributes: {} },
    strip,
  ]);
  fireEvent.press(screen.getByRole('button', { name: 'Search by pincode' }));
  fireEvent.changeText(screen.getByPlaceholderText('Search by pincode'), '411001');
  // The suggestions come only after typing has rested and the map service has answered, so the row
  // is waited for.
  fireEvent.press(await screen.findByText('411001, Pune, Maharashtra, India'));
  await waitFor(() => expect(screen.getByText('1 store near you')).toBeVisible());
  expect(screen.getByText('Halvorn Koregaon Park')).toBeVisible();
  fireEvent.press(screen.getByText('View All Stores'));
  // The page gets the description of the picked place, not the typed "411001", under the names
  // that StoreSearchBar reads to start the same search.
  const params = { searchedTxt: '411001, Pune, Maharashtra, India', isCurrentLocation: false };
  expect(dispatched).toEqual([markFromOutside({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore', params })]);
});
