/*
 * Fetches a product by its handle through the shop's client and reads it into an edge, failing
 * loudly when there is none.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { type ProductEdge, readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import type { OpenShop } from '@plovista/shopify/testing/openShop';

/** A product of the demo shop as its page gets it. */
export async function loadProduct(
  shop: OpenShop,
  productHandle: string,
  more: UnknownRecord = {},
): Promise<ProductEdge> {
  const answer = await shop.client().product({ productHandle });
  const product = readProduct(answer.data.data);
  if (!product) throw new Error(`There is no ${productHandle}.`);
  // Fields in more replace those of the product whole; nested records are not merged.
  return { node: { ...product.node, ...more } };
}
