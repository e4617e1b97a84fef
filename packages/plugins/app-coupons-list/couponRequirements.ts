import { entriesOf } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import { currencyHelper, roundToHundredths } from '@plovista/shopify/data/format/money';
import {
  type CouponRecord,
  getMinimumPurchaseRequirementAmount,
  tagsOf,
} from '@plovista/shopify/hooks/cart/couponValues';
import type { CouponInCart, CouponValidity } from '@plovista/shopify/hooks/cart/useCouponList';

/** A coupon of the settings, with what the bag needs for it. Numbers are texts. */
export interface AppCoupon extends CouponRecord {
  enable?: unknown;
  /** "cart_value", or "num_items" or "cart_quantity". */
  purchase_requirements?: string;
  minimum_purchase_requirements_value?: string | number;
  /** Says what is missing. It may name how much, except where tags are missing. */
  inactive_message?: string;
}

function getMinimumPurchaseRequirementMessage(missing: number, coupon: AppCoupon): string {
  const { purchase_requirements: requirementType, inactive_message: template } = coupon;
  const own: Record<string, string> = {
    cart_value: `Add ${currencyHelper(missing)} for this discount`,
    num_items: `Add ${missing} more products for this discount`,
  };
  const otherwise = own[requirementType ?? ''] ?? '';
  return writeText(template, { requiredValue: missing, requirementType }, otherwise);
}

const getTagRequirementMessage = ({ inactive_message }: AppCoupon): string =>
  inactive_message || 'Current cart items does not qualify for this discount';

type Check = (validity: CouponValidity, about: CouponInCart) => CouponValidity;

const valid: CouponValidity = { valid: true, message: '' };

/** Whether the bag is worth enough, or holds enough. */
export const checkCouponMinimumPurchaseRequirement: Check = (validity, about) => {
  const coupon: AppCoupon = about.coupon;
  if (!validity.valid) return validity;
  const missing = roundToHundredths(
    getMinimumPurchaseRequirementAmount({
      requirementType: coupon.purchase_requirements,
      subtotal: about.cartSubTotalAmount,
      cartQuantity: about.cartTotalQuantity ?? 0,
      requirementValue: coupon.minimum_purchase_requirements_value,
    }),
  );
  if (!(missing > 0)) return valid;
  return { valid: false, message: getMinimumPurchaseRequirementMessage(missing, coupon) };
};

/** Whether the products of the bag have all the tags between them. */
export const checkCouponTagRequirement: Check = (validity, { coupon, lineItems }) => {
  if (!validity.valid || lineItems.length === 0) return validity;
  const tags = lineItems.flatMap(({ node }) => tagsOf(node));
  if (entriesOf(coupon.product_tags).every(({ value = '' }) => tags.includes(value))) return valid;
  return { valid: false, message: getTagRequirementMessage(coupon) };
};
