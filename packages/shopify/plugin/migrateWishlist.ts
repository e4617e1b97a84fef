import { logError } from '@plovista/core/log/developerLog';
import { allStored } from '@plovista/core/state/persist';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { useWishlistStore } from '../data/wishlist/wishlistStore';

const oldKey = 'saved-products';

/** Moves the products that an older version of the app has saved, by their id, into the wishlist. */
export async function migrateWishlistToV2(): Promise<void> {
  try {
    const saved = await simpleLocalStore.get<object>(oldKey);
    if (!saved) return;
    await useWishlistStore.restored;
    useWishlistStore.getState().addToWishlistInBatch('default', Object.keys(saved));
    // The old record goes only when the new one is safe.
    if (await allStored()) await simpleLocalStore.save(oldKey, null);
  } catch (error) {
    logError('The saved products could not be moved', error);
  }
}
