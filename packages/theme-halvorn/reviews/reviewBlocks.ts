import type { BlockTable } from '@plovista/core/types';
import { ProductReviewAdd } from './ProductReviewAdd';
import { ReviewFilter } from './ReviewFilter';
import { ReviewItem } from './ReviewItem';
import { ReviewList } from './ReviewList';
import { ReviewSummary } from './ReviewSummary';
import { ShowAllReviews } from './ShowAllReviews';

/** What customers say of a product. */
export const reviewBlocks: BlockTable = {
  'halvorn/review-filter': () => ReviewFilter,
  'shopify/product-review-add': () => ProductReviewAdd,
  'shopify/review-item': () => ReviewItem,
  'shopify/review-list': () => ReviewList,
  'shopify/review-summery': () => ReviewSummary,
  'shopify/show-all-review': () => ShowAllReviews,
};
