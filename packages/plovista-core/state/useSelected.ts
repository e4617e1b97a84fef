import { useStoreWithEqualityFn } from 'zustand/traditional';
import type { StoreApi } from 'zustand/vanilla';

export type Compare<S> = (previous: S, next: S) => boolean;

/** Reads a part of a store and redraws the caller only when that part changes. */
export function useSelected<T, S>(
  store: Pick<StoreApi<T>, 'getState' | 'getInitialState' | 'subscribe'>,
  selector: (state: T) => S,
  compare?: Compare<S>,
): S {
  return useStoreWithEqualityFn(store, selector, compare);
}
