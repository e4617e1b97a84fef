import { analytics } from '@plovista/core/analytics/analytics';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useEffect } from 'react';
import { useShopifyFilterStore } from './filterStore';

/** Whether the sort modal of a product list is open. */
export function useSortModal() {
  const context = useShopifyFilterStore((state) => state.context);
  const isSortModalShown = usePageState((state) => state.sortModalShown);
  const setPageStateVar = usePageState((state) => state.setPageStateVar);

  return {
    context,
    isSortModalShown,
    openSortModal: () => setPageStateVar('sortModalShown', true),
    closeSortModal: () => setPageStateVar('sortModalShown', false),
  };
}

/** The order of a product list. One that was opened with an order starts in it. */
export function useSortValue() {
  const pageState = usePageStateApi();
  const selectedSort = usePageState((state) => state.sort);

  /** The value is a sort option's: a text, or a search service's record. */
  const applySort = (value: unknown, { label = '' }: { label?: string } = {}): void => {
    analytics.track('sortApply', { value, label });
    pageState.getState().setPageState({ sort: value, sortModalShown: false });
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the beginning counts
  useEffect(() => {
    const { sort, currentAction } = pageState.getState();
    const first = currentAction?.params?.sort;
    if (!sort && first && typeof first === 'string') applySort(first);
  }, []);

  return { applySort, selectedSort };
}

/** The default order is a blank, which counts as none. */
export const useIsAnySortSelected = (): boolean =>
  usePageState((state) => String(state.sort ?? '').trim() !== '');
