import { appStorageApi } from '@plovista/core/state/appStorage';
import { createStateStore, type Recipe } from '@plovista/core/state/createStateStore';
import { persist } from '@plovista/core/state/persist';
import { type Compare, useSelected } from '@plovista/core/state/useSelected';
import pick from 'lodash/pick';
import type { StoreApi } from 'zustand/vanilla';
import type { OwnedList } from './followOwner';
import { handOverItems, type ItemRules, leaveItems, type OwnedItems } from './ownedItems';

/** Edits the saved items. Giving `false` says that there was nothing to edit. */
type Edit<T> = (draft: T) => unknown;

/** Besides its items, a wishlist holds whose they are, and those that others have left. */
type Owned<Items> = Items & Omit<OwnedItems<Items>, 'items'> & { count: number };

interface WishlistOptions<T, Items> extends ItemRules<Items> {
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
  /** Whose it is. Only a wishlist that has been read back knows whose it was. */
  ownership: OwnedList;
}

/** How much is in each wishlist. */
const counts: (() => number)[] = [];

const showNumber = (saved_items_count: number) => appStorageApi().setState({ saved_items_count });

/** A wishlist that stays on the phone, with the number of its items in the app storage, where badges read it. */
export function createWishlistStore<T extends Owned<Items>, Items extends object>({
  storageKey,
  size,
  build,
  ...rules
}: WishlistOptions<T, Items>): WishlistStore<T> {
  let wasEdited = false;
  const showCount = () => showNumber(store.getState().count);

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

  counts.push(() => store.getState().count);

  // Edits of the first moments were counted without the items that come back now.
  const restored = persist(store, storageKey).then(() => {
    if (wasEdited) showCount();
  });

  const own = (next: (owned: OwnedItems<Items>) => OwnedItems<Items>) => {
    const state = store.getState();
    const items = pick(state, Object.keys(rules.none)) as Items;
    const before = { items, owner: state.owner, left: state.left };
    const after = next(before);
    // Most starts of the app change no owner, and write nothing.
    if (after === before) return;
    const owned = { ...state, ...after.items, owner: after.owner, left: after.left };
    const count = size(owned);
    store.setState({ ...owned, count });
    // An empty one must not take the number from the wishlist that the shop uses, which may also be a plug-in's.
    if (count !== state.count) showNumber(Math.max(...counts.map((read) => read())));
  };
  const ownership: OwnedList = {
    handTo: (customerId) => own((owned) => handOverItems(owned, customerId, rules)),
    leave: (isAccountDeleted) => own((owned) => leaveItems(owned, rules, isAccountDeleted)),
  };

  function useStore<S>(selector: (state: T) => S, compare?: Compare<S>): S {
    return useSelected(store, selector, compare);
  }
  return Object.assign(useStore, store, { restored, ownership });
}
