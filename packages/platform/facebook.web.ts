import type { facebook as phone } from './facebook';

/** In a browser each call shows on the console. */
export const facebook: typeof phone = {
  start: () => console.log('Facebook start'),
  setTracking: async (isAllowed) => console.log('Facebook setTracking', isAllowed),
  logEvent: (...call) => console.log('Facebook logEvent', ...call),
  logPurchase: (...call) => console.log('Facebook logPurchase', ...call),
};
