import { appStorageApi, useAppStorage } from '@plovista/core/state/appStorage';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

const holds = (saved: unknown, productId: unknown): boolean =>
  Array.isArray(saved) && saved.map(String).includes(String(shopifyIdHelper(productId, true)));

/** Whether the shopper has saved a product for later. The wish list keeps the numbers of their ids. */
export const isSavedItem = (productId: unknown): boolean =>
  holds(appStorageApi().getState().saved_items, productId);

/** The same for views, which follow it. */
export const useSavedItem = (productId: unknown): boolean =>
  useAppStorage((state) => holds(state.saved_items, productId));
