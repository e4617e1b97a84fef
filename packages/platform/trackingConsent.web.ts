import type { trackingConsent as phone } from './trackingConsent';

/** Browsers have no such question. */
export const trackingConsent: typeof phone = {
  read: async () => 'unavailable',
  request: async () => 'unavailable',
};
