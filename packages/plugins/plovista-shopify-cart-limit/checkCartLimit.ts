/*
 * Compares a cart with the configured limits and describes what is exceeded. The checks share one
 * shape, cart and settings in and a message or nothing out, so that the cart page can gather them
 * all while the checkout picks them one by one. None of them changes the cart. Switches for the
 * whole cart are left to the caller, whereas those of a collection are read here.
 */
import { isOn } from '@plovista/core/switches';
import { entriesOf } from '@plovista/core/template/toList';
import { writeText } from '@plovista/core/template/writeText';
import type { LegacyCart, LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import type { CartLimitMessage } from '@plovista/shopify/data/cart/shown/limitMessage';
import { roundToHundredths, toNumber } from '@plovista/shopify/data/format/money';
import compact from 'lodash/compact';
import sumBy from 'lodash/sumBy';
import { getConditionalCartSum } from '../plovista-free-gift/getConditionalCartSum';
import { isGift } from '../plovista-free-gift/giftLines';
import { type CartLimitSettings, type CollectionLimit, toLimit, toWhole } from './limitSettings';

type Line = LegacyLineItem['node'];

const linesOf = (cart: LegacyCart): Line[] => cart.lineItems.edges.map(({ node }) => node);

/** What the cart is worth to the limits, once the discounts that the settings name are taken off. */
function calculateTotalCartValue(
  cart: LegacyCart,
  includedTypes: CartLimitSettings['include_discount_code_types'],
  includesGifts: boolean,
): number {
  // An empty list of types means that all discounts are taken off, not none.
  const types = entriesOf(includedTypes).map(({ value }) => value);
  // A script discount on a gift is also taken off when gifts are not to count, even if its type is
  // not listed. A gift of 500 with 500 off is then worth 0.
  const lowers = (line: Line, type: string) =>
    types.length === 0 ||
    types.includes('ALL') ||
    types.includes(type) ||
    (type === 'ScriptDiscountApplication' && !includesGifts && isGift(line));
  const worthOf = (line: Line) => {
    const discounts = line.discountAllocations.filter(({ discountApplication }) =>
      lowers(line, discountApplication.__typename),
    );
    const off = sumBy(discounts, ({ allocatedAmount }) => toNumber(allocatedAmount.amount));
    // The allocated discounts are amounts for the line as a whole, so they come off after
    // multiplying: 3 x 2490 with 470 off is worth 7000.
    return line.quantity * toNumber(line.variant.price.amount) - off;
  };
  // Rounded to hundredths once, after summing, so that leftovers of binary fractions do not count
  // as an excess.
  return roundToHundredths(sumBy(linesOf(cart), worthOf));
}

const please = 'Please remove items to continue your checkout.';

/**
 * Undefined means that the limit is kept or that none can be read.
 */
type Check = (cart: LegacyCart, settings: CartLimitSettings) => CartLimitMessage | undefined;

export const checkValue: Check = (checkout, settings) => {
  const totalValueLimit = toLimit(settings.total_value_limit);
  const { include_discount_code_types: types, include_free_gift_in_total_value: includesGifts } = settings;
  const excess = calculateTotalCartValue(checkout, types, isOn(includesGifts)) - totalValueLimit;
  // Written as a negation so that NaN also counts as no excess; with excess <= 0 it would slip
  // through and produce a message. A cart exactly at the limit passes.
  if (!(excess > 0)) return undefined;
  // Two decimals as text: 11450 against 11249.5 gives 200.50.
  const totalDifference = excess.toFixed(2);
  return {
    messageId: 'cart_value_limit_exceeded',
    errorMessage: writeText(
      settings.total_value_limit_error,
      { checkout, totalValueLimit, totalDifference },
      `Please remove ${totalDifference} worth of items from your cart to proceed with checkout`,
    ),
  };
};

export const checkCount: Check = (checkout, settings) => {
  const limit = toLimit(settings.quantity_value_limit);
  // Counts pieces and not lines: 3 shirts and 2 belts make 5, which is 1 above a limit of 4.
  const totalDifference = sumBy(linesOf(checkout), 'quantity') - limit;
  if (!(totalDifference > 0)) return undefined;
  return {
    messageId: 'cart_quantity_limit_exceeded',
    errorMessage: writeText(
      settings.quantity_limit_error_message,
      { checkout, totalDifference, totalValueLimit: limit },
      `You have reached the maximum quantity allowed (${limit}). ${please}`,
    ),
  };
};

export const checkLines: Check = (checkout, settings) => {
  const limit = toWhole(settings.item_quantity_value_limit);
  // Stops at the first line above the limit, so the message names one product even when several
  // are over. A limit of NaN matches no line.
  const line = linesOf(checkout).find(({ quantity }) => quantity > limit);
  if (!line) return undefined;
  // The shop's own text is used as it stands here, without filling in placeholders.
  return {
    messageId: 'cart_item_quantity_limit_exceeded',
    errorMessage:
      settings.item_quantity_limit_error_message ||
      `You have reached the maximum quantity allowed (${limit}) for "${line.title}". ${please}`,
  };
};

/** What a cart has too much of from the collections of a limit. */
function checkCollection(checkout: LegacyCart, limit: CollectionLimit): CartLimitMessage[] {
  // Adds up the quantity and value of the lines from these collections. Without a result both
  // count as 0 below.
  const total = getConditionalCartSum({
    input: { currentCart: checkout },
    cartSumCondition: 'include_collection',
    collections: limit.collections,
  });
  // Both limits of a collection are laid out alike, so that one filter and one mapping serve them.
  // Quantity comes first, and the checkout shows only the first message.
  const checks = [
    {
      messageId: 'collection_quantity_exceeded',
      isInForce: limit.enable_quantity_limit,
      value: total?.qty ?? 0,
      totalValueLimit: toWhole(limit.quantity_value_limit),
      template: limit.quantity_limit_error_message,
      otherwise: 'You have exceeded maximum cart Quantity',
    },
    {
      messageId: 'collection_cart_value_exceeded',
      isInForce: limit.enable_collection_cart_value_limit,
      value: total?.sum ?? 0,
      totalValueLimit: toLimit(limit.collection_cart_value_limit),
      template: limit.collection_cart_value_limit_error,
      otherwise: 'You have exceeded maximum Cart value',
    },
  ];
  // The value must be above the limit: with a limit of 0 and no matching product, 0 > 0 is false
  // and nothing is said.
  return checks
    .filter(({ isInForce, value, totalValueLimit }) => isOn(isInForce) && value > totalValueLimit)
    .map(({ messageId, value, totalValueLimit, template, otherwise }) => {
      // Subtracting prices can leave a long fraction, which would otherwise appear in the text.
      const totalDifference = roundToHundredths(value - totalValueLimit);
      const data = { checkout, totalDifference, totalValueLimit };
      return { messageId, errorMessage: writeText(template, data, otherwise) };
    });
}

/**
 * Messages follow the order of the limits in the settings, and one limit can add two.
 */
export const checkCollections = (
  checkout: LegacyCart,
  { collection_based_limits: limits }: CartLimitSettings,
): CartLimitMessage[] => entriesOf(limits).flatMap((limit) => checkCollection(checkout, limit));

/** What the page of the cart says of it. The limits that are set count there, also those that stop no checkout. */
export const checkCartLimit = (cart: LegacyCart, settings: CartLimitSettings): CartLimitMessage[] =>
  cart.lineItems.edges.length === 0
    ? []
    : [
        ...checkCollections(cart, settings),
        ...compact([checkLines, checkCount, checkValue].map((check) => check(cart, settings))),
      ];
