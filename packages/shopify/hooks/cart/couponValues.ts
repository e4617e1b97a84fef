import { readAmount } from '@plovista/core/appSettings/readers';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { UnknownRecord } from '@plovista/core/types';
import sumBy from 'lodash/sumBy';
import { toShownSavings } from '../../data/cart/shown/cartModel';
import type { LegacyLineItem } from '../../data/cart/shown/legacyCart';
import { toNumber, toPercentage } from '../../data/format/money';
import { amountOf } from '../products/prices';

/** An entry of the coupon list. Plug-ins bring the list, and views read more of an entry than stands here. */
export interface CouponRecord extends UnknownRecord {
  /** The code. */
  coupon?: string;
  description?: string;
  /** A word or two on what it is worth. */
  badge?: string;
  value_type?: string;
  value?: number | string;
  /** The most that a percentage can save; without it, or with 0, there is no limit. */
  max_discount_value?: number | string | null;
  /** Says that only products with one of its tags count. */
  calculation_based_on_tags?: unknown;
  product_tags?: ListAttribute<{ value?: string } | null>;
}

/** A bag that was stored long ago may hold products without any. */
export const tagsOf = ({ variant }: LegacyLineItem['node']): string[] => variant.product?.tags ?? [];

interface CouponCart {
  lineItems: LegacyLineItem[];
  coupon: CouponRecord;
}

/** The lines with the products that a coupon is bound to; none for a coupon that takes any. */
function findBoundLines({ lineItems, coupon }: CouponCart): LegacyLineItem[] {
  if (!coupon.calculation_based_on_tags) return [];
  const wanted = entriesOf(coupon.product_tags).map(({ value }) => value);
  return lineItems.filter(({ node }) => tagsOf(node).some((tag) => wanted.includes(tag)));
}

/** What the products that a coupon is bound to come to; null for a coupon that takes any. */
export const calculateUpdatedCartSubTotal = (cart: CouponCart): number | null =>
  cart.coupon.calculation_based_on_tags
    ? sumBy(findBoundLines(cart), ({ node }) => amountOf(node.variant.price) * node.quantity)
    : null;

/** What products already have off by themselves, such as a member's discount, and lose to a coupon that is bound to them. */
export const getReplacedDiscount = (cart: CouponCart): number =>
  sumBy(findBoundLines(cart), ({ node }) =>
    sumBy(node.discountAllocations, ({ __typename, allocatedAmount }) =>
      __typename === 'AutomaticDiscountApplication' ? amountOf(allocatedAmount) : 0,
    ),
  );

interface Discount {
  discountType?: string;
  discountValue?: number | string;
  subtotal: number;
  maxDiscountValue?: number | string | null;
  /** What the shopper has off without the coupon, and loses to it. */
  replacedDiscount?: number;
}

/** What a coupon saves. A fixed amount comes back as it was given, unless something goes off it. */
export function getSavingsValue(discount: Discount): number | string {
  const { discountType, discountValue = 0, subtotal, maxDiscountValue, replacedDiscount = 0 } = discount;
  if (discountType === 'fixed') {
    return replacedDiscount ? toShownSavings(readAmount(discountValue) - replacedDiscount) : discountValue;
  }
  if (discountType !== 'percentage') return 0;
  const savings = (subtotal * (toPercentage(discountValue) || 0)) / 100;
  const most = Number.parseInt(String(maxDiscountValue), 10) || Number.POSITIVE_INFINITY;
  return toShownSavings(Math.min(savings, most) - replacedDiscount);
}

interface Requirement {
  requirementType?: string;
  subtotal: number | string;
  cartQuantity: number | string;
  requirementValue?: number | string;
}

/** What a cart still lacks for a coupon. Nothing is missing at 0 or below. */
export function getMinimumPurchaseRequirementAmount(requirement: Requirement): number {
  const { requirementType, subtotal, cartQuantity, requirementValue = 0 } = requirement;
  switch (requirementType) {
    case 'cart_value':
      return readAmount(requirementValue) - toNumber(subtotal);
    case 'num_items':
    case 'cart_quantity':
      return readAmount(requirementValue) - toNumber(cartQuantity);
    default:
      return 0;
  }
}
