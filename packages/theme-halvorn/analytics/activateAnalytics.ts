import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { firebaseEventData } from './firebaseEventData';
import { forgetShopper } from './forgetShopper';
import { klaviyoEventData } from './klaviyoEventData';
import { moengageEventData } from './moengageEventData';
import { reportScreenView } from './screenViews';
import { setFirstUserProperties, setUserProperties } from './userProperties';

/** What the retailer’s reports are told, and in which words. */
export function activateAnalytics(): void {
  addFilter('moengageEventData', 'custom-events', moengageEventData);
  void setFirstUserProperties();
  addFilter('firebaseEventData', 'custom-events', firebaseEventData);
  addFilter('klaviyoEventData', 'custom-events', klaviyoEventData);
  analytics.onPageTrack(reportScreenView);
  onEvent('user.logout', forgetShopper, 'theme-halvorn');
  analytics.onIdentify((userId: unknown) => {
    if (userId) void setUserProperties(String(userId));
  });
}
