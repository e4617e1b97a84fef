import { openAppStore } from '@plovista/app/start/openAppStore';
import { readFlag, readList, readRecord, readText } from '@plovista/core/hooks/sent';
import { allStored } from '@plovista/core/state/persist';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { showAlert } from '@plovista/platform/alert';
import { isRecord } from '@plovista/platform/isRecord';
import { restartApp } from '@plovista/platform/restart';
import type { AlertButton, AlertOptions } from 'react-native';
import { pageOpener } from '../navigation/openPage';

/** A phone ends an app that calls what is no function, or hands its dialog something else than a text. */
const readButton = ({ text, style, onPress }: AlertButton): AlertButton => ({
  text: readText(text),
  style: style === 'cancel' || style === 'destructive' ? style : 'default',
  onPress: typeof onPress === 'function' ? onPress : undefined,
});

interface AlertParams {
  title?: string;
  message?: string;
  buttons?: AlertButton[];
  options?: AlertOptions;
}

const showSystemAlert: ActionHandler<'SHOW_ALERT'> = ({ params = {} }) => {
  const { title, message, buttons, options } = params;
  const { cancelable, onDismiss } = readRecord(options) ?? {};
  showAlert(readText(title) ?? '', readText(message), readList(buttons)?.filter(isRecord).map(readButton), {
    cancelable: readFlag(cancelable),
    onDismiss: typeof onDismiss === 'function' ? onDismiss : undefined,
  });
};

const restart: ActionHandler<'RESTART_APP'> = async () => {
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
export const appActions: ActionTable = {
  OPEN_APP_SETTINGS: pageOpener('AppSettings'),
  OPEN_APP_STORE_PLAYSTORE: () => openAppStore(),
  RESTART_APP: restart,
  SHOW_ALERT: showSystemAlert,
};
