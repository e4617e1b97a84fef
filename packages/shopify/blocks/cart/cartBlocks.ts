import type { BlockTable } from '@plovista/core/types';
import { CartCard } from '../../views/cart/CartCard';
import { CartFreeGiftNotice } from '../../views/cart/CartFreeGiftNotice';
import { CheckoutButton } from '../../views/cart/CheckoutButton';
import { OrderNotes } from '../../views/cart/OrderNotes';
import { SummaryTable } from '../../views/cart/SummaryTable';
import { ApplyCouponBar } from '../coupons/ApplyCouponBar';
import { ApplyCouponModal } from '../coupons/ApplyCouponModal';
import { AddressDisplay } from './AddressDisplay';
import { CartMessage } from './CartMessage';
import { CartSavingsNotice } from './CartSavingsNotice';
import { FreeGiftOffer } from './FreeGiftOffer';
import { ShopifyCartLineItems } from './ShopifyCartLineItems';
import { StartCheckoutButton } from './StartCheckoutButton';

/** What a page of the bag is made of. The page's data is the cart. */
export const cartBlocks: BlockTable = {
  'plovista/address-display': () => AddressDisplay,
  'plovista/checkout-button': () => CheckoutButton,
  'plovista/order-notes': () => OrderNotes,
  'shopify/apply-coupon': () => ApplyCouponBar,
  'shopify/apply-coupon-modal': () => ApplyCouponModal,
  'shopify/cart-free-gift-notice': () => CartFreeGiftNotice,
  'shopify/cart-free-gift-notice-wrapper': () => FreeGiftOffer,
  'shopify/cart-line-item': () => CartCard,
  'shopify/cart-line-items': () => ShopifyCartLineItems,
  'shopify/cart-message': () => CartMessage,
  'shopify/cart-summary-table': () => SummaryTable,
  'shopify/checkout-button': () => StartCheckoutButton,
  'shopify/header-notice': () => CartSavingsNotice,
};
