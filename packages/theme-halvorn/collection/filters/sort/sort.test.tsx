/*
 * Opens the sort sheet from the filter bar and checks which orders it offers, which one is marked
 * and what a press writes to the page. Two things steer the offer: the plug-in settings, written
 * by `configure`, and `answer`, which the registered hook calls. Both have to be set before
 * `draw`, which renders the bar and opens the sheet at once.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import type { Filters } from '@plovista/core/hooks/points';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import { fireEvent, screen, within } from '@testing-library/react-native';
import { CollectionFilterBar } from '../CollectionFilterBar';

const groups = [{ id: 'size', label: 'Size', type: 'LIST', values: [{ id: 'm', label: 'M', count: 2 }] }];

const configure = (sort_mappings: unknown) =>
  appPluginStoreApi()
    .getState()
    .setPlugins({
      'advanced-filter-customization': { id: 'advanced-filter-customization', settings: { sort_mappings } },
    });
/** What a plug-in makes of the orders. */
let answer: Filters['shopify-custom-sort-options'];
// Registered once for the whole file. It calls through the variable, so a test changes the outcome
// by assigning `answer` and adds no second handler.
addFilter('shopify-custom-sort-options', 'test', (orders) => answer(orders));
beforeEach(() => {
  configure(undefined);
  answer = (orders) => orders;
});

const openSort = () => fireEvent.press(screen.getByRole('button', { name: 'SORT' }));
function draw(pageId = 'productList', pageState: UnknownRecord = {}) {
  const { page } = renderBlock(CollectionFilterBar, { pageId, blockData: groups, pageState });
  openSort();
  return page;
}
const option = (name: string) => screen.getByRole('radio', { name });
/**
 * These are the labels as translated, so 'Price low to high' reads differently here. 'Featured' is
 * left out because a search doesn't offer it.
 */
const orders = ['Default', 'Price: Low to High', 'Price: High to Low', 'Best Selling'];
const dates = ['Date, Old To New', 'Date, New To Old'];
/** All but the three that arrange the grid. */
const offered = () =>
  screen
    .getAllByRole('radio')
    .slice(3)
    .map((radio) => within(radio).getByText(/./).props.children);

test('two orders that look alike are chosen apart', () => {
  const page = draw();
  // The page has no order yet, so the mark falls to the first option.
  expect(option('Default')).toBeChecked();
  fireEvent.press(option('Default'));
  // The blank at the end is all that tells this value from the one of 'Date, New To Old' further
  // down.
  expect(page()).toMatchObject({ sort: 'reverse: true, sortKey: CREATED ', sortModalShown: false });
  // The list is in the order that it came in.
  expect(screen.queryByTestId('sort-dot')).toBeNull();
  openSort();
  fireEvent.press(option('Date, New To Old'));
  expect(page().sort).toBe('reverse: true, sortKey: CREATED');
  expect(screen.getByTestId('sort-dot')).toBeTruthy();
  openSort();
  expect(option('Date, New To Old')).toBeChecked();
  expect(option('Default')).not.toBeChecked();
});

test('a search is sorted in the words of the search service', () => {
  const page = draw('searchPage');
  expect(offered()).toEqual([...orders, ...dates]);
  fireEvent.press(option('Price: High to Low'));
  expect(page().sort).toBe('-discounted_price');
  openSort();
  fireEvent.press(option('Default'));
  // In a search the default order is an empty string, which counts as unsorted and shows no dot.
  expect(page().sort).toBe('');
  expect(screen.queryByTestId('sort-dot')).toBeNull();
});

const own = [{ label: 'Own', value: { id: 'own' } }];
const plain = ['Default', 'Featured', ...orders.slice(1), ...dates];

// In the first case the settings win although the plug-in answers with an empty list. In the
// second the settings are empty, so the plug-in's empty list stands, because `??` replaces only
// null and undefined. The third answers undefined and so falls back to the theme's orders.
test.each<[name: string, settings: unknown, answered: typeof answer, expected: string[]]>([
  ['the settings come first', own, () => [], ['Own']],
  ['an answer without any is an answer', [], () => [], []],
  ['no answer leaves the theme’s own', undefined, () => undefined, plain],
])('%s', (_name, settings, answered, expected) => {
  configure(settings);
  answer = answered;
  draw();
  expect(offered()).toEqual(expected);
});

test('an order that is a record is known by its id', () => {
  configure([{ label: 'First', value: { id: 'first' } }, ...own]);
  // This is a new object with the same id, so comparing by identity would miss it. 'Own' also
  // comes second in the list, so the fallback to the first option can't make the test pass.
  draw('productList', { sort: { id: 'own' } });
  expect(option('Own')).toBeChecked();
});
