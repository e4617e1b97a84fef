import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import { hasAttribute, type MarkedLine } from '@plovista/shopify/data/cart/lineAttributes';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';

/** Says that a line of the bag is a plan that this programme has put there. */
export const planMark = { key: '_membership', value: '_membership' };

export const isPlanLine = (line: MarkedLine): boolean => hasAttribute(line, planMark);

/** The plan in the stored bag, whoever has put it there. */
export const findPlan = (cart: Partial<LegacyCart> | null | undefined) =>
  cart?.lineItems?.edges.find(
    ({ node }) => hasPieces(node) && node.variant.product.productType === 'membership',
  )?.node;
