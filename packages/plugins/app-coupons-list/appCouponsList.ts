import { addFilter } from '@plovista/core/hooks/bus';
import { isOn } from '@plovista/core/switches';
import { entriesOf, toList } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import type { ListedCoupon } from '@plovista/shopify/hooks/cart/useCouponList';
import orderBy from 'lodash/orderBy';
import {
  type AppCoupon,
  checkCouponMinimumPurchaseRequirement,
  checkCouponTagRequirement,
} from './couponRequirements';

interface CouponListSettings {
  coupons?: AppCoupon[];
  /** Every coupon can be applied, whatever it requires. */
  activate_all_coupons?: unknown;
  /** Says neither what a coupon saves nor what it requires. */
  disable_calculations?: unknown;
  /** "discountValue" begins with what saves the most. */
  coupon_sort_method?: string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'app-coupons-list': CouponListSettings;
  }
}

const savingOf = ({ calculatedSavingsValue }: ListedCoupon) =>
  Number.parseInt(String(calculatedSavingsValue), 10) || 0;

const sortCoupons = (coupons: ListedCoupon[], method: string | undefined): ListedCoupon[] =>
  method === 'discountValue' ? orderBy(coupons, ['isValid', savingOf], ['desc', 'desc']) : coupons;

const namespace = 'app-coupon-list';

/** Offers the shop's coupons in the bag, and says what each one saves or still requires. */
export const appCouponsList: PluginRecord<'app-coupons-list'> = {
  id: 'app-coupons-list',
  name: 'App-coupons-list',
  activate(entry) {
    const settings = entry?.settings ?? {};
    const isCalculationOff = isOn(settings.disable_calculations);
    addFilter('app-coupon-enable-all-coupons', namespace, () => isOn(settings.activate_all_coupons));
    addFilter('app-coupon-disable-calculations', namespace, () => isCalculationOff);
    if (!isCalculationOff) {
      addFilter('app-coupon-is-valid', namespace, checkCouponMinimumPurchaseRequirement);
      addFilter('app-coupon-is-valid', namespace, checkCouponTagRequirement);
    }
    addFilter('shopify-coupons-list', namespace, async (others) => {
      const own = entriesOf(settings.coupons).filter(({ enable, coupon }) => isOn(enable) && coupon);
      return [...toList(await others), ...own];
    });
    addFilter('coupon-list-sort', 'app-coupon-sort', (coupons) =>
      sortCoupons(coupons, settings.coupon_sort_method),
    );
  },
};
