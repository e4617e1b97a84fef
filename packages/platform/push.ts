import {
  getAPNSToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  requestPermission,
  subscribeToTopic,
  unsubscribeFromTopic,
} from '@react-native-firebase/messaging';
import { PermissionsAndroid, Platform } from 'react-native';
import { askFirebase, tellFirebase } from './firebase';

export interface PushNotification {
  messageId?: string;
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

type Listener = (notification: PushNotification) => void;

let launchNotification: Promise<PushNotification | null> | undefined;

/** Push messages: where this device is reached, and the notifications that arrive or are opened. */
export const push = {
  getToken: (): Promise<string | null> => askFirebase(() => getToken(getMessaging())),
  getApnsToken: (): Promise<string | null> => askFirebase(() => getAPNSToken(getMessaging())),

  /** Asks the shopper when the phone wants that. Gives the phone's status number, or null where there is none. */
  requestPermission: (): Promise<number | null> =>
    askFirebase(async () => {
      const notifications = PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS;
      if (Platform.OS === 'android' && notifications && !(await PermissionsAndroid.check(notifications))) {
        await PermissionsAndroid.request(notifications);
      }
      return requestPermission(getMessaging());
    }),

  /** The notification that started the app. The SDK hands it out once, but more than one part of the app asks. */
  getInitialNotification(): Promise<PushNotification | null> {
    launchNotification ??= askFirebase(() => getInitialNotification(getMessaging()));
    return launchNotification;
  },

  /** Tells of notifications that are opened while the app waits in the background. */
  onOpened: (listener: Listener): void =>
    void tellFirebase(() => onNotificationOpenedApp(getMessaging(), listener)),

  /** Tells of notifications that arrive while the app is in use. */
  onReceived: (listener: Listener): void => void tellFirebase(() => onMessage(getMessaging(), listener)),

  subscribe: (topic: string): Promise<void> => askFirebase(() => subscribeToTopic(getMessaging(), topic)),
  unsubscribe: (topic: string): Promise<void> =>
    askFirebase(() => unsubscribeFromTopic(getMessaging(), topic)),
};
