import { log } from '@plovista/core/log/developerLog';
import type { UnknownRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { settings } from '../../settings';
import { sizeKey, sizeText } from '../rules/sizeAttribute';

/** What the retailer's orders say of a garment, as the attributes of its line in the bag. */
export type HvnLineAttributes = AttributeInput[];

export const textOf = (value: unknown): string =>
  typeof value === 'string' ? value : JSON.stringify(value ?? '');

function sizeAttributes(
  size: string,
  isCustom: boolean,
  productType: string,
  isReadyToWear: boolean,
): HvnLineAttributes {
  const key = sizeKey(productType);
  if (productType === 'Gift Card') return [];
  if (isReadyToWear) {
    return [
      { key: 'type', value: 'READY_TO_WEAR' },
      { key, value: size },
    ];
  }
  return [
    { key, value: sizeText(productType, size) },
    { key: '_abc', value: String(Date.now() + Math.random()) },
    { key: 'type', value: isCustom ? 'custom' : 'standard' },
  ];
}

/** The attributes of a line: what the page has gathered of the garment, then when it was taken, its size and its fit. */
export function buildLineAttributes(
  productAttributes: UnknownRecord | undefined,
  size: string | undefined,
  isCustom: boolean,
  productType: string,
  isReadyToWear: boolean,
): HvnLineAttributes {
  const attributes = [
    ...Object.entries(productAttributes ?? {}).map(([key, value]) => ({ key, value: textOf(value) })),
    { key: '_timestamp', value: String(Date.now()) },
    ...sizeAttributes(size ?? '', isCustom, productType, isReadyToWear),
  ];
  log({ PLOVISTA_HVN_SEND_LOGS: JSON.stringify(attributes) });
  if (settings.show_logs === true) {
    console.log('PLOVISTA_HVN_LOGS', ' *** DATA APP SENDS *** =', attributes);
  }
  return attributes;
}
