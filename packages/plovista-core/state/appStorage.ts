import type { UnknownRecord } from '../types';
import { createAccessTokenVault } from './accessTokenVault';
import { createStateStore, type Recipe } from './createStateStore';
import { persist, type Vault } from './persist';
import { readStoredBags } from './storedBags';
import { readStoredValues } from './storedValues';
import { type Compare, useSelected } from './useSelected';

/** What must survive a restart. Each key belongs to whoever writes it, so the record is open. */
export interface AppStorage extends UnknownRecord {
  /** The customer who is logged in; an empty record when nobody is. */
  user?: UnknownRecord & { accessToken?: unknown };
  /** The cart in its older checkout shape. */
  checkout?: UnknownRecord;
  language?: string | null;
  country?: unknown;
  settings?: UnknownRecord;
  setState(change: Recipe<AppStorage>): void;
  setkeyValue(key: string, value: unknown): void;
  setSettings(key: string, value: unknown): void;
}

const store = createStateStore<AppStorage>((change) => ({
  user: {},
  checkout: {},
  language: null,
  country: null,
  setState: change,
  setkeyValue: (key, value) =>
    change((draft) => {
      draft[key] = value;
    }),
  setSettings: (key, value) =>
    change((draft) => {
      draft.settings = { ...draft.settings, [key]: value };
    }),
}));

const tokenVault = createAccessTokenVault<AppStorage>();
const vault: Vault<AppStorage> = {
  ...tokenVault,
  reveal: async (stored) => readStoredBags(await tokenVault.reveal(readStoredValues(stored))),
};

/** Completes when the stored record has been read back; the first choice of screen and activation wait for it. */
export const appStorageRestored = persist(store, 'app-Storage', vault);

export const appStorageApi = () => store;

export function useAppStorage<S>(selector: (state: AppStorage) => S, compare?: Compare<S>): S {
  return useSelected(store, selector, compare);
}
