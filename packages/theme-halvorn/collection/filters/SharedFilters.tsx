import { type PageState, usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import {
  type FilterStoreState,
  ShopifyFilterProvider,
  useShopifyFilterStoreApi,
} from '@plovista/shopify/hooks/filters/filterStore';
import { type ReactNode, useEffect, useId } from 'react';
import type { StoreApi } from 'zustand/vanilla';

interface Choice {
  /** What there is to choose from. Another list offers others. */
  groups: unknown;
  store: StoreApi<FilterStoreState>;
}

const choices = new WeakMap<StoreApi<PageState>, Choice>();

/**
 * A page may change from one view of its list to another while the shopper is choosing, and each view brings a bar of
 * its own. They share what he chooses: the first one's store outlives it.
 */
export function SharedFilters({ groups, children }: { groups: unknown; children: ReactNode }) {
  const page = usePageStateApi();
  const own = useShopifyFilterStoreApi();
  const createStore = () => {
    const known = choices.get(page);
    if (known && known.groups === groups) return known.store;
    choices.set(page, { groups, store: own });
    return own;
  };
  return <ShopifyFilterProvider createStore={createStore}>{children}</ShopifyFilterProvider>;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** The id of the bar that opens the filters. */
    firstFilterBar?: string;
  }
}

/** Every bar hears when one is to open its filters. Of those on a page, the one that came first does. */
export function useIsFirstBar(): boolean {
  const id = useId();
  const page = usePageStateApi();
  const first = usePageState((state) => state.firstFilterBar);
  useEffect(() => {
    if (!first) page.getState().setPageStateVar('firstFilterBar', id);
  }, [first, id, page]);
  useEffect(
    () => () => {
      const { firstFilterBar, setPageStateVar } = page.getState();
      if (firstFilterBar === id) setPageStateVar('firstFilterBar', undefined);
    },
    [id, page],
  );
  return first === id;
}
