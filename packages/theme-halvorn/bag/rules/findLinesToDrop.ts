import { shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { findVariantInSize } from './findVariantInSize';
import { goesWith, readNewGarment } from './newGarment';

/**
 * The ids of the lines that go from the bag once a garment has come into it, because their own product is sold out in
 * the new size. Product and variant are given as the page has them.
 */
export function findLinesToDrop(added: { product: unknown; variant: unknown }): string[] {
  const garment = readNewGarment(added);
  const { size } = garment;
  if (!size) return [];
  return shopifyCartToLegacyCart()
    .lineItems.edges.filter(({ node }) => goesWith(node, garment))
    .filter(({ node }) => findVariantInSize(node.variant, size)?.availableForSale === false)
    .map(({ node }) => node.id);
}
