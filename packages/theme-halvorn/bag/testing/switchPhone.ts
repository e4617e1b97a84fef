import { appStorageApi } from '@plovista/core/state/appStorage';
import { getCart, saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import type { openShop } from '@plovista/shopify/testing/openShop';
import { saveCartIdToCustomer } from '../sync/bagSync';

/** Goes on with another phone of the same customer, which has this bag, or none. */
export function switchPhone(cart?: ShopifyCart): void {
  appStorageApi().setState({
    shopifyCart: null,
    checkout: null,
    formerCarts: null,
    checkedOutId: undefined,
    checkedOutHistory: undefined,
    paidCarts: null,
    leftBags: null,
  });
  if (cart) saveCart(cart);
}

/** The bag of the phone that is in use. */
export function bag(): ShopifyCart {
  const cart = getCart();
  if (!cart) throw new Error('There is no bag');
  return cart;
}

export const inBag = (): string[] =>
  getCart()?.lines.nodes.map(({ merchandise, quantity }) => `${merchandise.product.handle} ${quantity}`) ??
  [];

/** Puts things into the bag as the app does, and waits until that has been settled. */
export const addTo =
  (shop: ReturnType<typeof openShop>) =>
  async (...handles: string[]): Promise<void> => {
    const lineItemsToAdd = handles.map((handle) => ({ variantId: shop.variantOf(handle).id, quantity: 1 }));
    await shop.run({ action: 'MANAGE_CART', params: { lineItemsToAdd } });
    await saveCartIdToCustomer();
  };

/** The shop's clock counts seconds. */
export const passSecond = () => new Promise((resolve) => setTimeout(resolve, 1100));
