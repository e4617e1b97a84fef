import { createStoreContext } from '@plovista/core/state/storeContext';
import { createStore, type StoreApi } from 'zustand/vanilla';

/** A filter that a list of products can be narrowed by, as the shop's API tells it. */
export interface OfferedFilter {
  id: string;
  label?: string;
  /** "LIST" or "PRICE_RANGE"; of any other type only the label shows. */
  type?: string;
  values: { id: string; label?: string; input?: string }[];
}

export interface SortItem {
  label: string;
  value?: unknown;
}

/** A value of a list that was ticked at some time, with its input while it is. */
export interface Tick {
  state: boolean;
  value: string | null;
}

/** Two prices, `min` and `max`, or the ticks of a list by the ids of its values. */
export type AppliedFilter = Record<string, number | Tick>;

interface FilterSeed {
  avilableFilters?: OfferedFilter[];
  avilableSortItems?: SortItem[];
}

interface FilterState extends Required<FilterSeed> {
  appliedFilters: Record<string, AppliedFilter>;
  appliedSort: SortItem | '';
  /** Lays what has changed over what is chosen of the filter. */
  setAppliedFilter(id: string, patch: AppliedFilter): void;
  setAppliedSort(item: SortItem): void;
  clearAppliedFilters(): void;
}

/** Gives the factory that a block's provider makes its store with. */
export const createFilterStore =
  ({ avilableFilters = [], avilableSortItems = [] }: FilterSeed = {}) =>
  (): StoreApi<FilterState> =>
    createStore<FilterState>((set) => ({
      appliedFilters: {},
      avilableFilters,
      avilableSortItems,
      appliedSort: '',
      setAppliedFilter: (id, patch) =>
        set(({ appliedFilters }) => ({
          appliedFilters: { ...appliedFilters, [id]: { ...appliedFilters[id], ...patch } },
        })),
      setAppliedSort: (appliedSort) => set({ appliedSort }),
      clearAppliedFilters: () => set({ appliedFilters: {} }),
    }));

const context = createStoreContext<FilterState>('filter store');

export const FilterProvider = context.Provider;
export const useFilterStore = context.useSelection;
export const useFilterStoreApi = context.useApi;
