import { toPercentage } from '@plovista/shopify/data/format/money';
import { settings } from '../settings';

/** What members pay, uncut. Without a discount that is the price itself. */
export function memberPriceOf(price: number): number {
  const discount = toPercentage(settings.membership_discount_percentage);
  // 899 less a tenth is 809.1, and no 809.1000000000001.
  return Number.isNaN(discount) ? price : Number((price - (price * discount) / 100).toFixed(4));
}
