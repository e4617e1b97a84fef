import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { getProductProperties } from './properties';

const isHemmed = (tags: string[]): boolean => tags.includes('Product Type_Hemming');
const hemmedTypes = ['Casual Chinos', 'Stretch Denim', 'Rigid Denim'];

/** Whether a shopper can design this garment. */
export function isCustomisable({ productType = '', tags = [] }: Partial<ProductRecord> = {}): boolean {
  if (productType === 'Shirt') return tags.includes('Product Type_Customisable');
  if (['T-Shirts', 'Jackets'].includes(productType)) return false;
  return (hemmedTypes.includes(productType) && isHemmed(tags)) || tags.includes('Product Type-Semi-Stitched');
}

/** What the catalogue says of a garment's design: each attribute with its usual value alone. */
export function readDesign(text: unknown): UnknownRecord[] | undefined {
  try {
    const { designAttributes } = JSON.parse(String(text)) as { designAttributes?: unknown };
    if (!Array.isArray(designAttributes)) return undefined;
    return designAttributes
      .filter(isRecord)
      .map((one) => ({ ...one, values: Array.isArray(one.values) ? one.values.slice(0, 1) : [] }));
  } catch {
    return undefined;
  }
}

/** The list that the shopper came from, as the action that opened the page tells. */
function readReferrer(openedBy: ActionRecord | undefined): UnknownRecord {
  const extra = openedBy?.params?.extraParams;
  return isRecord(extra) && isRecord(extra.referrer) ? extra.referrer : {};
}

export type DesignedProduct = Partial<ProductRecord> & {
  global_meta_custom_attributes?: { value?: unknown } | null;
};

/**
 * What a garment's line in the bag says of it before anyone has designed anything; nothing for a product that the
 * catalogue tells no design of.
 */
export function seedAttributes(
  product: DesignedProduct | undefined,
  openedBy?: ActionRecord,
): UnknownRecord | undefined {
  const design = readDesign(product?.global_meta_custom_attributes?.value);
  if (!product || !design) return undefined;
  const { productType, tags = [] } = product;
  const { name, type, title } = readReferrer(openedBy);
  return getProductProperties([
    { name: 'properties[_product_type]', value: productType },
    { name: 'properties[_referrerName]', value: name || 'NA' },
    { name: 'properties[_referrerType]', value: type || 'NA' },
    { name: 'properties[_referrerTitle]', value: title || 'NA' },
    ...(isCustomisable(product)
      ? [{ name: 'properties[_attributes]', value: JSON.stringify({ attributes: design }) }]
      : []),
    ...(productType === 'Jackets'
      ? [
          {
            name: 'properties[_designType]',
            value: isHemmed(tags) ? 'Product Type_Hemming' : 'Product Type-Semi-Stitched',
          },
        ]
      : []),
  ]);
}
