import { describeReview, type Review } from './reviews';

/** One review of a list. */
export const useReviewListItem = ({ blockData }: { blockData?: unknown }) =>
  describeReview((blockData ?? {}) as Review);
