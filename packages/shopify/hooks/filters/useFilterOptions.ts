import { shallow } from 'zustand/shallow';
import { useShopifyFilterStore } from './filterStore';

/** What the shopper is choosing, and the operations that choose. */
export const useFilterOptions = () =>
  useShopifyFilterStore(
    (state) => ({
      selectedFilters: state.selectedFillters,
      priceRange: state.priceRange,
      selectFilter: state.selectFilter,
      removeFilter: state.removeFilter,
      getSelectedFilters: state.getSelectedFilters,
      isFilterSelected: state.isFilterSelected,
      clearSelectedFilters: state.clearSelectedFilters,
      hasAnyFilterSelected: state.hasAnyFilterSelected,
    }),
    shallow,
  );

/** The chosen value itself, or a false value. */
export const useSelectedFilterItem = ({
  filterKey,
  filterValueId,
}: {
  filterKey: string;
  filterValueId: string;
}) => useShopifyFilterStore((state) => state.isFilterSelected(filterKey, filterValueId));

export const useSelectedFiltersCount = (filterKey: string): number =>
  useShopifyFilterStore((state) => Object.keys(state.selectedFillters[filterKey] ?? {}).length);

/** A group that the shopper has emptied counts too, so that clearing stays on offer. */
export const useIsAnyFilterSelected = (): boolean =>
  useShopifyFilterStore((state) => Object.keys(state.selectedFillters).length > 0);
