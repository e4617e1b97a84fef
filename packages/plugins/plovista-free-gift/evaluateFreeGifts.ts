import { readAmount } from '@plovista/core/appSettings/readers';
import { getUser } from '@plovista/core/services/user';
import { isOn } from '@plovista/core/switches';
import { entriesOf } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import { isSameCode } from '@plovista/shopify/data/cart/change/discountCodes';
import { goodsOf } from '@plovista/shopify/data/cart/hasGoods';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import isEqual from 'lodash/isEqual';
import uniqWith from 'lodash/uniqWith';
import { getConditionalCartSum } from './getConditionalCartSum';
import { findGiftLine, isBought, toGiftLine } from './giftLines';
import { type FreeGiftRule, isActive, isUserEligibleForGift } from './giftRules';
import { type AvailableGift, type GiftStock, readGiftStock } from './giftStock';

/** What a rule looks at. */
interface Facts {
  sum: number;
  qty: number;
  codes: string[];
}

const hasCode = (codes: string[], wanted: FreeGiftRule['coupon_codes']) =>
  entriesOf(wanted).some(({ value }) => value && codes.some((code) => isSameCode(code, value)));

/** How much of something a cart still lacks, by the type of the rule. */
const shortfalls: Record<string, (rule: FreeGiftRule, facts: Facts) => number> = {
  cart_value: ({ cart_value_amount: amount }, { sum }) => readAmount(amount) - sum,
  cart_quantity: ({ cart_value_amount: amount }, { qty }) => readAmount(amount) - qty,
};

/** When a cart earns a gift, by the type of the rule. Of any other type, it never does. */
const conditions: Record<string, (rule: FreeGiftRule, facts: Facts) => boolean> = {
  cart_value: ({ cart_value_amount: amount, cart_value_amount_upper_limit: limit }, { sum }) =>
    sum >= readAmount(amount) && !(limit && sum >= readAmount(limit)),
  cart_quantity: ({ cart_value_amount: amount }, { qty }) => qty >= readAmount(amount),
  coupon_code: ({ coupon_codes }, { codes }) => hasCode(codes, coupon_codes),
  always: () => true,
};

const checkExcludedCouponCase = (rule: FreeGiftRule, codes: string[]): boolean =>
  !hasCode(codes, rule.excluded_coupon_codes);

function isEarned(rule: FreeGiftRule, facts: Facts): boolean {
  const { type = '' } = rule;
  const isMet = Object.hasOwn(conditions, type) && conditions[type]?.(rule, facts);
  return Boolean(isMet) && checkExcludedCouponCase(rule, facts.codes);
}

/** The cart also lists codes that do nothing for it. */
const appliedCodes = ({ discountApplications }: LegacyCart): string[] =>
  discountApplications.edges.flatMap(({ node }) => (node.applicable && node.code ? [node.code] : []));

function readFacts(currentCart: LegacyCart, rule: FreeGiftRule): Facts {
  const total = getConditionalCartSum({
    input: { currentCart },
    cartSumCondition: rule.cart_value_condition,
    collections: rule.collections,
    discountCodeTypesToExclude: rule.cart_value_include_discount_code_types,
    useCompareAtPrice: isOn(rule.use_compare_at_price),
  });
  if (!total) throw new Error('Gifts depend on what the cart is worth');
  return { ...total, codes: appliedCodes(currentCart) };
}

export interface ExistingFreeGift {
  variantId: string;
  product: Product | false;
  gift: FreeGiftRule;
}

export interface FreeGiftEvaluation {
  /** Lines for gifts that the cart has earned and lacks. */
  freeGiftsToAdd: ReturnType<typeof toGiftLine>[];
  existingFreeGifts: ExistingFreeGift[];
  existingFreeGiftVariantIds: string[];
  /** What the cart can still earn, the nearest first. */
  nextFreeGifts: { conditionType?: string; difference: string; message: string; product: Product | false }[];
}

function describeNext(
  rule: FreeGiftRule,
  facts: Facts,
  { productData }: AvailableGift,
  currentCart: LegacyCart,
) {
  const { type, pre_offer_apply_cart_message: message } = rule;
  const missing = shortfalls[type ?? '']?.(rule, facts) ?? 0;
  if (!(missing > 0)) return [];
  const difference = String(Math.round(missing));
  const data = { difference, type, currentCart, freeGift: rule };
  return [{ conditionType: type, difference, message: writeText(message, data), product: productData }];
}

/** What rules say to a cart. Where nothing has been bought, nothing is given. */
export function judgeCart(cart: LegacyCart, rules: FreeGiftRule[], stock: GiftStock): FreeGiftEvaluation {
  const hasOwnLine = goodsOf(cart).lineItems.edges.some(({ node }) => isBought(node));
  const inForce = rules
    .filter((rule) => isActive(rule) && isUserEligibleForGift(rule, getUser()))
    .sort((one, other) => readAmount(one.cart_value_amount) - readAmount(other.cart_value_amount) || 0);
  const evaluation: FreeGiftEvaluation = {
    freeGiftsToAdd: [],
    existingFreeGifts: [],
    existingFreeGiftVariantIds: [],
    nextFreeGifts: [],
  };

  for (const rule of inForce) {
    const facts = readFacts(cart, rule);
    const isGranted = hasOwnLine && isEarned(rule, facts);
    for (const gift of entriesOf(rule.products)) {
      const available = stock.get(gift);
      if (!available) continue;
      const { availableVariantId: variantId, productData: product } = available;
      if (!isGranted) {
        evaluation.nextFreeGifts.push(...describeNext(rule, facts, available, cart));
      } else if (findGiftLine(cart, rule, variantId)) {
        evaluation.existingFreeGifts.push({ variantId, product, gift: rule });
        evaluation.existingFreeGiftVariantIds.push(variantId);
      } else {
        evaluation.freeGiftsToAdd.push(toGiftLine(rule, variantId));
      }
    }
  }
  // Two gifts can have the same one in reserve.
  return { ...evaluation, freeGiftsToAdd: uniqWith(evaluation.freeGiftsToAdd, isEqual) };
}

/** Fails when the shop does not say which gifts it has left. */
export const evaluateFreeGifts = async (
  cart: LegacyCart,
  rules: FreeGiftRule[],
): Promise<FreeGiftEvaluation> => judgeCart(cart, rules, await readGiftStock(rules));
