import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { addFilter } from '@plovista/core/hooks/bus';
import { type CouponRecord, getMinimumPurchaseRequirementAmount } from '../hooks/cart/couponValues';
import { moneyText } from '../hooks/cart/lineTexts';

interface DemoCoupon extends CouponRecord {
  /** The bag's value from which it holds. */
  from?: number;
}

interface Bag {
  coupon: DemoCoupon;
  cartSubTotalAmount: number;
}

/** Puts the demo shop's codes on offer in the bag, as a coupon plug-in does for a real shop. */
export function registerDemoCoupons(): void {
  addFilter('shopify-coupons-list', 'demo', async (others) => {
    const [coupons] = await runDataSource(
      { dataSource: { source: 'demo-coupons' } },
      { methodName: 'getData' },
    );
    return [...(await others), ...(coupons as DemoCoupon[])];
  });
  addFilter('app-coupon-is-valid', 'demo', (validity, { coupon, cartSubTotalAmount }: Bag) => {
    const missing = getMinimumPurchaseRequirementAmount({
      requirementType: 'cart_value',
      requirementValue: coupon.from,
      subtotal: cartSubTotalAmount,
      cartQuantity: 0,
    });
    return missing > 0 ? { valid: false, message: `Add ${moneyText(missing)} more to use it` } : validity;
  });
}
