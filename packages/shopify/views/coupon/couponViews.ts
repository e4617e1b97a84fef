import type { BlockTable } from '@plovista/core/types';
import { CartCoupon } from './CartCoupon';
import { CouponBlock } from './CouponBlock';

/** What pages of coupons are made of. A plug-in that fills one brings them along. */
export const couponViews: BlockTable = {
  'plovista/CartCoupon': () => CartCoupon,
  'plovista/coupon-block': () => CouponBlock,
};
