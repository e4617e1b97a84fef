/*
 * Keeps the list of viewed product ids in one shared store that is saved on the phone. Tracking
 * adds ids, the scroller subscribes through the hook, and the restore function ties the store to
 * its storage key.
 */
import { toInteger } from '@plovista/core/appSettings/readers';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { createStateStore, type Recipe } from '@plovista/core/state/createStateStore';
import { persist } from '@plovista/core/state/persist';
import { type Compare, useSelected } from '@plovista/core/state/useSelected';
import type { StoreApi } from 'zustand/vanilla';

export const pluginId = 'plovista-recently-viewed';

interface RecentlyViewed {
  /** The ids of products, the newest first. */
  items: string[];
  setState(change: Recipe<RecentlyViewed>): void;
  addToRecentlyViewed(id: string): void;
  getRecentlyViewed(): string[];
}

/**
 * Read at each addition, so a changed setting applies from the next product on. A missing,
 * unreadable or zero limit means 10.
 */
const limit = () => toInteger(getExtensionSettings(pluginId)?.limit) || 10;

const store: StoreApi<RecentlyViewed> = createStateStore((change) => ({
  items: [],
  setState: change,
  addToRecentlyViewed: (id) =>
    change((draft) => {
      // Taking the id out first moves a repeated product to the front: with a limit of 3, adding a
      // to [b, a, c] gives [a, b, c].
      const others = draft.items.filter((item) => item !== id);
      draft.items = [id, ...others].slice(0, limit());
    }),
  getRecentlyViewed: () => store.getState().items,
}));

/** What the shopper has looked at on this phone. Themes read it from the phone's storage. */
export const recentlyViewedStoreApi = () => store;

export const restoreRecentlyViewed = () => persist(store, 'recently-viewed-v2');

export function useRecentlyViewedStore<S>(selector: (state: RecentlyViewed) => S, compare?: Compare<S>): S {
  return useSelected(store, selector, compare);
}
