import { applyFilters } from '@plovista/core/hooks/bus';
import type { ProductEdge } from '../../data/catalogue/productRecord';

export interface ReviewFigures {
  average_rating?: unknown;
  reviews_count?: unknown;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'product-review-data': (figures: ReviewFigures, about: { product?: ProductEdge }) => ReviewFigures;
  }
}

/** A product's rating. Review plug-ins know better than the product or its block. */
export const readReviews = (figures: ReviewFigures, product: ProductEdge | undefined): ReviewFigures =>
  applyFilters('product-review-data', figures, { product });
