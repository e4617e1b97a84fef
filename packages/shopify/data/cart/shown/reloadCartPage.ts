import { appStorageApi } from '@plovista/core/state/appStorage';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** Changes whenever the page of the bag has to load again. */
    refetchCart?: number;
  }
}

/** The page of the bag loads it again whenever this key changes. */
export const reloadCartPage = (): void =>
  appStorageApi()
    .getState()
    .setkeyValue('refetchCart', Math.floor(10_000_000 * (1 + 9 * Math.random())));
