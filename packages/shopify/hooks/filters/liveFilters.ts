import { sameData, valueAt } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import type { PageState } from '@plovista/core/state/pageState';
import { isTrueOrOneText } from '@plovista/core/switches';
import type { UnknownRecord } from '@plovista/core/types';
import type { StoreApi } from 'zustand/vanilla';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import type { FilterStoreState } from './filterStore';
import { readShownList } from './shownList';
import { soundGroups } from './soundGroups';
import type { FilterGroup, FilterValue } from './types';
import { appliedSelection } from './usePageFilterActions';

type FilterStore = StoreApi<FilterStoreState>;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-available-filters': (groups: FilterGroup[]) => FilterGroup[] | undefined;
    'shopify-disable-live-filters': (isOff: unknown) => unknown;
  }
}

/** Plug-ins rename groups, draw them in other ways, or hide them. Most change the list that they are given. */
export const decorateFilters = (groups: FilterGroup[]): FilterGroup[] =>
  applyFilters('plovista-available-filters', groups) ?? groups;

const isSwitchedOff = (): boolean => isTrueOrOneText(applyFilters('shopify-disable-live-filters', false));

/** What the list shows, with what the shopper has chosen by now. */
function describeList(page: PageState, { selectedFillters }: FilterStoreState): UnknownRecord {
  const search = page.searchInputValue || page.searchQuery;
  return {
    ...readShownList(page),
    // The shop's own search reads `searchQuery`, search services read `search`.
    ...(search ? { search, searchQuery: search, surface: 'search-result' } : {}),
    selectedFilters: selectedFillters,
  };
}

async function fetchFilters(query: UnknownRecord): Promise<FilterGroup[]> {
  const data = await runShopifyMethod('productFiltersNext', query);
  return soundGroups(valueAt(data, 'collection.products.filters'));
}

/**
 * Asks which filters remain within the shopper's choice. Only the newest query counts, whatever comes of it. Several
 * components of a list ask for the same at once, and one query serves them all.
 */
export async function refreshFilters(store: FilterStore, page: PageState): Promise<void> {
  const state = store.getState();
  const isUntouched = Object.keys(state.selectedFillters).length === 0 && !state.clearFilter;
  if (isUntouched || isSwitchedOff()) return;

  const query = describeList(page, state);
  if (sameData(query, state.nextFiltersQuery)) return;
  store.setState({ nextFiltersQuery: query, isNextFiltersLoading: true });
  const isNewest = () => store.getState().nextFiltersQuery === query;
  try {
    const groups = await fetchFilters(query);
    if (isNewest() && groups.length > 0) state.setAvailableFilters(decorateFilters(groups));
  } catch (error) {
    logError('The available filters could not be refreshed', error);
  } finally {
    if (isNewest()) store.setState({ nextFiltersQuery: undefined, isNextFiltersLoading: false });
  }
}

interface ValuePlace {
  filterKey?: string;
  filterValueID: string;
}

/** What chips outside a filter store ask of it, through the page's state. */
export const readRequests = (page: PageState) => ({
  toSelect: page.selected_filters_to_sync as (ValuePlace & { filterValue: FilterValue }) | null | undefined,
  toRemove: page.selected_filters_to_remove as ValuePlace | null | undefined,
  clearsAll: page.crear_all_filters === true,
});

/**
 * Does what chips have asked for. A page may have several stores, so the requests are those that all of them saw. A
 * chip waits while its group holds another value, and is forgotten when the list is no longer narrowed to it.
 */
export function takeOverRequests(
  { toSelect, toRemove, clearsAll }: ReturnType<typeof readRequests>,
  filters: FilterStoreState,
  page: PageState,
): void {
  if (clearsAll) {
    filters.clearSelectedFilters();
    page.setPageStateVar('crear_all_filters', false);
  }
  if (toRemove?.filterKey) {
    filters.removeFilter(toRemove.filterKey, toRemove.filterValueID);
    page.setPageStateVar('selected_filters_to_remove', null);
  }
  if (toSelect?.filterKey) {
    const { filterKey, filterValueID, filterValue } = toSelect;
    const isApplied = Boolean(appliedSelection(page)?.[filterKey]?.[filterValueID]);
    const isFree =
      !filters.hasAnyFilterSelected(filterKey) || filters.isFilterSelected(filterKey, filterValueID);
    if (isApplied && !isFree) return;
    if (isApplied) filters.selectFilter(filterKey, filterValueID, filterValue);
    page.setPageStateVar('selected_filters_to_sync', null);
  }
}
