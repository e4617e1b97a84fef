import { useFresh } from '@plovista/core/hooks/drawing';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { toNumber } from '@plovista/shopify/data/format/money';
import { describeSteps } from './describeSteps';
import { type ProgressStep, useProgressSettings } from './settings';

/** The steps as the bag of the page has come by them. */
export function useProgressBar(steps: ProgressStep[]) {
  const { cart, totalQuantity = 0 } = useCart();
  const settings = useProgressSettings();
  const { amount, currencyCode: currency } = cart.totalPrice ?? {};
  return useFresh(() =>
    describeSteps(steps, settings, { amount: toNumber(amount) || 0, pieces: totalQuantity, currency }),
  );
}
