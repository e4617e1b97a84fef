import type { nativeAnalytics as phone } from './analytics';
import { withItemList } from './analyticsParams';
import { installation } from './installation';

/** In a browser each call shows on the console. */
export const nativeAnalytics: typeof phone = {
  logEvent: (name, params = {}) => console.log('Firebase logEvent', name, withItemList(params)),
  logScreenView: (screen) => console.log('Firebase logScreenView', screen),
  logCampaignDetails: (campaign) => console.log('Firebase logCampaignDetails', campaign),
  setUserId: (id) => console.log('Firebase setUserId', id),
  setUserProperty: (name, value) => console.log('Firebase setUserProperty', name, value),
  getAppInstanceId: installation.getAppInstanceId,
};
