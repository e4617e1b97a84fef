import type { VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { sizeOf } from '../../sizes/grid/productSizes';
import { readyToWearTag } from '../../sizes/profiles/fitProfile';

/** The variant of a line in the bag, in the cart's shape or in that of the older checkout. */
interface BagVariant extends Pick<VariantRecord, 'selectedOptions'> {
  id?: string;
  product: { tags?: string[]; variants?: { edges: { node: VariantRecord }[] } };
}

/**
 * The variant that a garment in the bag moves to when its customer takes another size: the one that differs from its
 * own in nothing else, such as the colour. It may be sold out, `availableForSale` tells. Nothing for a garment that
 * stays as it is: one that is ready to wear, that has no sizes, or that does not come in this one.
 */
export function findVariantInSize(variant: BagVariant, size: string): VariantRecord | undefined {
  const { selectedOptions: own = [], product } = variant;
  if (!sizeOf({ node: variant }) || product.tags?.includes(readyToWearTag)) return undefined;
  const hasSameOptions = ({ selectedOptions = [] }: VariantRecord) =>
    selectedOptions.every(
      ({ name, value }) =>
        name === 'Size' || own.some((option) => option.name === name && option.value === value),
    );
  return product.variants?.edges.find(
    ({ node }) => sizeOf({ node })?.toLowerCase() === size.toLowerCase() && hasSameOptions(node),
  )?.node;
}
