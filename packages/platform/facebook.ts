import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';

export type FacebookParams = Record<string, string | number>;

/** Facebook's SDK, which reports what brings shoppers to the app. It follows nobody until tracking is switched on. */
export const facebook = {
  start: (): void => Settings.initializeSDK(),

  async allowTracking(): Promise<void> {
    await Settings.setAdvertiserTrackingEnabled(true);
    Settings.setAutoLogAppEventsEnabled(true);
    Settings.setAdvertiserIDCollectionEnabled(true);
  },

  logEvent: (name: string, value: number | undefined, params: FacebookParams): void =>
    value === undefined
      ? AppEventsLogger.logEvent(name, params)
      : AppEventsLogger.logEvent(name, value, params),

  logPurchase: (amount: number, currency: string, params: FacebookParams): void =>
    AppEventsLogger.logPurchase(amount, currency, params),
};
