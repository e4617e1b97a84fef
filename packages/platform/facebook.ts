import { AppEventsLogger, Settings } from 'react-native-fbsdk-next';
import { shop } from './shop';

export type FacebookParams = Record<string, string | number>;

/** What the SDK's native side refuses ends the app, out of reach of a `catch`: without keys it refuses everything. */
const hasKeys = Boolean(shop.facebook.appId);

/** Facebook's SDK, which reports what brings shoppers to the app. It follows nobody until tracking is switched on. */
export const facebook = {
  start(): void {
    if (hasKeys) Settings.initializeSDK();
  },

  /** The SDK keeps this from one start to the next, so it has to hear of a consent that was withdrawn too. */
  async setTracking(isAllowed: boolean): Promise<void> {
    if (!hasKeys) return;
    await Settings.setAdvertiserTrackingEnabled(isAllowed);
    Settings.setAutoLogAppEventsEnabled(isAllowed);
    Settings.setAdvertiserIDCollectionEnabled(isAllowed);
  },

  logEvent(name: string, value: number | undefined, params: FacebookParams): void {
    if (!hasKeys) return;
    if (value === undefined) AppEventsLogger.logEvent(name, params);
    else AppEventsLogger.logEvent(name, value, params);
  },

  logPurchase(amount: number, currency: string, params: FacebookParams): void {
    if (!Number.isFinite(amount) || !/^[A-Z]{3}$/.test(currency)) {
      throw new Error(`A purchase of ${amount} ${currency} can’t be reported`);
    }
    if (hasKeys) AppEventsLogger.logPurchase(amount, currency, params);
  },
};
