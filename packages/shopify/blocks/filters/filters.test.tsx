/*
 * Runs the filter bar, its modals and the block that loads the filters on a rendered page,
 * pressing controls and then reading the screen, the page's state and the questions put to the
 * shop. answerMethods supplies the shop's answers and records each question in asked. The answer
 * to productFiltersNext is read from remaining at the time of asking, so a test can change it
 * between two presses. Both are shared by the whole module and have to be reset before each test.
 */
import { renderOnPage } from '@plovista/app/testing/onPage';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { shopConfig } from '../../data/shop/shopConfig';
import { answerMethods } from '../../testing/answerMethods';
import { configureShop } from '../../testing/configureShop';
import { CollectionSortFilter } from './CollectionSortFilter';
import { Filter } from './Filter';
import { tabIds } from './modal/filterTabs';
import { ShopifyFilterProviderWrapper } from './ShopifyFilterProviderWrapper';
import { SortModal } from './sort/SortModal';

/**
 * The default count of 3 makes a value selectable; tests pass 0 for one that has no products left.
 */
const tag = (id: string, count = 3) => ({ id, label: id, count, input: JSON.stringify({ tag: id }) });
const tags = { id: 'tag', label: 'Occasion', type: 'LIST', values: [tag('Work'), tag('Travel')] };
/**
 * Navy brings a colour code and Plaid does not, so both kinds of swatch value get drawn.
 */
const colours = {
  id: 'colour',
  label: 'Colour',
  type: 'COLOR_SWATCH',
  values: [{ ...tag('Navy'), displayType: 'COLOR_CODE', color_code: '#001F3F' }, tag('Plaid')],
};
const prices = {
  id: 'price',
  label: 'Price',
  type: 'PRICE_RANGE',
  values: [{ id: 'price', input: '{"price":{"min":0,"max":4000}}' }],
};
/**
 * Never ticked by a test, yet its default value turns up in the applied filter.
 */
const season = { id: 'season', label: 'Season', type: 'HIDDEN', defaultValue: 'Now', values: [tag('Now')] };

/** What is left when something is chosen; the shop answers with all groups unless a test says otherwise. */
let remaining: object[] = [];
/**
 * Sort orders depend on whether the question carries a search, which lets a test tell the two
 * contexts apart by label.
 */
const asked = answerMethods({
  productFiltersNext: () => ({ data: { data: { collection: { products: { filters: remaining } } } } }),
  productFilters: () => ({ data: { data: { collection: { products: { filters: [tags] } } } } }),
  productSort: ({ params }) =>
    params.search
      ? [{ label: 'Featured', value: 'RELEVANCE' }]
      : [
          { label: 'Default', value: ' ' },
          { label: 'Cheapest', value: 'PRICE' },
        ],
});

const all = [season, tags, colours, prices];

beforeEach(() => {
  configureShop();
  remaining = all;
  // Emptied in place, because the recorder keeps adding to this same array.
  asked.length = 0;
});

/**
 * The async act also waits for the updates that follow from promises started by the press.
 */
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const tick = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('checkbox', { name })));

const draw = (attributes: UnknownRecord = {}, pageState: UnknownRecord = {}) =>
  renderBlock(Filter, { attributes, blockData: all, pageState });

test('a filter service’s prices name their currency', async () => {
  shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
  // A star marks an open end: '*-999' has to read as Under and '2000-*' as Above.
  const values = ['*-999', '1000-1999', '2000-*'].map((id) => tag(id));
  renderBlock(Filter, { blockData: [{ id: 'pf_v_price', label: 'Price', type: 'LIST', values }] });
  await press('filter-button');
  shopConfig.set({});
  for (const name of [/^Under ₹ 999/, /^₹ 1000 - ₹ 1999/, /^Above ₹ 2000/])
    expect(screen.getByRole('checkbox', { name })).toBeOnTheScreen();
});

test('what is ticked stays, and counts once it is applied', async () => {
  const { page } = draw();
  await press('filter-button');
  // Closing without applying keeps the tick in the modal but leaves the page's filter unset.
  await tick(/Travel/);
  await press('filter-close');
  expect(page().filter).toBeUndefined();

  await press('filter-button');
  expect(screen.getByRole('checkbox', { name: /Travel/ })).toBeChecked();
  // Opens the tab of the first COLOR_SWATCH group, since only the open group's values can be
  // ticked.
  await press('filter-item-color_swatch-0');
  await tick(/Navy/);
  await press('filter-apply');
  // The hidden group's default is sent along, marked hidden, although no one ticked it.
  const hidden = { season: { Now: { ...tag('Now'), hidden: true } } };
  expect(page()).toMatchObject({
    isFilterModalShown: false,
    filter: { ...hidden, tag: { Travel: tag('Travel') }, colour: { Navy: { id: 'Navy' } } },
  });

  // What the shop chooses unseen is none of the shopper's business.
  await press('filter-button');
  // Clearing removes Travel and Navy, but the hidden default must survive it.
  await press('filter-clear-all');
  await press('filter-apply');
  expect(page().filter).toEqual(hidden);
});

