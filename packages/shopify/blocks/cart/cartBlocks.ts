import type { BlockView } from '@plovista/core/types';
import { CartCard } from '@plovista/ui/cart/CartCard';
import { CartFreeGiftNotice } from '@plovista/ui/cart/CartFreeGiftNotice';
import { CheckoutButton } from '@plovista/ui/cart/CheckoutButton';
import { OrderNotes } from '@plovista/ui/cart/OrderNotes';
import { SummaryTable } from '@plovista/ui/cart/SummaryTable';
import { CartSavingsNotice } from './CartSavingsNotice';
import { ShopifyCartLineItems } from './ShopifyCartLineItems';

/** What a page of the bag is made of. The page's data is the cart. */
export const cartBlocks: Record<string, BlockView> = {
  'plovista/checkout-button': CheckoutButton,
  'plovista/order-notes': OrderNotes,
  'shopify/cart-free-gift-notice': CartFreeGiftNotice,
  'shopify/cart-line-item': CartCard,
  'shopify/cart-line-items': ShopifyCartLineItems,
  'shopify/cart-summary-table': SummaryTable,
  'shopify/header-notice': CartSavingsNotice,
};
