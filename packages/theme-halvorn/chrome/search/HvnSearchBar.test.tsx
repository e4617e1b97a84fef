/*
 * Types into the search bar and checks the page's `searchQuery`, the tracked searches and the
 * dispatched action. Fake timers separate what happens at once from what waits for the 300 ms
 * pause.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { analytics } from '@plovista/core/analytics/analytics';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { HvnSearchBar } from './HvnSearchBar';

const track = jest.spyOn(analytics, 'track').mockImplementation();

test('results follow the text once typing stops, and leave at once when the field is cleared', () => {
  jest.useFakeTimers();
  const plovistaAction = { action: 'LIST_PRODUCT', params: { replacePage: true } };
  const attributes = { label: 'Search', debounceInterval: 300, plovistaAction };
  const { page, dispatched } = renderBlock(HvnSearchBar, { attributes });
  const field = screen.getByLabelText('Search');
  const rest = () => act(() => jest.advanceTimersByTime(300));

  // Three changes without a pause must give one search, for 'linen'.
  for (const typed of ['l', 'li', 'linen']) fireEvent.changeText(field, typed);
  expect(page().searchQuery).toBeUndefined();
  rest();
  expect(page().searchQuery).toBe('linen');
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(page().searchQuery).toBe('');
  // The pause after clearing must add nothing: an empty text is neither searched for nor tracked,
  // so one tracked call remains.
  rest();
  expect(track.mock.calls).toEqual([['product_search_inline', { query: 'linen' }]]);

  fireEvent.changeText(field, 'tie');
  fireEvent(field, 'submitEditing');
  // The typed text is added to the action's own params, as title and as query.
  const params = { replacePage: true, title: 'tie', searchQuery: 'tie' };
  expect(dispatched).toEqual([{ action: 'LIST_PRODUCT', params }]);
  jest.useRealTimers();
});

// No timers are needed, since the first search skips the pause.
test('a page that opens with a search shows its results at once', () => {
  const { page } = renderBlock(HvnSearchBar, { attributes: { label: 'Search', defaultText: 'linen' } });
  expect(screen.getByLabelText('Search')).toHaveProp('value', 'linen');
  expect(page().searchQuery).toBe('linen');
});
