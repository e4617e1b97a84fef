import type { storeReview as phone } from './storeReview';

/** In a browser the console shows when a shopper would be asked. */
export const storeReview: typeof phone = {
  isAvailable: async () => true,
  async request() {
    console.log('Store review requested');
    return true;
  },
};
