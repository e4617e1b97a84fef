import { readDate } from '@plovista/core/services/readDate';
import { toList } from '@plovista/core/template/toList';
import dayjs from 'dayjs';
import relativeTime from 'dayjs/plugin/relativeTime';
import round from 'lodash/round';

dayjs.extend(relativeTime);

/** A review as the service gives it. */
export interface Review {
  title?: string;
  body?: string;
  rating?: number;
  /** How the service knows that the reviewer bought the product, or "nothing". */
  verified?: string;
  reviewer?: { name?: string };
  pictures?: { urls?: { small?: string; huge?: string } }[];
  created_at?: string;
  updated_at?: string;
}

export interface ReviewSummary {
  average_rating?: string | number;
  total_reviews?: string | number;
  total_questions?: string | number;
  ratings?: { rating: number; percentage: number; frequency: number }[];
}

/** A review as it is shown: its age in words, and its pictures by size. */
export function describeReview(review: Review) {
  const { body, title, reviewer, pictures, rating, verified, created_at, updated_at } = review;
  const writtenAt = readDate(created_at);
  const urls = toList(pictures).map((picture) => picture.urls);
  return {
    body,
    title,
    reviewer,
    pictures,
    rating,
    verified,
    imageUrls: urls.flatMap((url) => url?.small || []),
    /** Of all pictures, the last one first. */
    largeImageUrls: urls.map((url) => url?.huge).reverse(),
    created_at: writtenAt ? dayjs(writtenAt).fromNow() : '',
    meta: { created_at, updated_at },
  };
}

/** A text becomes one with a decimal; a number stays as it is. */
function describeAverage(average: string | number | undefined) {
  const number = typeof average === 'string' ? Number.parseFloat(average) : Number.NaN;
  return Number.isNaN(number) ? average : round(number, 1).toFixed(1);
}

export const describeSummary = ({
  average_rating,
  total_reviews,
  total_questions,
  ratings,
}: ReviewSummary) => ({
  average_rating: describeAverage(average_rating),
  total_reviews,
  total_questions,
  ratings: toList(ratings).map(({ rating, percentage, frequency: count }) => ({ rating, percentage, count })),
});
