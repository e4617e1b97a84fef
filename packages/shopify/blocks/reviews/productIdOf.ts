import { readProduct } from '../../data/catalogue/productRecord';

/** The product that reviews are about: pages of reviews are opened with its id, its own page has the product. */
export function productIdOf(blockData: unknown): string | undefined {
  const { productId } = (blockData ?? {}) as { productId?: string };
  return productId || readProduct(blockData)?.node.id;
}
