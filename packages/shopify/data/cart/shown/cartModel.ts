import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { UnknownRecord } from '@plovista/core/types';
import { currencyHelper, roundToHundredths, roundToWhole, toNumber } from '../../format/money';
import { hasPieces } from '../hasGoods';
import { getCheckout } from '../stored/storedCart';
import type { CartLike } from './legacyCart';

/** The figures that cart screens show, and what the shopper saves. */

interface Money {
  amount?: unknown;
}

interface Discounted {
  discountAllocations?: { discountedAmount?: Money }[];
}

/** What is read here of a line. Carts give prices a piece in two places. */
interface PricedLine extends Discounted {
  quantity?: number;
  estimatedCost?: { amount?: Money; compareAtAmount?: Money | null };
  cost?: { amountPerQuantity?: Money; compareAtAmountPerQuantity?: Money | null };
}

export const showsDecimals = (): boolean =>
  applyFilters(
    'cart-shows-decimals',
    Boolean(getExtensionSettings('shopify')?.display_decimals_in_cart_page),
  );

/** An amount as cart screens show it. What is no number counts as none. */
const toShownAmount = (amount: unknown): number =>
  (showsDecimals() ? toNumber(amount) : roundToWhole(toNumber(amount))) || 0;

const amountOf = (money?: Money | null) => toNumber(money?.amount);

const discountsOf = ({ discountAllocations }: Discounted) =>
  (discountAllocations ?? []).map(({ discountedAmount }) => amountOf(discountedAmount) || 0);

/** Adds up until something fails. What was added by then stands. */
function add(amounts: Iterable<number>): number {
  let sum = 0;
  try {
    for (const amount of amounts) sum += amount;
  } catch (error) {
    logError('The savings of a cart could not be told', error);
  }
  return sum;
}

/** Without both prices there is none: nothing is more or less than what is no number. */
const reduction = (before: number, now: number, quantity = 0) =>
  before > now ? (before - now) * quantity : 0;

function* cartSavings(lines: PricedLine[], withDiscounts: boolean, cart?: Discounted | null) {
  const withReductions = applyFilters('shopify-cart-include-compare-price-for-savings', true);
  for (const line of lines) {
    const { amount, compareAtAmount } = line.estimatedCost ?? {};
    if (withReductions) yield reduction(amountOf(compareAtAmount), amountOf(amount), line.quantity);
    if (withDiscounts) yield* discountsOf(line);
  }
  if (withDiscounts && cart) yield* discountsOf(cart);
}

function* cartDiscounts(lines: PricedLine[], cart: Discounted) {
  for (const line of lines) yield* discountsOf(line);
  yield* discountsOf(cart);
}

/** What a cart would cost without these savings, as screens show it: rounded as a whole, so that it lacks no rupee. */
const toPriceWithout = (savings: Iterable<number>, total: unknown): number =>
  toShownAmount(roundToHundredths((toNumber(total) || 0) + add(savings)));

/** What a cart would cost without any saving. */
export const toFullPrice = (total: unknown, lines: PricedLine[], cart?: Discounted | null): number =>
  toPriceWithout(cartSavings(lines, true, cart), total);

/** To the nearest whole number, halves down: the bag rounds up what is left to pay. */
export const wholeSavings = (amount: number): number => Math.max(-roundToWhole(-amount), 0);

/** A saving as the bag names it. */
export const toShownSavings = (amount: number): number =>
  showsDecimals() ? Math.max(roundToHundredths(amount), 0) : wholeSavings(amount);

/** A text with two decimals where the shop shows them, else a whole number. */
export function calculateCartSavings(
  lines: PricedLine[] = [],
  { includeDiscountAllocations = true } = {},
  cart: Discounted | null = null,
): number | string {
  const savings = add(cartSavings(lines, includeDiscountAllocations, cart));
  return showsDecimals() ? roundToHundredths(savings).toFixed(2) : wholeSavings(savings);
}

function* lineSavings(line: PricedLine, withReductions: boolean) {
  const { cost, estimatedCost, quantity } = line;
  const before = amountOf(cost?.compareAtAmountPerQuantity ?? estimatedCost?.compareAtAmount);
  if (withReductions)
    yield reduction(before, amountOf(cost?.amountPerQuantity ?? estimatedCost?.amount), quantity);
  yield* discountsOf(line);
}

