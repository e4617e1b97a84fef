/*
 * Keeps the position, the loaded length and the fling switch of one swipe screen, and shares them
 * through a context. The screen passes a store factory to the provider, and its pager writes the
 * length as the list grows. Pages below the provider read and move the same store through the
 * hooks, so a button in a page and a fling have the same effect.
 */
import { createStoreContext } from '@plovista/core/state/storeContext';
import type { UnknownRecord } from '@plovista/core/types';
import { createStore, type StoreApi } from 'zustand/vanilla';

/** Where the shopper stands in the items of one swipe screen. */
export interface SwipeNavigationState {
  currentIndex: number;
  /** How many items have been loaded. */
  length: number;
  /** Flings move to another item. */
  swipeStatus: boolean;
  initialItemLoading: boolean;
  /** For the swipe page's own use. */
  state: UnknownRecord;
  setIndex(index: number): void;
  setLength(length: number): void;
  /**
   * False turns off flings only; `loadNext` and `loadPrevious` still move the index.
   */
  setSwipeStatus(status: boolean): void;
  setInitialItemLoading(loading: boolean): void;
  /**
   * Replaces the whole record, so a caller that wants to keep earlier keys has to pass them again.
   */
  setState(state: UnknownRecord): void;
  loadNext(): void;
  loadPrevious(): void;
}

/**
 * The outer call takes the start values, and the function it returns creates the store.
 */
export const createSwipeNavigationStore =
  ({ initialItemLoading, currentIndex }: { initialItemLoading: boolean; currentIndex: number }) =>
  (): StoreApi<SwipeNavigationState> =>
    createStore<SwipeNavigationState>((set) => ({
      currentIndex,
      length: 0,
      swipeStatus: true,
      initialItemLoading,
      state: {},
      setIndex: (index) => set({ currentIndex: index }),
      setLength: (length) => set({ length }),
      setSwipeStatus: (swipeStatus) => set({ swipeStatus }),
      setInitialItemLoading: (loading) => set({ initialItemLoading: loading }),
      setState: (state) => set({ state }),
      // Sets no upper limit; flings are held back by the length, and other callers can check
      // `hasNextPage` first.
      loadNext: () => set((store) => ({ currentIndex: store.currentIndex + 1 })),
      // At index 0 this stays at 0.
      loadPrevious: () => set((store) => ({ currentIndex: Math.max(store.currentIndex - 1, 0) })),
    }));

const context = createStoreContext<SwipeNavigationState>('swipe navigation');

export const SwipeNavigationProvider = context.Provider;
export const useSwipeNavigationStore = context.useSelection;
export const useSwipeNavigationStoreApi = context.useApi;

/** Whether the page stands in a swipe screen. A link may show the same page by itself. */
export const useIsInSwipe = (): boolean => context.useApiOrNull() !== null;

export const useCurrentIndex = () => useSwipeNavigationStore((store) => store.currentIndex);
export const useInitialItemLoading = () => useSwipeNavigationStore((store) => store.initialItemLoading);
export const useSwipeState = () => useSwipeNavigationStore((store) => store.state);

/**
 * Selects the whole store, so the flags here follow every change of it. With a length of 10,
 * `hasNextPage` is true up to index 8 and false at 9; with a length of 0 it is false.
 */
export function useSwipeNavigationActions() {
  const store = useSwipeNavigationStore((current) => current);
  const { swipeStatus, currentIndex, length, setLength, setIndex, setInitialItemLoading, setState } = store;
  return {
    isSwipeDisabled: !swipeStatus,
    setSwipeStatus(status: boolean): void {
      if (status !== swipeStatus) store.setSwipeStatus(status);
    },
    hasNextPage: currentIndex < length - 1,
    hasPreviousPage: currentIndex > 0,
    totalLength: length,
    setLength,
    currentIndex,
    setIndex,
    setInitialItemLoading,
    setState,
    loadNext: store.loadNext,
    loadPrevious: store.loadPrevious,
  };
}
