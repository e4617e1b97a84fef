import type { OnAction } from '@plovista/app/types';
import { getUser, isLoggedIn, useUser } from '@plovista/core/services/user';
import { useAddReview } from '@plovista/shopify/hooks/reviews/useAddReview';
import { useEffect, useEffectEvent } from 'react';

interface ReviewFormOptions {
  onAction?: OnAction;
  blockData?: unknown;
}

const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

/** A review that is being written by whoever is logged in. */
export function useReviewForm({ onAction, blockData }: ReviewFormOptions) {
  const review = useAddReview({ blockData, onAction: async (action) => onAction?.(action) });
  const { rating, title, body, setName, setEmail } = review;

  const signForm = useEffectEvent(() => {
    const { displayName, email } = getUser() ?? {};
    setName(textOf(displayName));
    setEmail(textOf(email));
  });
  const isNamed = Boolean(useUser().user?.email);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a guest may log in while writing
  useEffect(() => signForm(), [isNamed]);

  const tell = (message: string) => void onAction?.({ action: 'SHOW_MESSAGE', params: { title: message } });
  return {
    ...review,
    tell,
    /** Tells the shopper what keeps the review from being sent, if anything does. */
    isReady(): boolean {
      const isComplete = Boolean(rating && title.trim() && body.trim());
      if (!isComplete) tell('Please fill all details.');
      else if (!isLoggedIn()) tell('Please login to add review');
      else return true;
      return false;
    },
  };
}
