import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { readProductRecord, type VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { ChosenOptions } from '@plovista/shopify/hooks/options/choice';
import { sizeOf } from '../../sizes/grid/productSizes';
import { readyToWearTag } from '../../sizes/profiles/fitProfile';
import { attributeOf } from './lineAttributes';

/** What a garment that comes into the bag means for those in it. */
interface NewGarment {
  productType: string;
  tags: string[];
  /** As the shopper has chosen it; a garment that is sewn to measure has no variant of that size. */
  size?: string;
}

/** A variant as pages hold it, with the choice that has led to it. The size block notes no choice. */
interface ChosenVariant extends Partial<VariantRecord> {
  node?: VariantRecord;
  variationSelected?: ChosenOptions;
}

/** Reads product and variant as a page has them. */
export function readNewGarment({ product, variant }: { product?: unknown; variant?: unknown }): NewGarment {
  const { productType = '', tags = [] } = readProductRecord(product) ?? {};
  const chosen = (variant ?? {}) as ChosenVariant;
  const size = sizeOf({ node: chosen.node ?? chosen }) ?? chosen.variationSelected?.Size;
  return { productType, tags, size };
}

export type BagLine = LegacyLineItem['node'];

/** Whether garments of its kind follow it in size and fit. What is ready to wear stands alone. */
export const leadsOthers = ({ productType, tags }: NewGarment): boolean =>
  productType !== '' && productType !== 'Gift Card' && !tags.includes(readyToWearTag);

/**
 * Whether a line has the size and fit that the new garment has: garments of one type are for one person. Jackets
 * go together only when they are finished in the same way.
 */
export function goesWith({ customAttributes, variant }: BagLine, garment: NewGarment): boolean {
  const { productType, tags } = variant.product;
  if (productType !== garment.productType || !leadsOthers(garment)) return false;
  if (tags.includes(readyToWearTag)) return false;
  if (attributeOf(customAttributes, 'type') === 'READY_TO_WEAR') return false;
  return (
    productType !== 'Jackets' || garment.tags.includes(attributeOf(customAttributes, '_designType') ?? '')
  );
}
