import type { ProductRecord, VariantEdge } from '../../data/catalogue/productRecord';
import { variantsOf } from '../options/choice';

export const findAvailableVariant = (product: ProductRecord | undefined): VariantEdge | undefined =>
  variantsOf(product).find(({ node }) => node.availableForSale);

/** The variant that a product's page opens with. */
export const findFirstVariant = (product: ProductRecord | undefined): VariantEdge | undefined =>
  findAvailableVariant(product) ?? variantsOf(product)[0];

/** The variant that a product's card stands for: the one that was picked for it, else the first that can be bought. */
export function findCardVariant(product: ProductRecord | undefined): VariantEdge | undefined {
  const picked = product?.selectedVariantId;
  const isPicked = ({ node }: VariantEdge) => node.id === picked;
  return (picked && variantsOf(product).find(isPicked)) || findAvailableVariant(product);
}
