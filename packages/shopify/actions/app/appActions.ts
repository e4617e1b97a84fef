import { openAppStore } from '@plovista/app/start/openAppStore';
import { allStored } from '@plovista/core/state/persist';
import { toList } from '@plovista/core/template/toList';
import type { ActionHandler } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { restartApp } from '@plovista/platform/restart';
import type { AlertButton, AlertOptions } from 'react-native';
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

const restart: ActionHandler = async () => {
  await allStored();
  await restartApp();
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_APP_SETTINGS: object;
    OPEN_APP_STORE_PLAYSTORE: object;
    RESTART_APP: object;
    SHOW_ALERT: { params?: AlertParams };
  }
}

/** The app itself and the phone that it runs on. */
export const appActions: Record<string, ActionHandler> = {
  OPEN_APP_SETTINGS: pageOpener('AppSettings'),
  OPEN_APP_STORE_PLAYSTORE: () => openAppStore(),
  RESTART_APP: restart,
  SHOW_ALERT: showSystemAlert,
};
