/*
 * Ties the actions for the review list, the review form and the full-screen video to page openers,
 * and declares which params they may carry.
 */
import type { ActionTable } from '@plovista/core/types';
import { pageOpener } from '../navigation/openPage';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_REVIEWS_LIST: object;
    OPEN_ADD_REVIEW: { params?: { pageData?: unknown } };
    OPEN_VIDEO: object;
  }
}

/** What others say and show of a product. */
export const reviewActions: ActionTable = {
  OPEN_REVIEWS_LIST: pageOpener('reviewList'),
  OPEN_ADD_REVIEW: pageOpener('addReview'),
  OPEN_VIDEO: pageOpener('VideoFullScreen'),
};
