import { hasAction, requestReview } from 'expo-store-review';

/** Asks for a review of the app. The phone decides whether the shopper sees anything, and does not say. */
export const storeReview = {
  isAvailable: (): Promise<boolean> => hasAction(),
  async request(): Promise<boolean> {
    await requestReview();
    return true;
  },
};
