import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import { Platform } from 'react-native';
import { number, object, string } from 'yup';
import { answerWith, payloadOf, type StorefrontResponse } from '../../data/client/response';
import { emailForm } from '../../data/format/emailForm';
import { askShop } from '../../data/requests/runShopifyMethod';
import { createSendOnce } from '../../data/requests/sendOnce';
import { checkForm } from '../forms/checkForm';
import type { Review } from './reviews';

/** A review as it is written. The stars give a number, a theme's own field may give a text. */
export interface ReviewForm {
  name: string;
  email: string;
  rating: string | number;
  title: string;
  body: string;
}

/** What is wrong, by field; `general` when nobody can say. */
export type ReviewErrors = Partial<Record<keyof ReviewForm | 'general', string>>;

const badRating = 'Please select a rating between 1 and 5';

const reviewRules = object({
  name: string().nullable(),
  email: string().nullable().matches(emailForm, 'Please enter a valid email'),
  rating: number().required(badRating).min(1, badRating).max(5, badRating),
  title: string().nullable(),
  body: string().nullable(),
});

/** A rating counts by its leading digits. */
const readRating = (rating: string | number): number => Number.parseInt(String(rating), 10);

export async function checkReview(form: ReviewForm): Promise<ReviewErrors> {
  const rating = readRating(form.rating);
  if (Number.isNaN(rating)) return { rating: badRating };
  try {
    const { errors } = await checkForm(reviewRules, { ...form, rating });
    return Object.fromEntries(Object.entries(errors).map(([name, { message }]) => [name, message]));
  } catch (error) {
    logError('The review could not be checked', error);
    return { general: 'An unexpected error occurred' };
  }
}

type Answer = StorefrontResponse<{ judgemeReviews?: unknown }>;

interface SentReview extends Omit<ReviewForm, 'rating'> {
  product_id?: string;
  platform: string;
  rating: number;
}

type Text = string | null | undefined;

/** The service gives null for what a reviewer has left out. */
const isSameText = (one: Text, other: Text) => (one ?? '').trim() === (other ?? '').trim();

/** Whether it is one of the newest reviews of its product. */
async function isListed({ product_id: productId, rating, name, title, body }: SentReview): Promise<boolean> {
  const params = { productId, rating, limit: 50 };
  const answer = await askShop<{ judgemeReviews?: { reviews?: Review[] } }>('getReviews', params);
  // Who gives no name gets one from the service.
  const isNameless = !name?.trim() && Boolean(title?.trim() || body?.trim());
  return toList(payloadOf(answer).judgemeReviews?.reviews).some(
    (review) =>
      (isNameless || isSameText(review.reviewer?.name, name)) &&
      isSameText(review.title, title) &&
      isSameText(review.body, body),
  );
}

const sendOnce = createSendOnce<SentReview, Answer>();

/** Sends a review as it stands. A request without an answer fails. */
export function sendReview(productId: string | undefined, form: ReviewForm): Promise<Answer> {
  withdrawMessage();
  const { name, email, title, body } = form;
  const rating = readRating(form.rating);
  const review = { product_id: productId, platform: Platform.OS, name, email, rating, body, title };
  return sendOnce(review, {
    send: () => askShop('addReview', { mutationData: review }),
    findArrived: async () => ((await isListed(review)) ? answerWith({ judgemeReviews: review }) : undefined),
  });
}

export const isAccepted = (answer: Answer): boolean => Boolean(answer.data.data?.judgemeReviews);
