import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ShopifyCart } from '../../data/client/documents/types';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /**
     * The cart of a product that is bought at once, beside the bag. It stands from the start of its checkout until the next
     * one starts, and says that an order completed meanwhile is not that of the bag.
     */
    buy_now_cart?: ShopifyCart | null;
  }
}

export function getBuyNowCart(): ShopifyCart | undefined {
  const { buy_now_cart: cart } = appStorageApi().getState();
  return typeof cart?.id === 'string' ? cart : undefined;
}

export const saveBuyNowCart = (cart: ShopifyCart): void =>
  appStorageApi().getState().setkeyValue('buy_now_cart', cart);

export const clearBuyNowCart = (): void => appStorageApi().getState().setkeyValue('buy_now_cart', null);
