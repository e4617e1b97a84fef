import { useFresh } from '@plovista/core/hooks/drawing';
import { useAppStorage } from '@plovista/core/state/appStorage';
import sumBy from 'lodash/sumBy';
import { useMemo } from 'react';
import { toFullPrice } from '../../data/cart/shown/cartModel';
import type { LegacyCart, LegacyLineItem } from '../../data/cart/shown/legacyCart';
import { cartOf, checkoutOf, shopifyCartToLegacyCart } from '../../data/cart/stored/storedCart';
import { currencyHelper } from '../../data/format/money';

/** The shopper's bag; nothing until there is one. */
export const useCurrentCart = () => useAppStorage(cartOf);

/** The same in the shape of the older checkout. */
export function useLocalCart(): { cart: LegacyCart | null } {
  const stored = useCurrentCart();
  // Effects of screens run when it changes, so it must stay the same while the bag does.
  const cart = useMemo(() => (stored ? shopifyCartToLegacyCart(stored) : null), [stored]);
  return { cart };
}

/** A checkout that an earlier version has stored can hold a variant that is gone. */
const toPricedLine = ({ node }: LegacyLineItem) => ({
  quantity: node.quantity,
  estimatedCost: { amount: node.variant?.price, compareAtAmount: node.variant?.compareAtPrice },
  discountAllocations: node.discountAllocations.map(({ allocatedAmount: discountedAmount }) => ({
    discountedAmount,
  })),
});

function describeCheckout(cart: ReturnType<typeof checkoutOf>) {
  const lineItems = cart?.lineItems?.edges ?? [];
  const cartTotal = toFullPrice(cart?.totalPrice?.amount, lineItems.map(toPricedLine));
  return {
    cart,
    lineItems,
    totalQuantity: sumBy(lineItems, ({ node }) => node.quantity),
    cartTotal,
    cartTotalPriceWithCurrency: currencyHelper(cartTotal, cart?.totalPrice?.currencyCode),
    addToCartLoading: false,
  };
}

/** The stored older checkout with its figures. `cartTotal` is what it would come to without savings. */
export function useShopifyCart() {
  const cart = useAppStorage(checkoutOf);
  return useFresh(() => describeCheckout(cart));
}
