import type { BlockTable } from '@plovista/core/types';
import { ProductReviewAdd } from './ProductReviewAdd';
import { ReviewItem } from './ReviewItem';
import { ReviewList } from './ReviewList';
import { ReviewListPreview } from './ReviewListPreview';
import { ReviewSummary } from './ReviewSummary';
import { ReviewSummaryWrapper } from './ReviewSummaryWrapper';
import { ShowAllReviews } from './ShowAllReviews';
import { WriteReviewSheet } from './WriteReviewSheet';

/** What others say of a product, and the forms for a review. */
export const reviewBlocks: BlockTable = {
  'plovista/shopify-add-review': () => WriteReviewSheet,
  'shopify/product-review-add': () => ProductReviewAdd,
  'shopify/review-item': () => ReviewItem,
  'shopify/review-list': () => ReviewList,
  'shopify/review-summery': () => ReviewSummary,
  'shopify/review-summery-wrapper': () => ReviewSummaryWrapper,
  'shopify/shopify-review-list-preview': () => ReviewListPreview,
  'shopify/show-all-review': () => ShowAllReviews,
};
