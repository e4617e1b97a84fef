import { createStore } from 'zustand/vanilla';
import { useSelected } from './useSelected';

export interface ObservableValue<T> {
  get(): T;
  set(next: T | ((current: T) => T)): void;
  /** Reads the value in a screen, which redraws when it changes. */
  use(): T;
}

export function createValue<T>(initial: T): ObservableValue<T> {
  const store = createStore<{ value: T }>(() => ({ value: initial }));
  const get = () => store.getState().value;
  return {
    get,
    set: (next) => store.setState({ value: next instanceof Function ? next(get()) : next }),
    use: () => useSelected(store, (state) => state.value),
  };
}
