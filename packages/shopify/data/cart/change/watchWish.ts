import { appStorageApi } from '@plovista/core/state/appStorage';
import { watchShopper } from '../../customer/watchShopper';
import { clearCart } from '../stored/storedCart';

/** How often a shopper has given up all that was in the cart. */
let clearings = 0;

/** Empties the cart for good: what was asked for before and still waits for its turn comes no more. */
export function giveUpCart(): void {
  clearings += 1;
  clearCart();
  // Whoever comes next has nothing to do with it.
  appStorageApi().getState().setkeyValue('formerCarts', null);
}

/**
 * Call it when a change of the cart is asked for. Its result tells whether that is still to be made: the phone is that
 * of whoever asked, who has not cleared the cart since.
 */
export function watchWish(): () => boolean {
  const isOwn = watchShopper();
  const asked = clearings;
  return () => clearings === asked && isOwn();
}
