import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi, useAppStorage } from '@plovista/core/state/appStorage';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { numericId } from '@plovista/shopify/data/format/shopifyId';

const holds = (saved: unknown, productId: unknown): boolean =>
  Array.isArray(saved) && saved.map(String).includes(numericId(productId));

/** Whether the shopper has saved a product for later. The wish list keeps the numbers of their ids. */
export const isSavedItem = (productId: unknown): boolean =>
  holds(appStorageApi().getState().saved_items, productId);

/** The same for views, which follow it. */
export const useSavedItem = (productId: unknown): boolean =>
  useAppStorage((state) => holds(state.saved_items, productId));

/** For a product that has come into the bag. It is there also when the wish list can't be reached. */
export async function takeOffWishList(product: ProductEdge | undefined, onAction?: OnAction): Promise<void> {
  if (!isSavedItem(product?.node.id)) return;
  try {
    await onAction?.({ action: 'TOGGLE_WISHLIST', product, user: getUser() });
  } catch (error) {
    logError('A product in the bag stays on the wish list', error);
  }
}
