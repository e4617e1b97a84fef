import type { Recipe } from '@plovista/core/state/createStateStore';
import mergeWith from 'lodash/mergeWith';
import union from 'lodash/union';
import { createWishlistStore, type WishlistStore } from './createWishlistStore';

interface SavedProducts {
  /** Lists of product ids by name. The app uses "default", the only one that exists from the start. */
  items: Record<string, string[]>;
  /** The ids of all lists in the order they were saved. One that was saved twice stands here twice. */
  allItems: string[];
}

export interface WishlistState extends SavedProducts {
  count: number;
  setState(change: Recipe<WishlistState>): void;
  /** Leaves `allItems` and the count as they are. */
  setWishlist(key: string, ids: string[]): void;
  addToWishlist(key: string, id: string): void;
  /** Saves those that no list has yet, always to "default". */
  addToWishlistInBatch(key: string, ids?: string[]): void;
  removeFromWishlist(key: string, id: string): void;
  removeFromWishlistInBatch(key: string, ids?: string[]): void;
  /** Makes the list the whole wishlist. */
  replaceWishlist(key: string, ids?: string[]): void;
  clearWishlist(): void;
  getWishlist(): string[];
  getWishlistCount(): number;
}

/** The name of a list comes with an action. */
const listIn = ({ items }: WishlistState, key: string): string[] | undefined =>
  Object.hasOwn(items, key) ? items[key] : undefined;

function remove(draft: WishlistState, key: string, ids: string[]): unknown {
  const list = listIn(draft, key);
  if (!list) return false;
  const others = (id: string) => !ids.includes(id);
  draft.items[key] = list.filter(others);
  draft.allItems = draft.allItems.filter(others);
  return true;
}

/** The shopper's saved products. */
export const useWishlistStore: WishlistStore<WishlistState> = createWishlistStore({
  storageKey: 'wishlist-v2',
  size: ({ allItems }) => allItems.length,
  none: { items: { default: [] }, allItems: [] } as SavedProducts,
  join: (left, saved) => ({
    items: mergeWith({}, left.items, saved.items, union),
    allItems: union(left.allItems, saved.allItems),
  }),
  build: (edit, change) => ({
    items: { default: [] },
    allItems: [],
    count: 0,
    setState: change,

    setWishlist: (key, ids) =>
      change((draft) => {
        draft.items[key] = [...ids];
      }),

    addToWishlist: (key, id) =>
      edit((draft) => {
        const list = listIn(draft, key);
        if (!list) return false;
        list.push(id);
        return draft.allItems.push(id);
      }),

    addToWishlistInBatch(_key, ids = []) {
      if (!Array.isArray(ids) || ids.length === 0) return;
      edit((draft) => {
        const saved = new Set(draft.allItems);
        const added = [...new Set(ids)].filter((id) => !saved.has(id));
        draft.items.default = [...(draft.items.default ?? []), ...added];
        draft.allItems = [...draft.allItems, ...added];
      });
    },

    removeFromWishlist: (key, id) => edit((draft) => remove(draft, key, [id])),

    removeFromWishlistInBatch(key, ids = []) {
      if (Array.isArray(ids) && ids.length > 0) edit((draft) => remove(draft, key, ids));
    },

    replaceWishlist(key, ids = []) {
      if (!Array.isArray(ids)) return;
      edit((draft) => {
        draft.items[key] = [...ids];
        draft.allItems = [...ids];
      });
    },

    clearWishlist: () =>
      edit((draft) => {
        draft.items = { default: [] };
        draft.allItems = [];
      }),

    getWishlist: () => useWishlistStore.getState().allItems,
    getWishlistCount: () => useWishlistStore.getState().count,
  }),
});

export const wishlistStoreApi = () => useWishlistStore;

export const useWishlistProductIds = () => ({ productIds: useWishlistStore((state) => state.allItems) });

export const getWishlistProductIds = (): string[] => useWishlistStore.getState().allItems ?? [];
