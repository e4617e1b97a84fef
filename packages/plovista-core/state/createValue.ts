import { createStore } from 'zustand/vanilla';
import { useSelected } from './useSelected';

export interface ObservableValue<T> {
  get(): T;
  set(next: T | ((current: T) => T)): void;
  /** Reads the value in a screen, which redraws when it changes. */
  useValue(): T;
  /** The name that plug-ins know it by. The app's own screens are compiled, and the compiler knows only the other. */
  use(): T;
}

export function createValue<T>(initial: T): ObservableValue<T> {
  const store = createStore<{ value: T }>(() => ({ value: initial }));
  const get = () => store.getState().value;
  const useValue = () => useSelected(store, (state) => state.value);
  return {
    get,
    set: (next) => store.setState({ value: next instanceof Function ? next(get()) : next }),
    useValue,
    use: useValue,
  };
}
