import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { toShownSavings } from '../../data/cart/shown/cartModel';
import { currencyHelper, toNumber } from '../../data/format/money';
import type { ListedCoupon } from './useCouponList';

/** An entry of the coupon list, as its card shows it. */
export function useCouponItem({ item }: { item: ListedCoupon }) {
  const savings = useFresh(() => currencyHelper(toShownSavings(toNumber(item.calculatedSavingsValue))));
  const disableCalculations = useFilter('app-coupon-disable-calculations', false);
  const areAllValid = useFilter('app-coupon-enable-all-coupons', false);
  return {
    disableCalculations,
    calculatedSavings: savings,
    // Views read these two under the names that they have always had.
    calulatedSavings: savings,
    calulatedSavingsValue: item.calculatedSavingsValue,
    ...item,
    isValid: areAllValid || item.isValid,
  };
}
