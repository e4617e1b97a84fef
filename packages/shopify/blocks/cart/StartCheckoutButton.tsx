import type { BlockViewProps } from '@plovista/app/types';
import { useCart } from '../../data/cart/shown/useCart';
import { CheckoutButton, type CheckoutButtonAttributes } from '../../views/cart/CheckoutButton';

/** The bar below a bag that leads to the checkout. */
export function StartCheckoutButton({
  attributes,
  clientId,
  onAction,
}: BlockViewProps<CheckoutButtonAttributes>) {
  const { cartTotalPayable, openCheckout } = useCart({ onAction });
  return (
    <CheckoutButton
      clientId={clientId}
      attributes={{ ...attributes, viewCartText: 'Checkout', totalPrice: cartTotalPayable }}
      onAction={async () => {
        await openCheckout();
        return undefined;
      }}
    />
  );
}
