import { applyFilters } from '@plovista/core/hooks/bus';
import type { ShopifyCart } from '../../data/client/documents/types';
import { type Checkout, type CheckoutData, checkoutOfResponse } from '../../data/legacyCheckout/checkout';

interface CartResponse {
  cart?: ShopifyCart | null;
  /** Answers of the older checkout have theirs in here. */
  data?: CheckoutData | null;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Gets the bag, or a checkout from before there were carts. */
    'shopify-checkout-cart-page-response': (
      cart: ShopifyCart | Checkout | undefined,
    ) => ShopifyCart | Checkout | undefined;
  }
}

/** The bag that an answer brings, as plug-ins leave it; nothing when it brings none. */
export function getCheckoutFromResponse(response?: CartResponse | false | null): ShopifyCart | undefined {
  const { cart, data } = response || {};
  const found = cart ?? checkoutOfResponse(data);
  return applyFilters('shopify-checkout-cart-page-response', found) as ShopifyCart | undefined;
}
