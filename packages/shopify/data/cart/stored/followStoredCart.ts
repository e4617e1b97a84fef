import { appStorageApi } from '@plovista/core/state/appStorage';
import { getCart, updateCartPageState } from './storedCart';

/** Whoever comes back to the cart page finds what was put into the cart meanwhile, before the shop has answered. */
export function followStoredCart(): void {
  appStorageApi().subscribe((state, previous) => {
    if (state.shopifyCart !== previous.shopifyCart) updateCartPageState(getCart());
  });
}
