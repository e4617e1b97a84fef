/*
 * Renders the filter and sort hooks on a page whose state can be preset, then checks what they
 * return, what they write to the page and which requests go out. A stub answers the filter request
 * with one group and records the parameters in `asked`, which the tests share.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { act, waitFor } from '@testing-library/react-native';
import { answerMethods } from '../../testing/answerMethods';
import { useCollectionFilterActions } from './usePageFilterActions';
import { useQuickFilters } from './useQuickFilters';
import { useIsAnySortSelected } from './useSorting';

const linen = { id: 'linen', input: '{"tag":"Linen"}' };
const group = { id: 'tag', type: 'LIST', values: [linen] };
const asked = answerMethods({
  productFiltersNext: () => ({ data: { data: { collection: { products: { filters: [group] } } } } }),
});

beforeEach(() => {
  // The record is emptied in place, since the tests compare it whole and a request from an earlier
  // test would count.
  asked.length = 0;
});

it('offers the same chips whatever is chosen among them', async () => {
  // The empty handle still names a list, because the hook looks for the key and not for a value.
  const opened = {
    filter: { size: { m: { id: 'm' } } },
    currentAction: { params: { collectionHandle: '', title: 'All' } },
  };
  const { result, page } = renderHookOnPage(() => useQuickFilters(), { pageState: opened });
  expect(result.current).toMatchObject({ filters: [], isFilterLoading: true, isFilterAvailable: false });
  await waitFor(() => expect(result.current.isFilterAvailable).toBe(true));
  expect(result.current.getSingleFilter({ filterKey: 'tag' })).toEqual(group);

  act(() => result.current.applyQuickFilter({ filterKey: 'tag', filterItem: linen }));
  expect(result.current.selectedFilters).toEqual({ ...opened.filter, tag: { linen } });
  act(() => result.current.removeQuickFilter({ filterKey: 'tag', filterItem: linen }));
  expect(page().filter).toEqual(opened.filter);
  // One request, although the filter changed twice: the hook takes the page's filter as its
  // starting selection and doesn't follow it afterwards.
  expect(asked).toMatchObject([{ params: { collectionHandle: '', selectedFilters: opened.filter } }]);
});

it('asks nothing on a page that was opened without a list', () => {
  // Without a current action there is no query, so the request stays disabled and nothing is
  // loading.
  const { result } = renderHookOnPage(() => useQuickFilters());
  expect(result.current).toMatchObject({ filters: [], isFilterLoading: false, isFilterAvailable: false });
  expect(asked).toEqual([]);
});

it('narrows the list alone through the collection actions', () => {
  const { result, page } = renderHookOnPage(() => useCollectionFilterActions());
  const place = { filterKey: 'tag', filterOptionKey: 'linen' };
  act(() => result.current.setFilter({ ...place, filterValue: linen }));
  expect(page().filter).toEqual({ tag: { linen } });
  act(() => result.current.removeFilter(place));
  expect(page().filter).toEqual({});
  act(() => result.current.clearAllFilter());
  // With no `tag` group left to remove from, this writes nothing, so the filter stays undefined
  // and doesn't become an empty object.
  act(() => result.current.removeFilter(place));
  expect(page().filter).toBeUndefined();
  expect(page()).not.toHaveProperty('selected_filters_to_sync');
});

it.each([
  [undefined, false],
  [' ', false],
  ['reverse: true, sortKey: PRICE', true],
  [{ id: 'price' }, true],
])('takes the order %j for a choice: %s', (sort, isSelected) => {
  // A record turns into non-blank text through `String`, so it counts as a choice, while a lone
  // space is trimmed away.
  expect(renderHookOnPage(useIsAnySortSelected, { pageState: { sort } }).result.current).toBe(isSelected);
});
