/*
 * Runs the filter hooks together on a test page, with the request to the shop replaced by promises
 * that each test settles itself. Choices made in the store lead to queries for the remaining
 * filters, and chips reach the store only through the page's state. The tests follow both paths,
 * including late answers, failures, waiting chips and several stores on one page.
 */
import { renderHookOnPage, renderOnPage } from '@plovista/app/testing/onPage';
import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { act } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { createFilterStore, type FilterSeed, ShopifyFilterProvider } from './filterStore';
import { useCollectionFilter } from './useCollectionFilter';
import { useFilterOptions, useIsAnyFilterSelected, useSelectedFiltersCount } from './useFilterOptions';
import { useProductFilterActions } from './usePageFilterActions';

jest.mock('../../data/requests/runShopifyMethod');

/** Each query waits until the test answers it. */
const queries: { params: UnknownRecord; answer(...labels: string[]): void; fail(): void }[] = [];
jest.mocked(runShopifyMethod).mockImplementation(
  (_method, params) =>
    new Promise((resolve, reject) => {
      // Each id becomes a list group with one value. That value has no count, so the tidying of
      // empty filters leaves it as it is.
      const answer = (...ids: string[]) => {
        const filters = ids.map((id) => ({ id, type: 'LIST', values: [{ id: 'any' }] }));
        resolve({ collection: { products: { filters } } } as never);
      };
      queries.push({ params: params as UnknownRecord, answer, fail: () => reject(new Error('offline')) });
    }),
);

// The array is shared by all tests, which find their queries by index.
beforeEach(() => {
  queries.length = 0;
});

const value = (id: string) => ({ id, input: JSON.stringify({ tag: id }) });

/** A list with its filter modal, its filter bar, and chips that know nothing of the store. */
function openList(seed: FilterSeed = {}, page: UnknownRecord = {}) {
  const createStore = createFilterStore(seed);
  const wrapper = ({ children }: { children?: ReactNode }) => (
    <ShopifyFilterProvider createStore={createStore}>{children}</ShopifyFilterProvider>
  );
  const useList = () => {
    // Called twice on purpose, as when a modal and a bar of one list both ask; the counts of
    // queries below show that one query serves both.
    useCollectionFilter();
    return {
      ...useCollectionFilter(),
      ...useFilterOptions(),
      chips: useProductFilterActions(),
      isAnySelected: useIsAnyFilterSelected(),
      tagCount: useSelectedFiltersCount('tag'),
    };
  };
  // The collection comes from the page's parameters unless a test names something that takes
  // precedence over them.
  const pageState = { currentAction: { params: { collectionId: 'c1' } }, ...page };
  const opened = renderHookOnPage(useList, { pageState, wrapper });
  return { list: () => opened.result.current, page: opened.page };
}

it('shows the filters of the newest choice, whatever comes back when', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { list } = openList();
  // An untouched list asks nothing, as its filters came with it.
  expect(queries).toEqual([]);

  act(() => list().selectFilter('tag', 'linen', value('linen')));
  act(() => list().selectFilter('tag', 'navy', value('navy')));
  expect(queries.map(({ params }) => params)).toEqual([
    { collectionId: 'c1', selectedFilters: { tag: { linen: value('linen') } } },
    { collectionId: 'c1', selectedFilters: { tag: { linen: value('linen'), navy: value('navy') } } },
  ]);
  // The answer to the first query comes while the second is running, so it is ignored and the
  // loading goes on.
  await act(async () => queries[0]?.answer('old'));
  expect(list()).toMatchObject({ availableFilters: [], isNextFiltersLoading: true });
  await act(async () => queries[1]?.answer('new'));
  expect(list()).toMatchObject({ avilableFilters: [{ id: 'new' }], isNextFiltersLoading: false });

  // The selection is empty again, yet a query follows, because clearing sets `clearFilter` and the
  // list no longer counts as untouched.
  act(() => list().clearSelectedFilters());
  expect(list().isNextFiltersLoading).toBe(true);
  // A failure ends the loading, keeps the groups that were shown, and is not followed by another
  // try.
  await act(async () => queries[2]?.fail());
  expect(list()).toMatchObject({ availableFilters: [{ id: 'new' }], isNextFiltersLoading: false });
  expect(queries).toHaveLength(3);
});

it('applies the choice, which later choices leave as it is', () => {
  const { list, page } = openList({ selectedFillters: { tag: { linen: value('linen') } } });
  expect(queries).toHaveLength(1);
  act(() => list().applyFilters());
  // Comes after applying, to show that the page keeps the selection it was given while the store
  // moves on.
  act(() => list().removeFilter('tag', 'linen'));
  expect(page().filter).toEqual({ tag: { linen: value('linen') } });
  expect(list()).toMatchObject({ isAnySelected: true, tagCount: 0 });
});

