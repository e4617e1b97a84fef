import type { UnknownRecord } from '@plovista/core/types';
import type { ProductRecord, VariantRecord } from '../catalogue/productRecord';
import { roundToHundredths, toNumber } from '../format/money';
import { shopifyIdHelper } from '../format/shopifyId';

export type TrackedVariant = Partial<VariantRecord>;
export type TrackedProduct = Partial<ProductRecord>;

/** Lists hand their entries over as {node}, screens the record itself. */
export type OrEdge<T> = T & { node?: T };

const nodeOf = <T>(entry: OrEdge<T> | null | undefined): T | undefined => entry?.node ?? entry ?? undefined;

export const firstVariant = (
  product: OrEdge<TrackedProduct> | undefined,
): OrEdge<TrackedVariant> | undefined => nodeOf(product)?.variants?.edges?.[0];

function discountParams({ price, compareAtPrice }: TrackedVariant): UnknownRecord {
  if (!price?.amount || !compareAtPrice?.amount) return {};
  const before = toNumber(compareAtPrice.amount);
  const discount = roundToHundredths(before - toNumber(price.amount));
  return discount
    ? { variant_discounted_price: discount, variant_discounted_percentage: (discount / before) * 100 }
    : {};
}

const variantParams = (variant: TrackedVariant): UnknownRecord => ({
  item_variant: variant.title,
  variant_price: variant.price?.amount,
  value: toNumber(variant.price?.amount),
  variant_currency: variant.price?.currencyCode,
  currency: variant.price?.currencyCode,
  variant_id: shopifyIdHelper(variant.id, true),
  ...discountParams(variant),
});

/** The parameters of every event about one product. Those of the variant win over the caller's own. */
export function singleProductParams(
  product?: OrEdge<TrackedProduct> | null,
  variant?: OrEdge<TrackedVariant> | null,
  extra?: UnknownRecord,
): UnknownRecord {
  const { title, id, vendor, productType, priceRange } = nodeOf(product) ?? {};
  const lowest = priceRange?.minVariantPrice;
  const amount = lowest?.amount ?? variant?.price?.amount;
  const variantNode = nodeOf(variant);
  return {
    item_name: title,
    currency: lowest?.currencyCode ?? variant?.price?.currencyCode,
    item_id: shopifyIdHelper(id, true),
    price: amount === undefined ? undefined : toNumber(amount),
    item_brand: vendor,
    item_category: productType,
    ...extra,
    ...(variantNode && variantParams(variantNode)),
  };
}

/** What listeners may want to know of the product besides the parameters that they report. */
export function singleProductContext(
  product?: OrEdge<TrackedProduct> | null,
  variant?: OrEdge<TrackedVariant> | null,
  pageId: unknown = false,
  extra?: UnknownRecord,
): UnknownRecord {
  const thumbnail = variant?.image?.thumbnail;
  const image = variant?.image ? { thumbnail, url: thumbnail } : undefined;
  return { product: nodeOf(product), variant: { ...variant, image }, pageId, ...extra };
}

/** The parameters of a list of products, each with its first variant. The caller's own record names the list. */
export function multipleProductParams(
  products: OrEdge<TrackedProduct>[] | null | undefined,
  extra?: UnknownRecord,
): UnknownRecord {
  return {
    item_list_id: 'product_list',
    item_list_name: 'product_list',
    items: Array.isArray(products)
      ? products.map((product) => singleProductParams(product, firstVariant(product)))
      : undefined,
    ...extra,
  };
}