export const calculateLineItemSavings = (line: PricedLine, includeComparePrice = true): number =>
  add(lineSavings(line, includeComparePrice));

/** What the discounts take off a line. */
export const calculateLineItemDiscountAmout = (line: PricedLine): number => add(discountsOf(line));
export const calculateLineItemDiscountAmountShopifyCartApi = calculateLineItemDiscountAmout;

interface ShippingFee {
  minOrderAmount: number;
  shippingFee: number;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Whether the bag names amounts with their paise. The shop has a setting for it, which a theme may overrule. */
    'cart-shows-decimals': (isOn: boolean) => boolean;
    /** Whether what a line costs less than before counts as saved. */
    'shopify-cart-include-compare-price-for-savings': (isIncluded: boolean) => boolean;
    'cart-shipping-fee-config': (fee: ShippingFee) => ShippingFee;
  }
}

/** Below the minimum, an order is charged for its shipping. */
function readShippingFee(): ShippingFee {
  const settings = getExtensionSettings('shopify')?.free_shipping_settings as UnknownRecord | undefined;
  const read = (text: unknown) => (typeof text === 'string' ? toNumber(text) || 0 : 0);
  const fee = {
    minOrderAmount: read(settings?.minimum_order_amount),
    shippingFee: read(settings?.shipping_fee),
  };
  return applyFilters('cart-shipping-fee-config', fee);
}

export function getCartFigures(cart: CartLike) {
  const lines = cart.lines?.nodes ?? [];
  const total = cart.estimatedCost?.totalAmount;
  const totalQuantity = cart.totalQuantity ?? 0;
  const money = (amount: unknown) => currencyHelper(amount, total?.currencyCode);

  const cartSubTotalAmount = toShownAmount(total?.amount);
  const cartTotalPrice = toFullPrice(total?.amount, lines, cart);
  const priceBeforeDiscounts = toPriceWithout(cartDiscounts(lines, cart), total?.amount);
  // Differences of what is shown add up, and rounding makes no discount of its own.
  const cartTotalSavings = roundToHundredths(cartTotalPrice - cartSubTotalAmount);
  const cartTotalSavingWithoutDiscount = roundToHundredths(cartTotalPrice - priceBeforeDiscounts);
  const discounts = roundToHundredths(priceBeforeDiscounts - cartSubTotalAmount);
  const cartDiscountSavings = discounts > 0 ? String(roundToWhole(discounts)) : discounts;

  const { minOrderAmount, shippingFee } = readShippingFee();
  const isFreeShipping = totalQuantity === 0 || cartSubTotalAmount >= minOrderAmount;
  const fee = isFreeShipping ? 0 : shippingFee;

  return {
    totalQuantity: cart.totalQuantity,
    cartSubTotalAmount,
    cartTotalSavings,
    cartTotalSavingWithoutDiscount,
    cartDiscountSavings,
    cartTotalPrice,
    cartTotalPayable: money(total?.amount ?? 0),
    cartTotalPayableWithCurrency: money(cartSubTotalAmount + fee),
    shippingFee,
    isFreeShipping,
    cartTotalPricelwithCurrency: money(cartTotalPrice),
    cartTotalSavingsWithCurrency: money(cartTotalSavings),
    cartTotalSavingWithoutDiscountWithCurrency: money(cartTotalSavingWithoutDiscount),
    cartDiscountSavingsWithCurrency: money(cartDiscountSavings),
    shippingFeeWithCurrency: money(shippingFee),
    firstProductId: lines[0]?.merchandise.product.id,
  };
}

/** The stored cart's line of a variant, in the older shape; null when there is none. */
export function getCartCurrentObject(variantId: string) {
  const own = getCheckout()?.lineItems?.edges?.filter(({ node }) => node.variant?.id === variantId) ?? [];
  // A line that has sold out can stand before one that has not.
  return own.find(({ node }) => hasPieces(node)) ?? own[0] ?? null;
}

export const getCartCurrentQuantity = (variantId: string) =>
  getCartCurrentObject(variantId)?.node.quantity ?? null;

/** The first discount code among a cart's discounts. */
export const getDiscountCodeApplication = (
  edges?: { node: { __typename?: string; code?: string } }[] | null,
) => edges?.find(({ node }) => node.__typename === 'DiscountCodeApplication')?.node.code;
