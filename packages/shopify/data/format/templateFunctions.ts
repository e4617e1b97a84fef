import { useStyles } from '@plovista/app/theme/styleSheet';
import { addFilter } from '@plovista/core/hooks/bus';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { readDate } from '@plovista/core/services/readDate';
import { isOn } from '@plovista/core/switches';
import { allowedKey, getProperty, isMissing } from '@plovista/core/template/interpreter/access';
import type { UnknownRecord } from '@plovista/core/types';
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import cloneDeep from 'lodash/cloneDeep';
import { calculateCartSavings, getDiscountCodeApplication } from '../cart/shown/cartModel';
import { requestLanguage } from '../client/storefrontAccess';
import { getCartTotalItemsCount } from '../shop/cartHelpers';
import {
  currencyHelper,
  differenceAmountCalculator,
  getCurrency,
  roundToHundredths,
  toNumber,
} from './money';
import { richToHTML } from './richText';
import { shopifyIdHelper } from './shopifyId';

// Ordinals such as "3rd".
dayjs.extend(advancedFormat);

interface LineMerchandise {
  product?: { id?: string };
}

interface CartLine {
  quantity?: number;
  /** The older checkout shape calls it `variant`. */
  merchandise?: LineMerchandise | null;
  variant?: LineMerchandise | null;
}

function getCartQty(cart: { lineItems?: { edges?: { node: CartLine }[] } } | undefined, productId: string) {
  const edges = cart?.lineItems?.edges;
  if (!edges) return null;
  const own = edges.filter(({ node }) => (node.merchandise ?? node.variant)?.product?.id === productId);
  // A line that has sold out can stand before one that has not.
  return (own.find(({ node }) => node.quantity) ?? own[0])?.node.quantity;
}

function cartUnitPriceAfterDiscount(
  allocations: { allocatedAmount?: { amount?: string } }[] | undefined,
  unitPrice: number | string,
  quantity: number,
) {
  if (!Array.isArray(allocations)) return unitPrice;
  const discount = allocations.reduce(
    (sum, { allocatedAmount }) => sum + toNumber(allocatedAmount?.amount),
    0,
  );
  const share = discount / quantity;
  return share > 0 ? roundToHundredths(toNumber(unitPrice) - share) : unitPrice;
}

/** The shopper's discount code. Codes made for the app alone carry a mark at their end, which is not shown. */
function shownDiscountCode(edges: Parameters<typeof getDiscountCodeApplication>[0]) {
  const code = getDiscountCodeApplication(edges);
  const prefix = getExtensionConfig('app-only-coupons', 'couponPrefix');
  const suffix = getExtensionConfig('app-only-coupons', 'couponSufix');
  const isMarked = prefix && suffix && code?.startsWith(prefix) && code.endsWith(suffix);
  return isMarked ? code?.replace(`_${suffix}`, '') : code;
}

function hasTag(tag: unknown, tags: unknown): boolean {
  const wanted = String(tag).toLowerCase();
  return Array.isArray(tags) && tags.some((entry) => String(entry).toLowerCase() === wanted);
}

/** An opening tag that closes itself, or whose closing tag stands on the same line. */
const iframe = /<iframe\b[^>]*(?:\/>|>.*<\/iframe>)/;

const frozenThemes = new WeakMap<object, unknown>();

function frozen<T>(value: T): T {
  if (typeof value === 'object' && value !== null) Object.values(Object.freeze(value)).forEach(frozen);
  return value;
}

/** The app's own styles are shared by everything it draws, so templates read a copy that can't be changed. */
function useReadOnlyStyles() {
  const { theme } = useStyles();
  if (!frozenThemes.has(theme)) frozenThemes.set(theme, frozen({ styles: {}, theme: cloneDeep(theme) }));
  return frozenThemes.get(theme);
}

/** What templates of pages can call besides their own data, by name. */
const templateFunctions = {
  currencyHelper,
  getCurrency,
  shopifyIdHelper,
  richToHTML,
  differenceAmountCalculator,
  calculateSavings: calculateCartSavings,
  getCartTotalItemsCount,
  getCartQty,
  cartUnitPriceAfterDiscount,
  getDiscountCodeApplication: shownDiscountCode,
  hasTag,
  checkIfTrueFalse: isOn,
  isBlank: (value: unknown) => value === null || value === '',
  returnUndefinedElse: (condition: unknown, value: unknown) => (condition ? value : undefined),
  getObjectOfAnArray: (collection: unknown, key: unknown) =>
    isMissing(collection) ? undefined : getProperty(collection, allowedKey(key)),
  getLanguage: requestLanguage,
  /** Of today, when a template names no day. */
  momentJS: (date: unknown = Date.now(), pattern?: string) =>
    dayjs(readDate(date) ?? Number.NaN).format(pattern),
  containsIframe: (text: unknown) => typeof text === 'string' && iframe.test(text),
  useStyles: useReadOnlyStyles,
};

export function registerTemplateFunctions(): void {
  addFilter('parse-helper-functions', 'add-cureency-helper', (names: UnknownRecord) =>
    Object.assign(names, templateFunctions),
  );
}
