import {
  getAPNSToken,
  getInitialNotification,
  getMessaging,
  getToken,
  subscribeToTopic,
  unsubscribeFromTopic,
} from '@react-native-firebase/messaging';

export interface PushNotification {
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}

/** Push messages: where this device is reached, and the notification that opened the app. */
export const push = {
  getToken: (): Promise<string | null> => getToken(getMessaging()),
  getApnsToken: (): Promise<string | null> => getAPNSToken(getMessaging()),
  getInitialNotification: (): Promise<PushNotification | null> => getInitialNotification(getMessaging()),
  subscribe: (topic: string): Promise<void> => subscribeToTopic(getMessaging(), topic),
  unsubscribe: (topic: string): Promise<void> => unsubscribeFromTopic(getMessaging(), topic),
};
