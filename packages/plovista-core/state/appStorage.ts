import { createAccessTokenVault } from './accessTokenVault';
import { createStateStore, type Recipe } from './createStateStore';
import { persist, type Vault } from './persist';
import { readStoredBags } from './storedBags';
import { leaveOutCopies, makeCopies } from './storedOnce';
import { readStoredValues } from './storedValues';
import { type Compare, useSelected } from './useSelected';

/** The customer who is logged in. What the shop tells of them is declared by its package. */
export interface StoredCustomer {
  accessToken?: string;
}

/**
 * What must survive a restart. Whoever writes a key declares it here, by declaration merging, so that a misspelt key or
 * a value of another type doesn't compile. Pages and downloaded code store keys of their own besides, by messages.
 *
 * After a restart `readStoredValues` and `readStoredBags` have checked what they name. Anything else comes back as it was
 * written, perhaps by an older version of the app or by a page: a reader that another kind of value would stop looks first.
 */
export interface AppStorage {
  /** An empty record, or nothing, while nobody is logged in: `isLoggedIn` of `services/user` tells. */
  user?: StoredCustomer | null;
  /** Whose bag and lists are still here, though their login has run out or got lost. */
  formerCustomerId?: string | null;
  /** Whether the bag is no longer theirs, but was begun since. */
  isBagNew?: boolean;
  language?: string | null;
  /** Its code of two letters. */
  country?: string | null;
  /** The shop's settings that screens follow as soon as they change. */
  settings?: StoredSettings;
  /** How many products are on the wish list. */
  saved_items_count?: number;
  onboardingComplete?: boolean;
  oboardingSkipped?: boolean;
  setState(change: Recipe<AppStorage>): void;
  setkeyValue<Key extends StoredKey>(key: Key, value: AppStorage[Key]): void;
  setSettings<Key extends keyof StoredSettings>(key: Key, value: StoredSettings[Key]): void;
}

export interface StoredSettings {
  /** "tab" where the main pages are tabs at the foot of the screen. */
  home_nav_type?: unknown;
}

export type StoredKey = Exclude<keyof AppStorage, 'setState' | 'setkeyValue' | 'setSettings'>;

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
  hide: (record) => tokenVault.hide(leaveOutCopies(record)),
  reveal: async (stored) => makeCopies(readStoredBags(await tokenVault.reveal(readStoredValues(stored)))),
};

/** Completes when the stored record has been read back; the first choice of screen and activation wait for it. */
export const appStorageRestored = persist(store, 'app-Storage', vault);

export const appStorageApi = () => store;

export function useAppStorage<S>(selector: (state: AppStorage) => S, compare?: Compare<S>): S {
  return useSelected(store, selector, compare);
}
