import { createContext, type ReactNode, useContext, useRef } from 'react';
import type { StoreApi } from 'zustand/vanilla';
import { type Compare, useSelected } from './useSelected';

export interface StoreContext<T> {
  /** Gives the screens below it their own store, made once when it mounts. */
  Provider(props: { createStore: () => StoreApi<T>; children?: ReactNode }): ReactNode;
  /** Both fail when no provider stands above the caller. */
  useApi(): StoreApi<T>;
  useSelection<S>(selector: (state: T) => S, compare?: Compare<S>): S;
  /** The nearest store, or null outside a provider. */
  useApiOrNull(): StoreApi<T> | null;
}

export function createStoreContext<T>(name: string): StoreContext<T> {
  const Context = createContext<StoreApi<T> | null>(null);

  const useApiOrNull = () => useContext(Context);

  const useApi = () => {
    const store = useApiOrNull();
    if (!store) throw new Error(`No ${name} provider above the caller`);
    return store;
  };

  return {
    Provider({ createStore, children }) {
      // A state's initialiser may run twice, and makers note their newest store for those who are not below it.
      const store = useRef<StoreApi<T>>(null);
      store.current ??= createStore();
      return <Context.Provider value={store.current}>{children}</Context.Provider>;
    },
    useApi,
    useApiOrNull,
    useSelection: (selector, compare) => useSelected(useApi(), selector, compare),
  };
}
