import { CheckoutButton as WideButton } from '../../cart/CheckoutButton';
import { CheckoutButtonType2, type CheckoutButtonType2Props } from './CheckoutButtonType2';

/** The bar below a bag. "type-2" has a button beside the amounts, all others are one button. */
export const CheckoutButton = ({ type, ...props }: CheckoutButtonType2Props & { type?: string }) =>
  type === 'type-2' ? <CheckoutButtonType2 {...props} /> : <WideButton {...props} />;
