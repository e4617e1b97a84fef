/*
 * Checks the rules of time and price directly, and the drop views through a rendered page against
 * a shop that is played here. The answers are built from three lists at the moment of each
 * request, so a test can change what the shop holds, or let it fail, while a view is already up.
 * Tests about the moment of going live set a false clock just before it and move it past.
 */
import { renderBlock } from '@plovista/app/testing/page';

import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { RefreshControl, Text } from 'react-native';
import { setSettings } from '../settings';
import { DailyDropsBlockView } from './DailyDropsBlockView';
import { mediaKind } from './DailyDropsHeader';
import { DailyDropsView } from './DailyDropsView';
import { timeLeft } from './DropCountdown';
import { type DailyDropEntry, dropPrice, isUpcoming, nextDropTime } from './dailyDrops';
import { UpcomingDropList } from './UpcomingDropList';
import { useInStockProducts } from './useInStock';
import { useUpcomingDrops } from './useUpcomingDrops';

/**
 * Builds a record as the shop keeps it, with its products as JSON text. Without products it holds
 * one whose id is the date. A string is passed on as it stands, which allows text that is not
 * JSON.
 */
const drop = (date: string, products: unknown = [date]): DailyDropEntry => ({
  handle: date,
  fields: [
    { key: 'date', value: date },
    { key: 'text', value: `Drop of ${date}` },
    { key: 'products', value: typeof products === 'string' ? products : JSON.stringify(products) },
  ],
});

/**
 * Not emptied between tests, so each test that reads the records sets its own.
 */
let entries: unknown[] = [];
/**
 * Ids whose request fails; "all" makes the request for the records fail instead.
 */
let closed: string[] = [];
let inStock: string[] = [];
answerMethods({
  gqlQuery() {
    if (closed.includes('all')) throw new Error('The shop is closed');
    return { data: { data: { metaobjects: { edges: entries.map((node) => ({ node })) } } } };
  },
  // Serves both the stock's collection and requests by id. One closed id fails the whole answer,
  // not only its own product.
  products({ params }) {
    const ids = (params.collectionId === 'stock' ? inStock : (params.ids ?? [])) as string[];
    if (ids.some((id) => closed.includes(id))) throw new Error('The shop is closed');
    // Two ids stand for damaged data: "gone" has false in place of its node, and "odd" has images
    // without edges, which makes its card throw.
    const edges = ids.map((id) => ({
      node: id !== 'gone' && {
        id,
        title: `Shirt ${id}`,
        priceRange: { minVariantPrice: { amount: '3490.50' } },
        images: id === 'odd' ? {} : null,
      },
    }));
    return { data: { data: { products: { edges, pageInfo: { hasNextPage: false } } } } };
  },
});

/**
 * Read in the local time zone, as the drop times are, so the tests hold in any zone.
 */
const at = (time: string) => dayjs(time).valueOf();

// Sets drops at 18:00 and the collection that the shop above answers for. Console errors are
// silenced, since several tests provoke failures.
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  setSettings({ daily_drop_everyday_timer: '18:00', in_stocks_collection_id: 'stock' });
  closed = [];
  inStock = [];
});

// At 17:59:30 today's drop is 30 seconds away. One second after 18:00 the next is tomorrow's,
// 23:59:59 away. With "soon" as the time, a day counts from midnight, so 5 July has already begun
// and there is no countdown.
test.each([
  ['2026-07-05 17:59:30', '18:00', ['2026-07-05', '2026-07-06'], '00:00:30'],
  ['2026-07-05 18:00:01', '18:00', ['2026-07-06'], '23:59:59'],
  ['2026-07-05 20:00:00', '18:00', ['2026-07-06'], '22:00:00'],
  ['2026-07-05 08:00:00', 'soon', ['2026-07-06'], undefined],
])('at %s, with drops at %s, these are to come: %j', (now, time, days, left) => {
  // The empty date must drop out in every case.
  const all = ['2026-07-04', '2026-07-05', '', '2026-07-06'];
  expect(all.filter((date) => isUpcoming(date, time, at(now)))).toEqual(days);
  const next = nextDropTime(time, at(now));
  const shown = next === undefined ? undefined : timeLeft(next - at(now)).map(([value]) => value);
  expect(shown?.join(':')).toBe(left);
});

// The ending counts in either case of letters, and the one inside the query string must not
// mislead.
test.each([
  ['https://shop/film.MP4?v=1.jpg', 'video'],
  ['https://shop/hero.webp', 'image'],
  ['https://shop/hero.heic', undefined],
  [undefined, undefined],
])('%s is shown as %s', (url, kind) => expect(mediaKind(url)).toBe(kind));

// A half is rounded up, and a rupee sign already in the amount is not doubled.
test('prices are whole rupees', () => {
  expect([dropPrice('3490.50'), dropPrice('₹ 3490.49')]).toEqual(['₹ 3491', '₹ 3490']);
});

