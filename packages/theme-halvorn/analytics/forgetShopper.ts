import { setAppState } from '@plovista/core/state/appState';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { storage } from '@plovista/platform/storage';
import { useVariantWishlistStore } from '@plovista/shopify/data/wishlist/variantWishlistStore';
import { useWishlistStore } from '@plovista/shopify/data/wishlist/wishlistStore';
import { searchHistory } from '@plovista/shopify/hooks/search/searchHistory';
import { setStorePincode } from '../cache';

/** Pincodes, delivery dates and what was looked at, by their keys in either kind of storage. */
const keys = ['storePincode', 'deliveryPincode', 'deliveryData', 'pincode', 'recently-viewed-v2'];

/** Forgets the ways of the shopper who has left. What is set up on the phone, such as the language, stays. */
export function forgetShopper(): void {
  for (const key of keys) {
    storage.remove(key).catch(console.error);
    simpleLocalStore.delete(key).catch(console.error);
  }
  void searchHistory.clear();
  setStorePincode(null);
  setAppState('storePincode', null);
  useWishlistStore.getState().clearWishlist();
  useVariantWishlistStore.getState().clearWishlist();
  appStorageApi().setState({ delivery_pincode: null, saved_items: [], saved_items_count: 0 });
}
