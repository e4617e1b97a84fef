import type { Review } from '@plovista/shopify/hooks/reviews/reviews';
import { useReviewsList } from '@plovista/shopify/hooks/reviews/useReviewsList';
import sortBy from 'lodash/sortBy';
import { useState } from 'react';

/** The first page of all reviews, which every list of them starts with. */
const reviewFilters = { default: true, limit: 10 };

/**
 * The reviews of a product, the best first: all of them, or those with the chosen number of stars. What was shown
 * stays until those of another choice are there. `reviews` is absent until the first answer.
 */
export function useStarReviews(productId: string | undefined) {
  const {
    reviews: loaded,
    rating: star,
    setRating,
    isLoading,
    ...list
  } = useReviewsList({
    productId,
    filters: reviewFilters,
  });
  const [earlier, setEarlier] = useState<Review[]>();
  const reviews = isLoading ? earlier : loaded;
  return {
    ...list,
    isLoading,
    star,
    reviews: reviews && sortBy(reviews, ({ rating = 0 }) => -rating),
    chooseStar(next: number | undefined) {
      setEarlier(reviews);
      setRating(next);
    },
  };
}
