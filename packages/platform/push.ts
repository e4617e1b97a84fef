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
import { hearAlways } from './hearAlways';

export interface PushNotification {
  messageId?: string;
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

type Listener = (notification: PushNotification) => void;
type Stop = () => void;

let launchNotification: Promise<PushNotification | null> | undefined;

const askLaunch = () => askFirebase(() => getInitialNotification(getMessaging()));

const hearOpened = hearAlways<PushNotification>((hear) => {
  tellFirebase(() =>
    onNotificationOpenedApp(getMessaging(), (notification) => {
      // An iPhone also keeps it as the one that started the app, which would follow it again once it has restarted itself.
      if (Platform.OS === 'ios') askLaunch().catch(() => {});
      hear(notification);
    }),
  );
});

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

  /**
   * The notification that started the app. The SDK hands it out once, but on an iPhone more than one part of the app asks.
   * Android can start the app anew in the same process, and may first tell of one that was opened while it ran before.
   */
  getInitialNotification(): Promise<PushNotification | null> {
    if (Platform.OS === 'android') return askLaunch();
    launchNotification ??= askLaunch();
    return launchNotification;
  },

  /** Tells of notifications that are opened while the app waits in the background. What it gives ends that. */
  onOpened(listener: Listener): Stop | undefined {
    // The start is over. A root of the app that an iPhone starts anew must not follow it again.
    launchNotification = Promise.resolve(null);
    return hearOpened(listener);
  },

  /** Tells of notifications that arrive while the app is in use. What it gives ends that. */
  onReceived: (listener: Listener): Stop | undefined =>
    tellFirebase(() => onMessage(getMessaging(), listener)),

  subscribe: (topic: string): Promise<void> => askFirebase(() => subscribeToTopic(getMessaging(), topic)),
  unsubscribe: (topic: string): Promise<void> =>
    askFirebase(() => unsubscribeFromTopic(getMessaging(), topic)),
};
