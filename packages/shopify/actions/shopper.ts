import { isEmpty } from '@plovista/core/dataSources/values';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import { showMessage } from './showMessage';

/** The app storage as the dispatching screen saw it; for whoever dispatches from elsewhere, as it is now. */
export const storageOf = ({ appStorageState }: Partial<ActionDeps>): UnknownRecord =>
  appStorageState ?? appStorageApi().getState();

export const isLoggedIn = (deps: Partial<ActionDeps> = {}): boolean => !isEmpty(storageOf(deps).user);

/** Sends a guest to log in when a setting of the shop keeps what follows for customers. Tells whether it did. */
export async function sendGuestToLogin(setting: string, message: string, deps: ActionDeps): Promise<boolean> {
  if (!getExtensionAsBoolean('shopify', setting) || isLoggedIn(deps)) return false;
  await showMessage(message, deps);
  await deps.handleAction({ action: 'OPEN_LOGIN_PAGE' }, deps);
  return true;
}
