import type { ActionHandler } from '@plovista/core/types';
import { pageOpener } from '../navigation/openPage';

/** What others say and show of a product. */
export const reviewActions: Record<string, ActionHandler> = {
  OPEN_REVIEWS_LIST: pageOpener('reviewList'),
  OPEN_ADD_REVIEW: pageOpener('addReview'),
  OPEN_VIDEO: pageOpener('VideoFullScreen'),
};
