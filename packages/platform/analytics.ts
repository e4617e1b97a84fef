import { getAnalytics, logEvent, setUserId, setUserProperty } from '@react-native-firebase/analytics';
import { type EventParams, withItemList } from './analyticsParams';
import { tellFirebase } from './firebase';
import { installation } from './installation';

const log = (name: string, params: EventParams): void =>
  void tellFirebase(() => logEvent(getAnalytics(), name, params));

/**
 * Firebase Analytics. Nothing waits for it, and what it refuses, such as a name with other characters than letters,
 * digits and "_", is lost without a sound. The app reports through the core's analytics, which any service can hear.
 */
export const nativeAnalytics = {
  logEvent: (name: string, params: EventParams = {}): void => log(name, withItemList(params)),
  logScreenView: (screen: { screen_name?: string; screen_class?: string }): void =>
    log('screen_view', screen),
  logCampaignDetails: (campaign: { source: string; medium: string; campaign: string }): void =>
    log('campaign_details', campaign),
  setUserId: (id: string | null): void => void tellFirebase(() => setUserId(getAnalytics(), id)),
  setUserProperty: (name: string, value: string | null): void =>
    void tellFirebase(() => setUserProperty(getAnalytics(), name, value)),
  getAppInstanceId: installation.getAppInstanceId,
};
