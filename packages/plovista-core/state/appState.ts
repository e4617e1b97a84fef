import type { StoreApi } from 'zustand/vanilla';
import type { UnknownRecord } from '../types';
import { createStateStore, type Recipe } from './createStateStore';
import { createStoreContext } from './storeContext';

/** The variables of the running process, for the whole app. */
export interface AppState extends UnknownRecord {
  setState(change: Recipe<AppState>): void;
  setAppState(values?: UnknownRecord): void;
}

let current: StoreApi<AppState> | null = null;

/** Gives the factory that the provider makes its store with; the store made last is the process-wide one. */
export function createAppStateStore(): () => StoreApi<AppState> {
  return () => {
    current = createStateStore<AppState>((change) => ({
      setState: change,
      setAppState: (values = {}) => change((draft) => void Object.assign(draft, values)),
    }));
    return current;
  };
}

const context = createStoreContext<AppState>('app state');

export const AppStateProvider = context.Provider;
export const useAppState = context.useSelection;
export const useAppStateApi = context.useApi;
/** For readers that may run outside the provider. */
export const useAppStateApiOrNull = context.useApiOrNull;
export const useSetAppState = () => useAppState((state) => state.setAppState);

/** For code outside screens, once the app component has mounted; null before. */
export const appStateApi = () => current;

export function setAppState(key: string, value: unknown): void {
  current?.setState({ [key]: value });
}

export const getAppState = (key: string): unknown => current?.getState()[key];
