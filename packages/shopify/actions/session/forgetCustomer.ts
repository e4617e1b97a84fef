import { clearCart, clearRestoreCart } from '../../data/cart/storedCart';
import { logoutUserLocally } from '../../data/shop/logoutUserLocally';
import { clearBuyNowCart } from '../checkout/buyNowCart';

/** Forgets the customer on this phone, and all that they were about to buy. */
export function forgetCustomer(): void {
  logoutUserLocally();
  clearCart();
  clearRestoreCart();
  clearBuyNowCart();
}
