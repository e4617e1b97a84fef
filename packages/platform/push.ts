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

export interface PushNotification {
  messageId?: string;
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

type Listener = (notification: PushNotification) => void;

let launchNotification: Promise<PushNotification | null> | undefined;

/** Push messages: where this device is reached, and the notifications that arrive or are opened. */
export const push = {
  getToken: (): Promise<string | null> => getToken(getMessaging()),
  getApnsToken: (): Promise<string | null> => getAPNSToken(getMessaging()),

  /** Asks the shopper when the phone wants that. Gives the phone's status number, or null where there is none. */
  async requestPermission(): Promise<number | null> {
    const notifications = PermissionsAndroid.PERMISSIONS.POST_NOTIFICATIONS;
    if (Platform.OS === 'android' && notifications && !(await PermissionsAndroid.check(notifications))) {
      await PermissionsAndroid.request(notifications);
    }
    return requestPermission(getMessaging());
  },

  /** The notification that started the app. The SDK hands it out once, but more than one part of the app asks. */
  getInitialNotification(): Promise<PushNotification | null> {
    launchNotification ??= getInitialNotification(getMessaging());
    return launchNotification;
  },

  /** Tells of notifications that are opened while the app waits in the background. */
  onOpened: (listener: Listener): void => void onNotificationOpenedApp(getMessaging(), listener),

  /** Tells of notifications that arrive while the app is in use. */
  onReceived: (listener: Listener): void => void onMessage(getMessaging(), listener),

  subscribe: (topic: string): Promise<void> => subscribeToTopic(getMessaging(), topic),
  unsubscribe: (topic: string): Promise<void> => unsubscribeFromTopic(getMessaging(), topic),
};
