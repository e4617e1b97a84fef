import type { BlockTable } from '@plovista/core/types';
import { HvnCheckoutButton } from './checkout/HvnCheckoutButton';
import { QtyAndTotal } from './checkout/QtyAndTotal';
import { FreeShipping } from './FreeShipping';
import { HvnCartLineItem } from './lines/HvnCartLineItem';
import { ShopifyCartLineItems } from './lines/ShopifyCartLineItems';
import { NoCartItems } from './NoCartItems';

/** The bag and the way to the checkout. */
export const bagBlocks: BlockTable = {
  'halvorn/free-shipping': () => FreeShipping,
  'halvorn/no-cart-items': () => NoCartItems,
  'halvorn/qty-and-total': () => QtyAndTotal,
  'plovista/checkout-button': () => HvnCheckoutButton,
  'shopify/cart-line-item': () => HvnCartLineItem,
  'shopify/cart-line-items': () => ShopifyCartLineItems,
};
