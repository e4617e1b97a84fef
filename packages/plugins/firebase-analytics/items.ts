import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { UnknownRecord } from '@plovista/core/types';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { toNumber } from '@plovista/shopify/data/format/money';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

/** An amount as a number; nothing for what is none. */
export function decimal(amount: unknown): number | undefined {
  const number = toNumber(amount);
  return Number.isNaN(number) ? undefined : number;
}

/** How Firebase knows a product, in the form that the shop has chosen. */
export function itemIdHelper(productId: unknown, variantId?: unknown): string | null {
  if (!productId) return null;
  if (!getExtensionAsBoolean('firebase-analytics', 'change_product_id_format_to_ga4_shopify')) {
    return String(productId);
  }
  return ['shopify_IN', productId, ...(variantId ? [variantId] : [])].join('_');
}

export const numericItemId = (productId: unknown, variantId?: unknown) =>
  itemIdHelper(shopifyIdHelper(productId, true), shopifyIdHelper(variantId, true));

/** The product that an event is about. */
export const productItem = (params: UnknownRecord): UnknownRecord => ({
  item_id: itemIdHelper(params.item_id, params.variant_id),
  item_name: params.item_name,
  price: decimal(params.variant_price ?? params.price),
  currency: params.variant_currency ?? params.currency,
  item_variant: params.item_variant,
  item_category: params.item_category,
});

/** One item for each line of a bag. Fails when a line says less than that. */
export const lineItemsOf = ({ edges }: LegacyCart['lineItems']): UnknownRecord[] =>
  edges.map(({ node: { title, quantity, variant } }) => ({
    item_id: numericItemId(variant.product.id, variant.id),
    item_name: title,
    price: decimal(variant.price.amount),
    currency: variant.price.currencyCode,
    item_category: variant.product.productType,
    item_variant: variant.title,
    quantity,
  }));
