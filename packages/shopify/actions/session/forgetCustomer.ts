import { giveUpCart } from '../../data/cart/change/watchWish';
import { logoutUserLocally } from '../../data/shop/logoutUserLocally';
import { clearBuyNowCart } from '../checkout/buyNowCart';

/** Forgets the customer on this phone, and all that they were about to buy. */
export function forgetCustomer(): void {
  logoutUserLocally();
  giveUpCart();
  clearBuyNowCart();
}
