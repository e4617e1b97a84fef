import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ShopifyCart } from '../../data/client/documents/types';

/**
 * The cart of a product that is bought at once, beside the bag. It stands from the start of its checkout until the next
 * one starts, and says that an order completed meanwhile is not that of the bag.
 */
const key = 'buy_now_cart';

export function getBuyNowCart(): ShopifyCart | undefined {
  const cart = appStorageApi().getState()[key] as ShopifyCart | null | undefined;
  return typeof cart?.id === 'string' ? cart : undefined;
}

export const saveBuyNowCart = (cart: ShopifyCart): void => appStorageApi().getState().setkeyValue(key, cart);

export const clearBuyNowCart = (): void => appStorageApi().getState().setkeyValue(key, null);
