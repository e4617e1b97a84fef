import { create as produce } from 'mutative';
import { createStore, type StoreApi } from 'zustand/vanilla';

/** Edits a working copy of the record; only the parts it touches are copied. */
export type Recipe<T> = (draft: T) => void;

/**
 * A store that is changed by recipes. `setState` of the store merges a partial record; `build` gets the function
 * that its own members change it with.
 */
export function createStateStore<T extends object>(
  build: (change: (recipe: Recipe<T>) => void) => T,
): StoreApi<T> {
  const store: StoreApi<T> = createStore<T>(() =>
    build((recipe) => store.setState((state) => edited(state, recipe), true)),
  );
  return store;
}

function edited<T extends object>(state: T, recipe: Recipe<T>): T {
  return produce(state, (draft) => {
    recipe(draft as T);
  }) as T;
}