/**
 * Counted from today, so the drops stay in the future whenever the tests run.
 */
const day = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');
const Upcoming = () => <UpcomingDropList upcoming={useUpcomingDrops()} />;

test('a drop that can’t be read leaves the others standing, in the order of their days', async () => {
  const broken = [null, { handle: 'x' }, { handle: 'y', fields: [null] }];
  // Given out of order on purpose. Of day 5 only "late" can be drawn, day 2 has unreadable
  // products, and day 4 must come first.
  entries = [...broken, drop(day(5), ['late', 'gone', 'odd']), drop(day(2), 'oops'), drop(day(4), ['soon'])];
  renderBlock(Upcoming);
  await screen.findByText('Shirt late');
  expect(screen.getAllByText(/^Shirt/).map(({ props }) => props.children)).toEqual([
    'Shirt soon',
    'Shirt late',
  ]);
});

test('a shop that does not answer is not taken for one without drops', async () => {
  entries = [drop(day(2), ['lost'])];
  // The records still arrive and just their products fail, so the view knows of a drop it can't
  // show.
  closed = ['lost'];
  renderBlock(Upcoming);
  const retry = await screen.findByRole('button', { name: 'RETRY' }, { timeout: 4000 });
  expect(screen.queryByText('No Upcoming Products')).toBeNull();
  await waitFor(() => expect(screen.getByText('Something went wrong')).toBeVisible());
  // The shop must answer again before the press, as that is what sends the new request.
  closed = [];
  fireEvent.press(retry);
  expect(await screen.findByText('Shirt lost', {}, { timeout: 4000 })).toBeVisible();
});

test('what goes live leaves the list at that moment, also when the shop does not answer then', async () => {
  jest.useFakeTimers({ now: at('2026-07-05 17:59:58') });
  entries = [drop('2026-07-05', ['tonight']), drop('2026-07-06', ['tomorrow'])];
  renderBlock(Upcoming);
  expect(await screen.findByText('Shirt tonight')).toBeVisible();
  closed = ['all'];
  // Two seconds lead to 18:00, and the extra tenth carries the clock past it.
  await act(async () => jest.advanceTimersByTime(2100));
  // As the shop now refuses everything, the product can only have left by the view's own
  // reckoning.
  expect(screen.queryByText('Shirt tonight')).toBeNull();
  expect(screen.getByText('Shirt tomorrow')).toBeVisible();
  jest.useRealTimers();
});

test('what goes live is found in stock at that moment', async () => {
  jest.useFakeTimers({ now: at('2026-07-05 17:59:58') });
  entries = [drop('2026-07-05', ['tonight'])];
  inStock = ['old'];
  // The drops are not shown here; the hook is called because it notices the moment and has the
  // stock loaded again.
  renderBlock(function Stock() {
    useUpcomingDrops();
    return useInStockProducts().products.map(({ node }) => <Text key={node.id}>{node.title}</Text>);
  });
  await screen.findByText('Shirt old');
  inStock = ['tonight', 'old'];
  await act(async () => jest.advanceTimersByTime(2100));
  expect(await screen.findByText('Shirt tonight')).toBeVisible();
  jest.useRealTimers();
});

test('a shop that has no collection in stock waits for no products', async () => {
  entries = [];
  setSettings({ in_stocks_collection_id: '' });
  // Index 1 opens the stock's tab. The text appears only if the page doesn't stay on its skeleton.
  renderBlock(DailyDropsView, { currentAction: { action: 'OPEN_DAILY_DROPS', params: { tabIndex: 1 } } });
  expect(await screen.findByText('No products found.')).toBeVisible();
});

test('pulling the page down asks for what it shows', async () => {
  entries = [drop(day(2), ['soon'])];
  renderBlock(DailyDropsView);
  await screen.findByText('Shirt soon');
  // Changed after the first answer, so the added shirt can only come from a second request.
  entries = [drop(day(2), ['soon', 'added'])];
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  expect(await screen.findByText('Shirt added')).toBeVisible();
});

// The numbers are places in the list of tabs, by which DailyDropsView picks its first one.
test.each([
  ['IN STOCK', 1],
  ['UPCOMING', 0],
])('from %s all of it opens on the same tab of the page', async (tab, tabIndex) => {
  entries = [];
  const { dispatched } = renderBlock(DailyDropsBlockView, { attributes: { showViewAllButton: true } });
  await act(async () => fireEvent.press(screen.getByRole('tab', { name: tab })));
  fireEvent.press(screen.getByText('VIEW ALL'));
  expect(dispatched).toEqual([
    { action: 'OPEN_INAPP_PAGE', pageId: 'DailyDrops', params: { tabIndex, collectionId: 'stock' } },
  ]);
});
