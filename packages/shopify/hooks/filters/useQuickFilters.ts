/*
 * Joins two hooks: one loads the groups on offer for the list named in the page's current action,
 * the other reads and changes the filter applied to the page. A tap goes straight to the page's
 * filter, with no separate apply step.
 */
import { usePageState } from '@plovista/core/state/pageState';
import type { FilterValue } from './types';
import { useProductFilterActions } from './usePageFilterActions';
import { useProductFilters } from './useProductFilters';

interface Chip {
  filterKey: string;
  filterItem: FilterValue;
}

/** Filters to tap above a product list. What they offer stays, whatever is chosen. */
export function useQuickFilters() {
  const query = usePageState((state) => state.currentAction?.params);
  const { currentFilters, setFilter, removeFilter, clearAllFilters } = useProductFilterActions();
  // The current filters serve as initial state here, so later taps neither change this selection
  // nor start another request.
  const { filters, isLoading, getSingleFilter } = useProductFilters({
    query,
    preSelectedFilters: currentFilters,
  });

  return {
    filters,
    isFilterLoading: isLoading,
    isFilterAvailable: !isLoading && filters.length > 0,
    selectedFilters: currentFilters,
    getSingleFilter,
    clearAllFilters,
    applyQuickFilter: ({ filterKey, filterItem }: Chip) =>
      setFilter({ filterKey, filterValueID: filterItem.id, filterValue: filterItem }),
    removeQuickFilter: ({ filterKey, filterItem }: Chip) =>
      removeFilter({ filterKey, filterValueID: filterItem.id }),
  };
}
