import { getExtensionAsBoolean, type SettingKey } from '@plovista/core/plugins/extensionSettings';
import { isLoggedIn } from '@plovista/core/services/user';
import { type AppStorage, appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps } from '@plovista/core/types';
import { showMessage } from './showMessage';

/** The app storage as the dispatching screen saw it; for whoever dispatches from elsewhere, as it is now. */
export const storageOf = ({ appStorageState }: Partial<ActionDeps>): Partial<AppStorage> =>
  appStorageState ?? appStorageApi().getState();

/** Sends a guest to log in when a setting of the shop keeps what follows for customers. Tells whether it did. */
export async function sendGuestToLogin(
  setting: SettingKey<'shopify', boolean>,
  message: string,
  deps: ActionDeps,
): Promise<boolean> {
  if (!getExtensionAsBoolean('shopify', setting) || isLoggedIn(deps.appStorageState)) return false;
  await showMessage(message, deps);
  await deps.handleAction({ action: 'OPEN_LOGIN_PAGE' }, deps);
  return true;
}
