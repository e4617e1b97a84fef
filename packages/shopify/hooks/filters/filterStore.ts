import { createStoreContext } from '@plovista/core/state/storeContext';
import type { UnknownRecord } from '@plovista/core/types';
import isEmpty from 'lodash/isEmpty';
import { createStore, type StoreApi } from 'zustand/vanilla';
import type { FilterSelection, SelectedValue } from '../../data/fields/filters';
import { readEmptyFilterRules, tidyFilters } from './emptyFilters';
import { hiddenValues, withoutValue, withValue } from './selection';
import { soundGroups } from './soundGroups';
import type { FilterGroup } from './types';

/** The bounds of a price slider. */
export interface PriceBounds {
  min: number;
  max: number;
  availableMin?: number;
  availableMax?: number;
}

export interface FilterSeed {
  /** What is chosen but not yet applied. The applied selection is `filter` in the page's state. */
  selectedFillters?: FilterSelection;
  filterModalShown?: boolean;
  sortModalShown?: boolean;
  availableFilters?: FilterGroup[];
  priceRange?: PriceBounds | null;
  /** Says whether the list is a "search" or a "default" one. */
  context?: { type: string };
}

export interface FilterStoreState extends Required<Omit<FilterSeed, 'context'>>, Pick<FilterSeed, 'context'> {
  isNextFiltersLoading?: boolean;
  selectedSortValue?: unknown;
  /** True from the first clearing on. */
  clearFilter?: boolean;
  /** What the newest query for the available filters asks, while it runs. */
  nextFiltersQuery?: UnknownRecord;

  selectFilter(filterKey: string, valueId: string, value: SelectedValue): void;
  removeFilter(filterKey: string, valueId: string): void;
  clearSelectedFilters(): void;
  getSelectedFilters(): FilterSelection;
  /** Gives the chosen value itself, or a false value. */
  isFilterSelected(filterKey: string, valueId: string): SelectedValue | false | undefined;
  hasAnyFilterSelected(filterKey: string): boolean;
  setAvailableFilters(groups: FilterGroup[]): void;
  setNextFiltersLoading(isLoading: boolean): void;
  openFilterModal(): void;
  closeFilterModal(): void;
  openSortModal(): void;
  closeSortModal(): void;
  setSelectedSort(value: unknown): void;
  clearSelectedSort(): void;
  getSelectedSort(): unknown;
}

/** Gives the factory that a product list's provider makes its store with. */
export function createFilterStore(seed: FilterSeed = {}): () => StoreApi<FilterStoreState> {
  return () =>
    createStore<FilterStoreState>((set, get) => ({
      selectedFillters: seed.selectedFillters ?? {},
      filterModalShown: seed.filterModalShown ?? false,
      sortModalShown: seed.sortModalShown ?? false,
      availableFilters: seed.availableFilters ?? [],
      priceRange: seed.priceRange ?? null,
      context: seed.context,

      selectFilter: (filterKey, valueId, value) =>
        set(({ selectedFillters }) => ({
          selectedFillters: withValue(selectedFillters, filterKey, valueId, value),
        })),
      removeFilter: (filterKey, valueId) =>
        set(({ selectedFillters }) => ({
          selectedFillters: withoutValue(selectedFillters, filterKey, valueId),
        })),
      clearSelectedFilters: () =>
        set(({ selectedFillters }) => ({
          selectedFillters: hiddenValues(selectedFillters),
          clearFilter: true,
        })),
      getSelectedFilters: () => get().selectedFillters,
      isFilterSelected(filterKey, valueId) {
        const group = get().selectedFillters[filterKey];
        return group ? group[valueId] : false;
      },
      hasAnyFilterSelected: (filterKey) => !isEmpty(get().selectedFillters[filterKey]),

      setAvailableFilters: (groups) =>
        set({ availableFilters: tidyFilters(soundGroups(groups), readEmptyFilterRules()) }),
      setNextFiltersLoading: (isNextFiltersLoading) => set({ isNextFiltersLoading }),

      openFilterModal: () => set({ filterModalShown: true }),
      closeFilterModal: () => set({ filterModalShown: false }),
      openSortModal: () => set({ sortModalShown: true }),
      closeSortModal: () => set({ sortModalShown: false }),
      setSelectedSort: (selectedSortValue) => set({ selectedSortValue }),
      clearSelectedSort: () => set({ selectedSortValue: null }),
      getSelectedSort: () => get().selectedSortValue,
    }));
}

const context = createStoreContext<FilterStoreState>('filter store');

/** Stands around everything that chooses filters for one product list, and makes their store when it mounts. */
export const ShopifyFilterProvider = context.Provider;
export const useShopifyFilterStore = context.useSelection;
export const useShopifyFilterStoreApi = context.useApi;
