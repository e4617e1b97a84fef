import { createStateStore, type Recipe } from '../state/createStateStore';
import { persist } from '../state/persist';
import { useSelected } from '../state/useSelected';
import type { InAppPageRecord } from '../types';

/** Sets of blocks that the dashboard publishes, by `inAppPageId`, for other pages to take in. */
export interface ReusableBlockStore {
  reusableBlocks: Record<string, InAppPageRecord>;
  setState(change: Recipe<ReusableBlockStore>): void;
  setReusableBlocks(sets: Record<string, InAppPageRecord>): void;
  addReusableBlock(id: string, set: InAppPageRecord): void;
  /** Leaves a set of that id as it is. */
  addDefaultReusableBlock(id: string, set: InAppPageRecord): void;
}

const store = createStateStore<ReusableBlockStore>((change) => ({
  reusableBlocks: {},
  setState: change,
  setReusableBlocks: (sets) =>
    change((draft) => {
      draft.reusableBlocks = sets;
    }),
  addReusableBlock: (id, set) =>
    change((draft) => {
      draft.reusableBlocks[id] = set;
    }),
  addDefaultReusableBlock: (id, set) =>
    change((draft) => {
      draft.reusableBlocks[id] ??= set;
    }),
}));

persist(store, 'reusableBlocks');

export const reusableBlockStoreApi = () => store;

export const useReusableBlocks = <S>(selector: (state: ReusableBlockStore) => S): S =>
  useSelected(store, selector);
