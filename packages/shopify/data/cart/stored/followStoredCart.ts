import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeOnce } from '@plovista/core/state/storedOnce';
import { getCart, shopifyCartToLegacyCart, updateCartPageState } from './storedCart';

/** A phone may fail to read back a long record, so a large cart is not stored in its older shape as well. */
export const storeCartOnce = (): void =>
  storeOnce('checkout', {
    isCopy: ({ shopifyCart, checkout }) => Boolean(checkout?.id) && checkout?.id === shopifyCart?.id,
    make: ({ shopifyCart }) => (shopifyCart?.id ? shopifyCartToLegacyCart(shopifyCart) : undefined),
  });

/** Whoever comes back to the cart page finds what was put into the cart meanwhile, before the shop has answered. */
export function followStoredCart(): void {
  appStorageApi().subscribe((state, previous) => {
    if (state.shopifyCart !== previous.shopifyCart) updateCartPageState(getCart());
  });
}
