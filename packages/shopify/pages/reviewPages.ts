import type { InAppPageRecord } from '@plovista/core/types';
import { fillScreen } from './fillScreen';

/** What others say of a product, and the form for a review. Both are opened with the product's id. */
export const reviewPages: Record<string, InAppPageRecord> = {
  reviewList: {
    title: 'Reviews',
    attributes: { renderType: 'normal', loadingLayout: 'normal', ...fillScreen() },
    blocks: [{ name: 'shopify/review-list', clientId: 'shopify-review-list', attributes: {} }],
  },

  addReview: {
    title: 'Reviews',
    attributes: { renderType: 'normal', renderInScroll: true, ...fillScreen() },
    blocks: [{ name: 'shopify/product-review-add', clientId: 'product-review-add', attributes: {} }],
  },
};
