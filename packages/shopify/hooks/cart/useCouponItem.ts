import { applyFilters } from '@plovista/core/hooks/bus';
import { moneyText } from './lineTexts';
import type { ListedCoupon } from './useCouponList';

/** An entry of the coupon list, as its card shows it. */
export function useCouponItem({ item }: { item: ListedCoupon }) {
  // Filters are asked at each draw; nothing here subscribes to them.
  'use no memo';
  const savings = moneyText(item.calculatedSavingsValue);
  return {
    disableCalculations: applyFilters('app-coupon-disable-calculations', false),
    calculatedSavings: savings,
    // Views read these two under the names that they have always had.
    calulatedSavings: savings,
    calulatedSavingsValue: item.calculatedSavingsValue,
    ...item,
    isValid: applyFilters('app-coupon-enable-all-coupons', false) || item.isValid,
  };
}
