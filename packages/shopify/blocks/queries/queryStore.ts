import { createStateStore, type Recipe } from '@plovista/core/state/createStateStore';
import { createStoreContext } from '@plovista/core/state/storeContext';

/** What a query has brought, for the blocks below it, which may also share state of their own in it. */
export interface QueryState {
  item: unknown;
  set(change: Recipe<QueryState>): void;
  setItem(item: unknown): void;
  [key: string]: unknown;
}

/** Gives the maker of a store, for the provider. */
export const createQueryStore =
  ({ item }: { item: unknown }) =>
  () =>
    createStateStore<QueryState>((change) => ({
      item,
      set: change,
      setItem: (next) =>
        change((draft) => {
          draft.item = next;
        }),
    }));

const context = createStoreContext<QueryState>('query');

export const ShopifyQueryStateProvider = context.Provider;
export const useShopifyQueryState = context.useSelection;
export const useShopifyQueryStateApi = context.useApi;
