import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import { useEffect, useState } from 'react';
import { hasPieces } from '../../data/cart/hasGoods';
import type { LegacyLineItem } from '../../data/cart/shown/legacyCart';
import {
  type CouponRecord,
  calculateUpdatedCartSubTotal,
  getReplacedDiscount,
  getSavingsValue,
} from './couponValues';

export interface ListedCoupon extends CouponRecord {
  isValid: boolean;
  /** What is missing when it is not valid. */
  validMessage: string | false;
  calculatedSavingsValue: number | string;
}

interface Cart {
  lineItems: LegacyLineItem[];
  cartSubTotalAmount: number;
  cartTotalQuantity?: number;
}

export interface CouponValidity {
  valid: boolean;
  message: string | false;
}

interface CouponRules {
  disableCalculations: boolean;
  enableAllCoupons: boolean;
}

export type CouponInCart = Cart & CouponRules & { coupon: CouponRecord };

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-coupons-list': AsyncFilter<CouponRecord[]>;
    'app-coupon-is-valid': (validity: CouponValidity, about: CouponInCart) => CouponValidity;
    'app-coupon-disable-calculations': (isOff: boolean) => boolean;
    'app-coupon-enable-all-coupons': (isOn: boolean) => boolean;
    'coupon-list-sort': (coupons: ListedCoupon[]) => ListedCoupon[] | undefined;
  }
}

/** What a coupon would do for the cart, and whether the cart meets it. */
function judge(coupon: CouponRecord, cart: Cart, rules: CouponRules): ListedCoupon {
  // A coupon whose products are not in the cart is measured on the whole of it.
  const subtotal = calculateUpdatedCartSubTotal({ ...cart, coupon }) || cart.cartSubTotalAmount;
  const context = { ...cart, ...rules, coupon, cartSubTotalAmount: subtotal };
  const validity = applyFilters('app-coupon-is-valid', { valid: true, message: false }, context);
  return {
    ...coupon,
    isValid: validity.valid,
    validMessage: validity.message,
    calculatedSavingsValue: getSavingsValue({
      discountType: coupon.value_type,
      discountValue: coupon.value,
      subtotal,
      maxDiscountValue: coupon.max_discount_value,
      replacedDiscount: getReplacedDiscount({ ...cart, coupon }),
    }),
  };
}

async function listCoupons(shown: Cart): Promise<ListedCoupon[]> {
  // What has sold out earns nothing.
  const cart = { ...shown, lineItems: shown.lineItems.filter(({ node }) => hasPieces(node)) };
  const [answer] = await runDataSource(
    { dataSource: { source: 'plovista-filter-source' } },
    { methodName: 'getData', params: { filterName: 'shopify-coupons-list', input: [] } },
  );
  const rules = {
    disableCalculations: applyFilters('app-coupon-disable-calculations', false),
    enableAllCoupons: applyFilters('app-coupon-enable-all-coupons', false),
  };
  const coupons = toList(answer as CouponRecord[] | null).map((coupon) => judge({ ...coupon }, cart, rules));
  return applyFilters('coupon-list-sort', coupons) || coupons;
}

/** The coupons that plug-ins offer, measured on the cart again whenever it changes. */
export function useCouponList({ lineItems, cartSubTotalAmount, cartTotalQuantity }: Cart) {
  const [list, setList] = useState<{ coupons: ListedCoupon[]; isLoading: boolean; error: unknown }>({
    coupons: [],
    isLoading: true,
    error: null,
  });

  useEffect(() => {
    let isNewest = true;
    listCoupons({ lineItems, cartSubTotalAmount, cartTotalQuantity }).then(
      (coupons) => isNewest && setList({ coupons, isLoading: false, error: null }),
      (error) => {
        logError('The coupons could not be listed', error);
        if (isNewest) setList(({ coupons }) => ({ coupons, isLoading: false, error }));
      },
    );
    return () => {
      isNewest = false;
    };
  }, [lineItems, cartSubTotalAmount, cartTotalQuantity]);

  return { couponsList: list.coupons, couponsListLoading: list.isLoading, couponsListError: list.error };
}
