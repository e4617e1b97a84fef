import { analytics } from '@plovista/core/analytics/analytics';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useEffect, useMemo } from 'react';
import { shallow } from 'zustand/shallow';
import { useShopifyFilterStore, useShopifyFilterStoreApi } from './filterStore';
import { decorateFilters, readRequests, refreshFilters, takeOverRequests } from './liveFilters';
import { converToShopifyParams, withoutEmptyGroups } from './selection';
import { useFilterModal } from './useFilterModal';

/** The filters of a product list, kept in step with the shopper's choice, and the way to apply that choice. */
export function useCollectionFilter() {
  const store = useShopifyFilterStoreApi();
  const pageState = usePageStateApi();
  const { closeFilterModal } = useFilterModal();
  const selection = useShopifyFilterStore((state) => state.selectedFillters);
  const groups = useShopifyFilterStore((state) => state.availableFilters);
  const isNextFiltersLoading = useShopifyFilterStore((state) => state.isNextFiltersLoading);
  const requests = usePageState(readRequests, shallow);

  // Screens hand the list on in effects, so it must stay the same while the store's does.
  const availableFilters = useMemo(() => decorateFilters(groups), [groups]);

  useEffect(
    () => takeOverRequests(requests, store.getState(), pageState.getState()),
    [requests, store, pageState],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the selection is what starts this
  useEffect(() => void refreshFilters(store, pageState.getState()), [store, pageState, selection]);

  return {
    availableFilters,
    /** The same under the name that most views read. */
    avilableFilters: availableFilters,
    isNextFiltersLoading,
    closeFilterModal,

    /** Hands the choice to the product list. The filter modal stays open. */
    applyFilters(): void {
      const chosen = store.getState().selectedFillters;
      analytics.track('ApplyFilter', { action: 'ApplyFilter', filterItem: converToShopifyParams(chosen) });
      pageState.getState().setPageStateVar('filter', withoutEmptyGroups(chosen));
    },
  };
}
