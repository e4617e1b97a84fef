import { roundToHundredths } from '@plovista/shopify/data/format/money';
import { variantText } from '@plovista/shopify/hooks/cart/lineTexts';
import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { amountOf } from '@plovista/shopify/hooks/products/prices';
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import sumBy from 'lodash/sumBy';
import { attributeOf, isGift, sizeKey } from '../../bag/rules/lineAttributes';
import { homeVisitSku } from '../../bag/rules/offers';
import { parseCustomisations } from '../../customiser/customisations';
import { isReadyToWear } from '../../sizes/garment';

/** With what the theme asks for besides. */
export type OrderedProduct = Partial<Product> & { bespoke?: { value?: string } | null };

type Attributes = OrderLine['customAttributes'];

/** What a variant's title says of a garment, such as "M | Blue"; that of a shirt made to measure says nothing. */
export function sizeColorOf({ variant }: OrderLine): string {
  const productType = variant?.product?.productType;
  if (!variant || productType === 'Gift Card') return '';
  if (productType === 'Shirt' && !isReadyToWear(variant.product)) return '';
  return variantText(variant.title).replace('/', '|');
}

/** "READY_TO_WEAR" as "ReadyToWear". */
const capitalised = (text: string): string =>
  text.toLowerCase().replace(/(?:^|[^a-z\d]+)([a-z\d]?)/g, (_, first: string) => first.toUpperCase());

/** A garment in one line of words, such as "Custom  |  M  |  QTY: 1". */
export function summaryOf(line: OrderLine): string {
  const { customAttributes, variant } = line;
  const sizeColor = sizeColorOf(line);
  const quantity = `QTY: ${line.quantity}`;
  if (isReadyToWear(variant?.product)) {
    const isVisit = variant?.sku === homeVisitSku;
    return sizeColor && !isVisit ? `${sizeColor} | ${quantity}` : quantity;
  }
  const type = attributeOf(customAttributes, 'type');
  const [first, second] = sizeColor.split(' | ');
  const size =
    second || attributeOf(customAttributes, sizeKey(variant?.product?.productType ?? ''))?.toUpperCase();
  return [
    type && !isGift(customAttributes) && `${capitalised(type)}  |  `,
    first && `${first} |  `,
    size && `${size}  |  `,
    quantity,
  ]
    .filter(Boolean)
    .join('');
}

/** What the line costs after all that was taken off it. */
export function priceOf({ originalTotalPrice, discountedTotalPrice, discountAllocations = [] }: OrderLine) {
  const total = amountOf(discountedTotalPrice);
  const off = sumBy(discountAllocations, ({ allocatedAmount }) => amountOf(allocatedAmount));
  // The total is without the discounts of the line, but still with its part in those of the whole order.
  const isTakenOff = Math.abs(amountOf(originalTotalPrice) - total - off) < 0.05;
  return isTakenOff ? total : roundToHundredths(total - off);
}

function readJson(text: string | undefined): unknown {
  try {
    return JSON.parse(text ?? '');
  } catch {
    return undefined;
  }
}

/** To whom a gift card goes, as the attributes of a line in the bag say it; nothing for anything else. */
export function recipientOf(attributes: Attributes): { key: string; value: string }[] | undefined {
  const entries = readJson(attributeOf(attributes, '_recipient_attributes'));
  if (!Array.isArray(entries)) return undefined;
  return entries.map((entry) => ({
    key: String(entry?.attributeName ?? ''),
    value: String(entry?.values ?? ''),
  }));
}

/** How the garment was designed: as the retailer sews it or, before that, as the customer has asked for it. */
export const designOf = (sewn: readonly unknown[], attributes: Attributes): readonly unknown[] => {
  const ordered = parseCustomisations(attributeOf(attributes, '_customized_attributes'));
  return sewn.length > 0 ? sewn : Array.isArray(ordered) ? ordered : [];
};
