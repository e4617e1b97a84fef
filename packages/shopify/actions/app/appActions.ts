import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { allStored } from '@plovista/core/state/persist';
import { toList } from '@plovista/core/template/toList';
import type { ActionHandler } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { openUrl } from '@plovista/platform/links';
import { restartApp } from '@plovista/platform/restart';
import { type AlertButton, type AlertOptions, Platform } from 'react-native';
import { pageOpener } from '../navigation/openPage';

interface AlertParams {
  title?: string;
  message?: string;
  buttons?: AlertButton[];
  options?: AlertOptions;
}

const showSystemAlert: ActionHandler = ({ params = {} }) => {
  const { title = '', message, buttons, options }: AlertParams = params;
  showAlert(title, message, buttons && toList(buttons), options);
};

/** A browser shows the page that Android phones are sent to. */
const openAppStore: ActionHandler = async () => {
  try {
    const settings = getExtensionSettings('app-force-update');
    const link = Platform.OS === 'ios' ? settings?.ios_app_link : settings?.android_app_link;
    if (!link) throw new Error('The settings name no page of the app in the store');
    await openUrl(String(link));
  } catch (error) {
    logError('The app store did not open', error);
  }
};

const restart: ActionHandler = async () => {
  await allStored();
  await restartApp();
};

/** The app itself and the phone that it runs on. */
export const appActions: Record<string, ActionHandler> = {
  OPEN_APP_SETTINGS: pageOpener('AppSettings'),
  OPEN_APP_STORE_PLAYSTORE: openAppStore,
  RESTART_APP: restart,
  SHOW_ALERT: showSystemAlert,
};
