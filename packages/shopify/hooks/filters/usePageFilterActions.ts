import { type PageState, usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import type { FilterSelection, SelectedValue } from '../../data/fields/filters';
import { withoutEmptyGroups, withoutValue, withValue } from './selection';

/*
 * Filters that are changed beside the filter modal, such as chips above a list, which follows at once. All of this
 * works without a filter store.
 */

/** What the page's product list is narrowed to. */
export const appliedSelection = (page: PageState) => page.filter as FilterSelection | null | undefined;

interface OptionPlace {
  filterKey: string;
  filterOptionKey: string;
}

/** Changes the list alone: a filter store of the page does not hear of it. */
export function useCollectionFilterActions(_props?: unknown) {
  const pageState = usePageStateApi();
  const current = () => appliedSelection(pageState.getState()) ?? {};
  const apply = (filter?: FilterSelection) => pageState.getState().setPageStateVar('filter', filter);

  return {
    setFilter: ({ filterKey, filterOptionKey, filterValue }: OptionPlace & { filterValue: SelectedValue }) =>
      apply(withValue(current(), filterKey, filterOptionKey, filterValue)),
    removeFilter({ filterKey, filterOptionKey }: OptionPlace): void {
      if (current()[filterKey])
        apply(withoutEmptyGroups(withoutValue(current(), filterKey, filterOptionKey)));
    },
    clearAllFilter: () => apply(undefined),
  };
}

interface ValuePlace {
  filterKey: string;
  filterValueID: string;
}

/** Changes the list, and leaves word of it for the page's filter store, which takes it over if there is one. */
export function useProductFilterActions(_props?: unknown) {
  const pageState = usePageStateApi();
  const currentFilters = usePageState(appliedSelection);
  const current = () => appliedSelection(pageState.getState()) ?? {};
  const set = (values: UnknownRecord) => pageState.getState().setPageState(values);

  return {
    currentFilters,
    setFilter: ({ filterKey, filterValueID, filterValue }: ValuePlace & { filterValue: SelectedValue }) =>
      set({
        filter: withValue(current(), filterKey, filterValueID, filterValue),
        selected_filters_to_sync: { filterKey, filterValueID, filterValue },
      }),
    removeFilter: ({ filterKey, filterValueID }: ValuePlace) =>
      set({
        filter: withoutEmptyGroups(withoutValue(current(), filterKey, filterValueID)),
        selected_filters_to_remove: { filterKey, filterValueID },
      }),
    clearAllFilters: () => set({ crear_all_filters: true, filter: null }),
    openFilterModal: ({ initialTabName }: { initialTabName?: string } = {}) =>
      set({ filterModalInitialTabName: initialTabName, isFilterModalShown: true }),
  };
}

export function useCollectionSortActions() {
  const pageState = usePageStateApi();
  return { openSortModal: () => pageState.getState().setPageStateVar('sortModalShown', true) };
}
