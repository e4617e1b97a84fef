import { appStorageApi } from '@plovista/core/state/appStorage';
import { createStateStore, type Recipe } from '@plovista/core/state/createStateStore';
import { persist } from '@plovista/core/state/persist';
import { type Compare, useSelected } from '@plovista/core/state/useSelected';
import type { StoreApi } from 'zustand/vanilla';

/** Edits the saved items. Giving `false` says that there was nothing to edit. */
type Edit<T> = (draft: T) => unknown;

interface WishlistOptions<T> {
  storageKey: string;
  size(state: T): number;
  /** `edit` also counts the items anew; `change` leaves the count alone. */
  build(edit: (edit: Edit<T>) => void, change: (recipe: Recipe<T>) => void): T;
}

/** Reads the store in a screen. Its members are the store itself, for use anywhere else. */
export interface WishlistStore<T> extends StoreApi<T> {
  <S>(selector: (state: T) => S, compare?: Compare<S>): S;
  /** Completes when the wishlist of the last start has been read back. */
  restored: Promise<void>;
}

/** A wishlist that stays on the phone, with the number of its items in the app storage, where badges read it. */
export function createWishlistStore<T extends { count: number }>({
  storageKey,
  size,
  build,
}: WishlistOptions<T>): WishlistStore<T> {
  let wasEdited = false;
  const showCount = () => appStorageApi().setState({ saved_items_count: store.getState().count });

  const store = createStateStore<T>((change) => {
    const editAndCount = (edit: Edit<T>) => {
      let hasEdited = false;
      change((draft) => {
        hasEdited = edit(draft) !== false;
        if (hasEdited) draft.count = size(draft);
      });
      wasEdited = true;
      if (hasEdited) showCount();
    };
    return build(editAndCount, change);
  });

  // Edits of the first moments were counted without the items that come back now.
  const restored = persist(store, storageKey).then(() => {
    if (wasEdited) showCount();
  });

  function useStore<S>(selector: (state: T) => S, compare?: Compare<S>): S {
    return useSelected(store, selector, compare);
  }
  return Object.assign(useStore, store, { restored });
}
