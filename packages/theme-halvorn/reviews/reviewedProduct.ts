import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { Metafield } from '../product/metafields';
import type { RatedProduct } from '../product/title/rating';

/** A product with what plug-ins have read of its ratings. */
export interface ReviewedProduct extends Partial<ProductRecord>, RatedProduct {
  reviews_rating_count?: Metafield;
  judgeme_reviews_count?: Metafield;
}

/** How many reviews a product has, as far as the catalogue tells. */
export function reviewCountOf(product: ReviewedProduct = {}): number | undefined {
  const field = product.judgeme_reviews_count ?? product.reviews_rating_count;
  return field?.value ? Number(field.value) : undefined;
}

export const reviewWord = (count: unknown): string => (Number(count) > 1 ? 'Reviews' : 'Review');
