import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { trackingConsent } from '@plovista/platform/trackingConsent';

/** Asks an iPhone's owner whether the app may track them, and tells other plug-ins the answer. */
export const trackingTransparency: PluginRecord = {
  id: 'apple-tracking-transparency-v2',
  name: 'Apple Tracking Transparency',
  async activate() {
    const known = await trackingConsent.read();
    const status = known === 'not-determined' ? await trackingConsent.request() : known;
    const isAllowed = status === 'authorized' || status === 'unavailable';
    addFilter('apple-tracking-transparency', 'tracking-user', () => isAllowed);
  },
};
