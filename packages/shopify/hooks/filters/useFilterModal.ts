/*
 * Combines two page-state values, whether the filter modal is shown and the tab it starts at, with
 * the filter store's context.
 */
import { usePageState } from '@plovista/core/state/pageState';
import { useShopifyFilterStore } from './filterStore';

/** Whether the filter modal of a product list is open, and at which group. */
export function useFilterModal() {
  const context = useShopifyFilterStore((state) => state.context);
  const isFilterModalShown = usePageState((state) => state.isFilterModalShown);
  const filterModalInitialTabName = usePageState((state) => state.filterModalInitialTabName);
  const setPageState = usePageState((state) => state.setPageState);

  return {
    context,
    isFilterModalShown,
    filterModalInitialTabName,
    // Both values go in one call, so an opening that names no tab writes null over the tab of an
    // earlier one.
    openFilterModal: ({ initialTabName }: { initialTabName?: string } = {}) =>
      setPageState({ filterModalInitialTabName: initialTabName ?? null, isFilterModalShown: true }),
    closeFilterModal: () => setPageState({ filterModalInitialTabName: null, isFilterModalShown: false }),
  };
}
