import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { decodeHTML } from 'entities/decode';
import { shopConfig } from '../shop/shopConfig';
import { stripHtmlTags } from './text';

/** What plug-ins may change before a price is written. */
export interface PriceData {
  /** The shop's way to write an amount, such as "₹ {{amount}}". */
  moneyFormat?: string;
  amount: unknown;
  currency?: string | null;
}

const anyAmount = /\{\s?\{\s?(?:amount|amount_no_decimals|amount_with_comma_separator)\s?\}\s?\}/g;
const plainAmount = /\{\s?\{\s?(?:amount|amount_no_decimals)\s?\}\s?\}/g;

/** Services write all kinds of texts. One that only begins like a number, such as "2,490.00", would be a wrong price. */
export function toNumber(amount: unknown): number {
  if (typeof amount === 'number') return Number.isFinite(amount) ? amount : Number.NaN;
  return /^\s*-?\d*\.?\d+\s*$/.test(String(amount)) ? Number(amount) : Number.NaN;
}

/** A percentage may bring its sign. */
export const toPercentage = (figure: unknown): number => Number.parseFloat(String(figure));

/** Halves go up, as the decimal digits read and not as a binary fraction holds them. */
export function roundTo(decimals: number, amount: number): number {
  const factor = 10 ** decimals;
  return Math.round(Number((amount * factor).toFixed(6))) / factor;
}

export const roundToWhole = (amount: number): number => roundTo(0, amount);
export const roundToHundredths = (amount: number): number => roundTo(2, amount);

function amountText(amount: unknown): string {
  const number = toNumber(amount);
  return Number.isInteger(number) ? String(number) : roundToHundredths(number).toFixed(2);
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** Of the country that the shopper has chosen. */
    currency?: string | null;
    currencySymbol?: string | null;
  }
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-shopify-price-data': (price: PriceData) => PriceData;
  }
}

function filterPrice(price: PriceData): PriceData {
  try {
    const { moneyFormat, amount, currency } = applyFilters('plovista-shopify-price-data', { ...price });
    return { moneyFormat, amount, currency };
  } catch (error) {
    logError('plovista-shopify-price-data', error);
    return price;
  }
}

function writePrice({ moneyFormat, amount, currency }: PriceData): string {
  const chosen = appStorageApi().getState();
  const symbol = chosen.currencySymbol || chosen.currency;
  if (symbol) return `${symbol} ${amount}`;
  return moneyFormat
    ? decodeHTML(moneyFormat).replace(anyAmount, () => `${amount}`)
    : `${amount} ${currency ?? ''}`;
}

/** An amount as the shopper reads it; none where there is none. Before the shop's details are known, it stays as it came. */
export function currencyHelper(amount: unknown, currency?: string | null): string {
  if (Number.isNaN(toNumber(amount))) return '';
  const { shop } = shopConfig.get();
  if (!shop) {
    const price = filterPrice({ amount, currency });
    return stripHtmlTags(`${price.currency ?? ''} ${price.amount ?? ''}`);
  }
  const isFormatOff = getExtensionAsBoolean('shopify', 'disable_cuurency_helper');
  const moneyFormat = isFormatOff ? undefined : shop.moneyFormat;
  return stripHtmlTags(writePrice(filterPrice({ moneyFormat, amount: amountText(amount), currency })));
}

/** The shop's money format with a text in the amount's place; nothing before the format is known. */
const fillFormat = (text: string): string | undefined =>
  shopConfig.get().shop?.moneyFormat?.replace(plainAmount, () => text);

/** What the shop's money format writes around an amount. */
export const getCurrency = (currency?: string | null): string => fillFormat(' ') ?? `${currency ?? ''} `;

/** The difference of two amounts in the shop's money format. */
export function differenceAmountCalculator(a: unknown, b: unknown, currency?: string | null): string {
  const difference = String(roundToHundredths(Math.abs(toNumber(a) - toNumber(b))));
  return fillFormat(difference) ?? `${currency ?? ''} ${difference}`;
}
