import { isRecord } from '@plovista/platform/isRecord';
import type { Metafield } from '../metafields';

export interface RatedProduct {
  reviews_rating?: Metafield;
  judgeme_reviews_rating?: Metafield;
}

/** A product's rating as the catalogue writes it, such as "4.5"; nothing when there is none. */
export function ratingText(product: RatedProduct = {}): string | undefined {
  const field = product.reviews_rating ?? product.judgeme_reviews_rating;
  try {
    const rating: unknown = JSON.parse(String(field?.value));
    return isRecord(rating) && rating.value != null ? String(rating.value) : undefined;
  } catch {
    return undefined;
  }
}

/** How many stars stand for a rating: halves stay, everything else goes to the nearest whole one, at least one. */
export function starValue(rating: unknown): number {
  const value = Number(rating);
  if (value % 1 === 0.5) return value;
  return Math.min(5, Math.max(1, Math.round(value)));
}
