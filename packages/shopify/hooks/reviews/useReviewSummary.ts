import type { OnAction } from '@plovista/app/types';
import { useState } from 'react';
import { describeSummary, type ReviewSummary } from './reviews';

interface ReviewSummaryProps {
  onAction?: OnAction;
  attributes: { productId?: string; blockItem?: unknown };
}

/** The ratings of a product, with the ways to its reviews. */
export function useReviewSummary({ onAction, attributes }: ReviewSummaryProps) {
  const { productId, blockItem } = attributes;
  const summary = (blockItem ?? {}) as ReviewSummary;
  // Once there was a rating, the block never goes back to loading.
  const [wasLoaded, setLoaded] = useState(false);
  const isLoaded = wasLoaded || Boolean(summary.average_rating);
  if (isLoaded !== wasLoaded) setLoaded(true);

  const open = (action: string) => () => void onAction?.({ action, params: { pageData: { productId } } });
  return {
    ...describeSummary(summary),
    isLoading: !isLoaded,
    productId,
    openAddReview: open('OPEN_ADD_REVIEW'),
    onShowFullReview: open('OPEN_REVIEWS_LIST'),
  };
}
