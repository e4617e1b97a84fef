import { appStorageApi } from '@plovista/core/state/appStorage';

/** Forgets the shopper on this phone only: no server is told, and the bag stays. */
export function logoutUserLocally(): void {
  appStorageApi().getState().setkeyValue('user', null);
}
