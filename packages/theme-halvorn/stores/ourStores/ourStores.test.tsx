/*
 * Renders the OurStore and StoreDetails pages against a test shop and checks what the shopper sees
 * and which actions go out. The params given to open land in the current action, just as those of
 * a press on a city do. One test opens the second page with what the first has dispatched, which
 * checks both ends of that hand-over.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import type { ActionRecord } from '@plovista/core/types';
import * as location from '@plovista/platform/location';
import { shop as keys } from '@plovista/platform/shop';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { ActivityIndicator, ScrollView } from 'react-native';
import { servicePages } from '../../pages/servicePages';
import { setSettings } from '../../settings';
import { storeBlocks } from '../storeBlocks';

const shop = openShop();
jest.spyOn(console, 'error').mockImplementation();
registerTable(storeBlocks);
// Rating asks the map service for details, so the settings need a key before a page renders.
beforeEach(() => setSettings({ google_place_api_key_ios: keys.googlePlacesKey }));

function open(pageId: string, params = {}) {
  const currentAction: ActionRecord = { action: 'OPEN_INAPP_PAGE', pageId, params };
  return renderPage(servicePages[pageId] ?? {}, { currentAction });
}
/**
 * Reads the children prop instead of the drawn text, so it suits headers whose only child is a
 * string.
 */
const headings = () => screen.getAllByRole('header').map(({ props }) => props.children);
const spinners = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length;

const whyCome = 'Why you should visit our stores';

test('without a search the page shows its cities, and each leads to its stores', async () => {
  const { dispatched } = open('OurStore');
  expect(spinners()).toBe(0);
  expect(headings()).toEqual(['Browse By Cities', whyCome]);
  expect(await screen.findByText('2 stores')).toBeVisible();
  fireEvent.press(screen.getByText('Mumbai'));
  const [opened] = dispatched;
  expect(opened).toMatchObject({ pageId: 'StoreDetails', params: { title: 'Mumbai Stores' } });

  screen.unmount();
  open('StoreDetails', opened?.params);
  expect(headings()).toEqual([whyCome, 'Stores', 'Halvorn Bandra', 'Halvorn Kala Ghoda']);
  fireEvent.press(await screen.findByText(/1240 Google reviews/));
  fireEvent.press(screen.getAllByText('VIEW ON MAP')[1] as never);
  fireEvent.press(screen.getByRole('button', { name: 'Call Halvorn Bandra' }));
  fireEvent.press(screen.getByRole('button', { name: 'Share Halvorn Bandra' }));
  // The first address belongs to the Bandra store, the second to Kala Ghoda. The expected order is
  // that of the presses: the rating, the second card's map, then the call and the share of the
  // first.
  const [map, other] = ['https://maps.example/?q=19.0596,72.8295', 'https://maps.example/?q=18.9289,72.8326'];
  // Actions of the second page land in the same list as those of the first. Dropping one entry
  // leaves out the press on Mumbai.
  expect(dispatched.slice(1).map(({ params }) => params?.url)).toEqual([
    map,
    other,
    'tel:+91 00000 00011',
    map,
  ]);
});

test('a store that nobody has reviewed has no rating', async () => {
  open('OurStore', { searchedTxt: 'Chennai' });
  expect(await screen.findByText('Halvorn Nungambakkam')).toBeVisible();
  // Until the details have been asked for, a rating that is not there would prove nothing.
  await waitFor(() => expect(shop.backend.requests.some(({ url }) => url.includes('placeid='))).toBe(true));
  expect(screen.queryByText(/Google reviews/)).toBeNull();
});

test.each([
  [{ searchedTxt: 'Hyderabad' }, 'in your selected city.'],
  [{ isCurrentLocation: true }, 'near your current location.'],
])('opened with %j, the page looks at once, and says that no store is %s', async (params, words) => {
  // A fixed position with no store of the test shop nearby, for the row that searches around the
  // phone.
  jest.spyOn(location, 'currentPosition').mockResolvedValue({ latitude: 17.4, longitude: 78.4 });
  open('OurStore', params);
  // Checked right after the render, without waiting: the search has to be under way in the first
  // picture, before any city shows.
  expect(spinners()).toBeGreaterThan(0);
  const notice = `Uh-oh! We are yet to provide in-store experience ${words}`;
  expect(await screen.findByText(notice)).toBeVisible();
  // An empty result takes away the reasons, the cities and the spinner together. Clear must then
  // bring the first two back on the same page.
  expect([screen.queryByText(whyCome), screen.queryByText('Pune'), spinners()]).toEqual([null, null, 0]);
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(await screen.findByText('Pune')).toBeVisible();
  expect(screen.getByText(whyCome)).toBeVisible();
});

test('a searched text is no template', async () => {
  // Evaluated as a template, this would read 2. OurStorePage guards against that by naming
  // searchedTxt in ___excludeParsing.
  open('OurStore', { searchedTxt: '{{1 + 1}}' });
  expect(await screen.findByText('{{1 + 1}}')).toBeVisible();
});

test('cities that did not come can be asked for again', async () => {
  // Both failures must be used up before the cities can come.
  shop.backend.faults.push({ match: 'graphql', status: 500, times: 2 });
  open('OurStore');
  fireEvent.press(await screen.findByText('RETRY'));
  expect(await screen.findByText('Pune')).toBeVisible();
});

test('the page knows whether its film is in sight', async () => {
  const { page } = open('OurStore');
  await screen.findByText('Pune');
  // Calls the handler by hand with the one field that it reads. act lets the state settle before
  // it is read back.
  const scrollTo = (y: number) => {
    act(() =>
      screen.UNSAFE_getAllByType(ScrollView)[0]?.props.onScroll({ nativeEvent: { contentOffset: { y } } }),
    );
    return page().isVideoVisible;
  };
  // The film's end lies at 220, so 219 is still in sight and 221 is not. The value is undefined at
  // first because nothing has scrolled, and the array runs its calls from left to right.
  expect([page().isVideoVisible, scrollTo(219), scrollTo(221), scrollTo(0)]).toEqual([
    undefined,
    true,
    false,
    true,
  ]);
});
