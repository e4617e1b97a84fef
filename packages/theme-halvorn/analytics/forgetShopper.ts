import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { storage } from '@plovista/platform/storage';
import { forgetStorePincode } from '../stores/pincode/storePincode';

/** Where he is, delivery dates and what was looked at, by their keys in either kind of storage. */
const keys = [
  'storePincode',
  'latitude',
  'longitude',
  'deliveryPincode',
  'deliveryData',
  'recently-viewed-v2',
];

/**
 * Forgets the ways of the shopper who has left; the shop itself forgets his searches. What is set up on the phone, such as
 * the language, stays.
 */
export function forgetShopper(): void {
  for (const key of keys) {
    storage.remove(key).catch(console.error);
    simpleLocalStore.delete(key).catch(console.error);
  }
  forgetStorePincode();
}
