/*
 * Sums up the bag from the totals of useCart: the savings rows come only above zero savings,
 * delivery only when it isn't free, and the total to pay closes the list.
 */
import { useCart } from '../data/cart/useCart';
import { Sums } from './Sums';

export function BagSums() {
  const cart = useCart();
  const savings = [
    { label: 'Before savings', amount: cart.cartTotalPricelwithCurrency },
    { label: 'You save', amount: cart.cartTotalSavingsWithCurrency },
  ];
  const delivery = { label: 'Delivery', amount: cart.shippingFeeWithCurrency };
  return (
    <Sums
      rows={[
        ...(cart.cartTotalSavings > 0 ? savings : []),
        ...(cart.isFreeShipping ? [] : [delivery]),
        { label: 'Together', amount: cart.cartTotalPayableWithCurrency },
      ]}
    />
  );
}
