import { log } from '@plovista/core/log/developerLog';
import type { UnknownRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { showData } from '../../showData';
import { sizeKey, sizeText } from '../rules/lineAttributes';

/** What the retailer's orders say of a garment, as the attributes of its line in the bag. */
type HvnLineAttributes = AttributeInput[];

const textOf = (value: unknown): string => (typeof value === 'string' ? value : JSON.stringify(value ?? ''));

/** What is known of a garment, and when it was taken. Orders tell garments apart by that time, of which a line has one. */
export const garmentAttributes = ({ _timestamp, ...properties }: UnknownRecord = {}): HvnLineAttributes => [
  ...Object.entries(properties).map(([key, value]) => ({ key, value: textOf(value) })),
  { key: '_timestamp', value: String(Date.now()) },
];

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
    ...garmentAttributes(productAttributes),
    ...sizeAttributes(size ?? '', isCustom, productType, isReadyToWear),
  ];
  // A gift card's say who gets it, and what is written to them.
  if (productType !== 'Gift Card') log({ PLOVISTA_HVN_SEND_LOGS: JSON.stringify(attributes) });
  showData(' *** DATA APP SENDS *** =', attributes);
  return attributes;
}