it('follows the chips above the list', () => {
  // The seed holds a hidden value, which has to outlast the clearing at the end.
  const { list, page } = openList({ selectedFillters: { size: { m: { ...value('m'), hidden: true } } } });
  const chip = (id: string) => ({ filterKey: 'tag', filterValueID: id, filterValue: value(id) });

  // The `tag` group holds nothing yet, so the store takes the value over and the request is reset
  // at once.
  act(() => list().chips.setFilter(chip('linen')));
  expect(list().selectedFilters).toMatchObject({ tag: { linen: value('linen') } });
  expect(page()).toMatchObject({
    filter: { tag: { linen: value('linen') } },
    selected_filters_to_sync: null,
  });

  // Where something is chosen already, a chip has to wait.
  act(() => list().chips.setFilter(chip('navy')));
  // `linen` already stands in the group, so `navy` stays in the page's state as a request and is
  // not counted.
  expect(list().tagCount).toBe(1);
  expect(page().selected_filters_to_sync).toEqual(chip('navy'));

  // Removals are handled before selections, so the group is free by the time `navy` is looked at,
  // and one pass does both.
  act(() => list().chips.removeFilter(chip('linen')));
  expect(list().selectedFilters.tag).toEqual({ navy: value('navy') });
  expect(page()).toMatchObject({
    filter: { tag: { navy: value('navy') } },
    selected_filters_to_sync: null,
    selected_filters_to_remove: null,
  });

  // The page's own filter is emptied completely, while the store keeps the hidden size.
  act(() => list().chips.clearAllFilters());
  expect(list().selectedFilters).toEqual({ size: { m: { ...value('m'), hidden: true } } });
  expect(page()).toMatchObject({ filter: null, crear_all_filters: false });
});

it('forgets a chip that was taken back while it waited', () => {
  const navy = { tag: { navy: value('navy') } };
  // Store and page both start with `navy`, so that a chip for the same group has to wait.
  const { list, page } = openList({ selectedFillters: navy }, { filter: navy });
  const chip = (id: string) => ({ filterKey: 'tag', filterValueID: id, filterValue: value(id) });
  act(() => list().chips.setFilter(chip('linen')));
  // The list is no longer narrowed to `linen`, so its waiting request is dropped.
  act(() => list().chips.removeFilter(chip('linen')));
  // Frees the group. If the request for `linen` had survived, it would be chosen now.
  act(() => list().chips.removeFilter(chip('navy')));
  expect(list().selectedFilters).toEqual({ tag: {} });

  // A modal may choose a value and apply it at once; a later change of the choice then stands.
  act(() => {
    // The store already holds the very value that the chip asks for, which counts as free, so the
    // request is met and reset instead of waiting.
    list().chips.setFilter(chip('linen'));
    list().selectFilter('tag', 'linen', value('linen'));
  });
  act(() => list().removeFilter('tag', 'linen'));
  // Changes the page once more, which would bring `linen` back if its request were still there.
  act(() => list().chips.removeFilter(chip('navy')));
  expect(list().selectedFilters).toEqual({ tag: {} });

  // Both requests arrive in one pass. Clearing goes first, so the new chip is not wiped out with
  // the old choice.
  act(() => {
    list().chips.clearAllFilters();
    list().chips.setFilter(chip('navy'));
  });
  expect(list().selectedFilters).toEqual(navy);
  expect(page()).toMatchObject({ filter: navy, selected_filters_to_sync: null });
});

it('brings a chip to every store of the page', () => {
  // Made outside the providers, so that the test can read each store directly.
  const stores = [createFilterStore()(), createFilterStore()()];
  function Bar() {
    useCollectionFilter();
    return null;
  }
  const Bars = () =>
    stores.map((store, index) => (
      <ShopifyFilterProvider key={index} createStore={() => store}>
        <Bar />
      </ShopifyFilterProvider>
    ));
  const { page } = renderOnPage(<Bars />);
  const request = { filterKey: 'tag', filterValueID: 'linen', filterValue: value('linen') };
  const filter = { tag: { linen: value('linen') } };
  // The filter and the request are set together, because a request whose value is not in the
  // page's filter is forgotten.
  act(() => page().setPageState({ filter, selected_filters_to_sync: request }));
  // The first store to act resets the request, and the second must have received it all the same.
  for (const store of stores)
    expect(store.getState().selectedFillters).toEqual({ tag: { linen: value('linen') } });
});

it('asks for the filters of a search, and not at all when plug-ins want none', () => {
  const seed = { selectedFillters: { tag: { linen: value('linen') } } };
  openList(seed, { searchQuery: 'shirt', blockData: { sub_collection: { id: 'sub' } } });
  // `sub_collection` takes precedence over the collection in the page's parameters, so `id` is
  // 'sub' and not 'c1'.
  expect(queries[0]?.params).toMatchObject({ id: 'sub', search: 'shirt', surface: 'search-result' });

  addFilter('shopify-disable-live-filters', 'test', () => '1');
  openList(seed);
  // The one query is that of the first list; the second list, opened with the same choice, added
  // none.
  expect(queries).toHaveLength(1);
});