test('a value without products can only lose its tick, and a group that goes makes room for the first', async () => {
  // Both values have count 0. Work is not ticked and is disabled at once; Travel is ticked and
  // stays enabled until its tick is taken away.
  remaining = [{ ...tags, values: [tag('Work', 0), tag('Travel', 0)] }, colours];
  // Price is the tab asked for but is not among the remaining groups, so the first group,
  // Occasion, is shown.
  draw({}, { filter: { tag: { Travel: tag('Travel') } }, filterModalInitialTabName: 'Price' });
  // Lets the answer to the filter already applied arrive before the modal is opened.
  await act(async () => {});
  await press('filter-button');
  expect(screen.getByRole('checkbox', { name: /Work/ })).toBeDisabled();
  await tick(/Travel/);
  expect(screen.getByRole('checkbox', { name: /Travel/ })).toBeDisabled();

  await press('filter-item-color_swatch-0');
  // Set before the tick, since the tick is what asks for the groups again. The colour group then
  // vanishes while its tab is open, and Occasion has to take its place.
  remaining = [tags];
  await tick(/Plaid/);
  expect(await screen.findByRole('checkbox', { name: /Work/ })).toBeEnabled();
});

test('chips and plug-ins open the modal at a group, and draw groups in their own way', async () => {
  // Spreading kinds keeps the other group types and replaces the one for price ranges alone.
  addFilter('shopify-filter-components', 'test', (kinds: object) => ({
    ...kinds,
    PRICE_RANGE: () => <Text>Any price</Text>,
  }));
  // With the bar hidden, the modal must still open from the page's state.
  draw({ hideButtons: 'true' }, { isFilterModalShown: true, filterModalInitialTabName: 'Price' });
  expect(await screen.findByText('Any price')).toBeVisible();
  expect(screen.queryByTestId('filter-button')).toBeNull();
});

// The boolean removes the bar, while the string 'true' leaves it standing.
test.each([
  [true, 0],
  ['true', 1],
])('with disableFilterAndSort %p there are %d bars', async (disableFilterAndSort, count) => {
  draw({ disableFilterAndSort });
  await act(async () => {});
  expect(screen.queryAllByTestId('filter-button')).toHaveLength(count);
});

test('a list is put into another order, or back into its own', async () => {
  const { page } = draw();
  await press('sort-button');
  // With no sort in the page's state, the option whose value is a single space counts as chosen.
  expect(screen.getByRole('radio', { name: 'Default' })).toBeChecked();
  await press('sort-option-1');
  // Choosing an order applies it and closes the modal in one press, with no separate apply step.
  expect(page()).toMatchObject({ sort: 'PRICE', sortModalShown: false });
  await press('sort-button');
  expect(screen.getByRole('radio', { name: 'Cheapest' })).toBeChecked();
  await press('sort-option-0');
  expect(page().sort).toBe(' ');
});

test('a search has orders of its own, and what opens a page may name one', async () => {
  const { page } = renderOnPage(
    <ShopifyFilterProviderWrapper attributes={{ isSearch: 'true' }} blockData={[tags]}>
      <SortModal />
    </ShopifyFilterProviderWrapper>,
    {
      blockData: { search: 'linen' },
      pageState: { currentAction: { action: 'LIST_PRODUCT', params: { sort: 'PRICE' } } },
    },
  );
  // There is no bar in this page, so the state flag opens the modal.
  act(() => page().setPageStateVar('sortModalShown', true));
  expect(await screen.findByTestId('sort-option-0')).toHaveTextContent('Featured');
  // The question must carry the page's search text and the context that the provider derived from
  // isSearch.
  expect(asked).toContainEqual(
    expect.objectContaining({
      method: 'productSort',
      params: { search: 'linen', context: { type: 'search' } },
    }),
  );
  // The order named in the action that opened the page has become the page's own sort.
  expect(page().sort).toBe('PRICE');
});

// Counting restarts for each type: the second LIST is list-1, yet the price range after it begins
// at 0.
test('tabs are numbered by the type of their group', () => {
  expect(tabIds([season, tags, { ...tags, id: 'size' }, prices])).toEqual([
    'filter-item-hidden-0',
    'filter-item-list-0',
    'filter-item-list-1',
    'filter-item-price_range-0',
  ]);
});

describe('the filters of a list', () => {
  const currentAction = { action: 'OPEN_COLLECTION', params: { collectionId: 'c1' } };
  // All methods are recorded in one array, so the next-step and sort questions have to be left
  // out.
  const questions = () => asked.filter(({ method }) => method === 'productFilters');

  // Without a name of its own the block takes the list from the action's parameters; with a handle
  // it sends the handle alone. The handle's value contains braces and must arrive unchanged, which
  // shows that it is not evaluated a second time.
  test.each([
    [{}, { collectionId: 'c1' }],
    [{ collectionHandle: '{{blockItem.handle}}' }, { collectionHandle: 'a {{b}}' }],
  ])('%j wait for its products', async (attributes, params) => {
    // CollectionSortFilter draws the filter bar by block name, so that name needs a view.
    registerViews({ 'shopify/collection-filter': Filter });
    const { page } = renderBlock(CollectionSortFilter, {
      attributes,
      blockData: { handle: 'a {{b}}' },
      currentAction,
    });
    await act(async () => {});
    // Nothing may be asked until the product list has answered.
    expect(questions()).toEqual([]);
    act(() => page().setBlockDataSourceResponse('productList', { data: 1 }));
    expect(await screen.findByTestId('filter-button')).toBeVisible();
    // A second answer of the list must lead to a second question with the same parameters; the
    // array comparison also fixes the number at two.
    act(() => page().setBlockDataSourceResponse('productList', { data: 2 }));
    await waitFor(() => expect(questions()).toMatchObject([{ params }, { params }]));
  });
});
