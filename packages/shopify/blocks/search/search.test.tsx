/*
 * Runs the search bar and the two result blocks together on one page, where they share the page's
 * `searchQuery`. The first test follows typed text along its two ways: debounced into the page
 * state, and at once into the action and the reports when the search is submitted. The second
 * starts from a filled page state and checks what is read out of it.
 */
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { onEvent } from '@plovista/core/hooks/events';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { searchBlocks } from './searchBlocks';

/**
 * Collects from two channels in the order they fire: a tracked event as the array of its
 * arguments, an emitted one as its bare text.
 */
const reported: unknown[] = [];
jest.spyOn(analytics, 'track').mockImplementation((...event) => void reported.push(event));
onEvent('product.search', (text: unknown) => reported.push(text));

registerTable(searchBlocks);
const plovistaAction = { action: 'LIST_PRODUCT', params: { replacePage: true, title: 'Result' } };
const open = (pageState = {}) =>
  renderPage(
    [
      { name: 'shopify/search-bar', attributes: { label: 'Search', plovistaAction } },
      { name: 'shopify/empty-search-query', attributes: {} },
      { name: 'shopify/search-result', attributes: {} },
    ],
    { pageState },
  );

// Done here and not in the test, so that real timers return even when an expectation fails.
afterEach(() => jest.useRealTimers());

test('the page learns what is typed after a pause, and the search what stands there at once', () => {
  jest.useFakeTimers();
  const { page, dispatched } = open();
  expect(screen.getByText('EmptySearchQuery')).toBeVisible();
  for (const typed of ['s', 'shi', 'shirt']) fireEvent.changeText(screen.getByLabelText('Search'), typed);
  fireEvent(screen.getByLabelText('Search'), 'submitEditing');
  expect(reported).toEqual([['product_search', { query: 'shirt' }], 'shirt']);
  // The title "Result" set on the block gives way to the query, while `replacePage` is kept.
  const params = { replacePage: true, title: 'shirt', searchQuery: 'shirt' };
  expect(dispatched).toEqual([{ action: 'LIST_PRODUCT', params }]);

  // The submit has not written to the page: its state changes when the pause after typing is over,
  // which must be within 500 ms.
  expect(page().searchQuery).toBeUndefined();
  act(() => jest.advanceTimersByTime(500));
  expect(page().searchQuery).toBe('shirt');
  expect(screen.getByText('SearchResult for shirt')).toBeVisible();
  expect(screen.queryByText('EmptySearchQuery')).toBeNull();
  // No number of results is known yet, so its line is left out instead of showing a zero.
  expect(screen.queryByText(/^Products/)).toBeNull();
});

test('the number of products is the one that the shop has found', () => {
  open({
    searchQuery: 'tie',
    suggestionsResponse: { products: [{ label: 'Knitted Tie' }] },
    dataSourceResponse: { productList: { data: { data: { products: { totalCount: 7 } } } } },
  });
  expect(screen.getByText('Products 7')).toBeVisible();
  expect(screen.getByText('Knitted Tie')).toBeVisible();
});
