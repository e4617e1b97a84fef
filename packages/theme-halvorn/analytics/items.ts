import type { UnknownRecord } from '@plovista/core/types';
import type { OrEdge, TrackedVariant } from '@plovista/shopify/data/analytics/productParams';
import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { toNumber } from '@plovista/shopify/data/format/money';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { attributeOf } from '../bag/rules/lineAttributes';
import type { Attributes, ReportedProduct } from './trackedEvent';

/** What reports say where the shop knows nothing. */
export const missing = 'NA';

const common = {
  item_brand: 'Halvorn',
  item_category2: missing,
  item_category3: missing,
  item_category4: missing,
};

export const variantTitle = (title?: string): string =>
  !title || title === 'Default Title' ? missing : title;

/** Reports count whole rupees. */
export const wholePrice = (price?: { amount?: unknown } | null): number =>
  Math.trunc(toNumber(price?.amount));

const colourOption = (variant?: Pick<TrackedVariant, 'selectedOptions'> | null): string =>
  variant?.selectedOptions?.find(({ name }) => name === 'Color')?.value ?? missing;

/** The colours of a product, as its shop record lists them. */
export function coloursOf({ colour, custom_colour }: ReportedProduct): unknown {
  try {
    return JSON.parse((colour ?? custom_colour)?.value ?? 'null');
  } catch {
    return null;
  }
}

/** The list in which the shopper found the garment, as its line in the bag remembers it. */
function referrerIn(attributes: Attributes = []): UnknownRecord {
  const read = (wanted: string) => attributeOf(attributes, wanted) || missing;
  return { item_list_id: read('_referrerName'), item_list_name: read('_referrerTitle') };
}

export const productItem = (product: ReportedProduct = {}, more: UnknownRecord): UnknownRecord => ({
  ...common,
  quantity: 1,
  item_id: shopifyIdHelper(product.id, true),
  item_name: product.title ?? '',
  item_category: product.productType,
  ...more,
});

export function removedItem(
  product: ReportedProduct | undefined,
  variant: OrEdge<TrackedVariant> | undefined,
  attributes?: Attributes,
): UnknownRecord {
  const removed = variant?.node ?? variant;
  return productItem(product, {
    ...referrerIn(attributes),
    item_category5: colourOption(removed),
    item_variant: variantTitle(removed?.title),
    price: wholePrice(removed?.price),
  });
}

export const addedItem = (
  product: ReportedProduct | undefined,
  variant: OrEdge<TrackedVariant> | undefined,
  attributes: Attributes | undefined,
  price: unknown,
): UnknownRecord =>
  productItem(product, {
    ...referrerIn(attributes),
    item_category5: String(coloursOf(product ?? {}) ?? missing),
    item_variant: variantTitle(variant?.node?.title ?? variant?.title),
    price,
  });

/** A line of the bag. */
export const cartItem = ({ node }: LegacyLineItem): UnknownRecord => ({
  ...common,
  ...referrerIn(node.customAttributes),
  item_id: shopifyIdHelper(node.id, true),
  item_name: node.variant?.product?.title ?? node.title,
  quantity: node.quantity,
  item_category: node.variant?.product?.productType,
  item_category5: colourOption(node.variant),
  item_variant: variantTitle(node.variant?.title),
  price: wholePrice(node.variant?.price),
});

/** A line of a bag that was paid. Each counts once. */
export const purchasedItem = (line: LegacyLineItem): UnknownRecord => ({
  ...cartItem(line),
  quantity: 1,
  item_name: line.node.title,
  item_category5: missing,
});
