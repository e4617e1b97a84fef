import { appStorageApi } from '@plovista/core/state/appStorage';

/** The page of the bag loads it again whenever this key changes. */
export const reloadCartPage = (): void =>
  appStorageApi()
    .getState()
    .setkeyValue('refetchCart', Math.floor(10_000_000 * (1 + 9 * Math.random())));
