import type { UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { toNumber } from '@plovista/shopify/data/format/money';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { Platform } from 'react-native';

/** Klaviyo sorts its profiles by texts. */
export type Texts = Record<string, string>;

function textOf(value: unknown): string {
  if (Array.isArray(value)) return value.map(textOf).join(',');
  return isRecord(value) ? JSON.stringify(value) : String(value);
}

/** An event's parameters, each as a text. What has no value is left out. */
export const textForm = (params: UnknownRecord): Texts =>
  Object.fromEntries(
    Object.entries(params)
      .filter(([, value]) => value !== undefined)
      .map(([key, value]) => [key, textOf(value)]),
  );

export const idText = (id: unknown): string | undefined => numericId(id) || undefined;

const numberText = (number: number) => (Number.isNaN(number) ? undefined : String(number));

export const decimalPrice = (amount: unknown) => numberText(toNumber(amount));

export const wholePrice = (amount: unknown) => numberText(Math.trunc(toNumber(amount)));

/** The only variant of a product has no title that would say anything. */
export const variantTitle = (title: string | undefined) => (title === 'Default Title' ? '' : title);

export const source = () => (Platform.OS === 'ios' ? 'Shopify IOS App' : 'Shopify Android App');
