/*
 * Holds the state of a review form and takes it from check to sending to outcome. Field errors end
 * a submit before any request. Otherwise the service's answer decides between a success message
 * followed by leaving the page and a failure message that keeps the form open, while a thrown
 * error becomes an answer of its own.
 */
import { leavePage } from '@plovista/app/actions/leavePage';
import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { useBusy } from '@plovista/core/state/useBusy';
import { useState } from 'react';
import { showFailure, showMessage } from '../../actions/showMessage';
import { checkReview, isAccepted, type ReviewErrors, type ReviewForm, sendReview } from './newReview';

interface AddReviewProps {
  onAction: OnAction;
  blockData?: unknown;
}

/** The form for a review of the product that the page was opened for. */
export function useAddReview({ onAction, blockData }: AddReviewProps) {
  // The stored user is read at each draw; nothing here subscribes to it.
  'use no memo';
  const user = getUser();
  const { productId } = (blockData ?? {}) as { productId?: string };
  // Runs at the first draw only, so a later change of the stored user leaves the email in the form
  // alone.
  const [form, setForm] = useState<ReviewForm>(() => {
    const email = typeof user?.email === 'string' ? user.email : '';
    return { name: '', email, rating: '', title: '', body: '' };
  });
  const [validationErrors, setValidationErrors] = useState<ReviewErrors>({});
  const [isLoading, whileBusy] = useBusy();
  // Builds on the current form, so setters called in the same draw do not undo one another.
  const setter =
    <Name extends keyof ReviewForm>(name: Name) =>
    (value: ReviewForm[Name]) =>
      setForm((current) => ({ ...current, [name]: value }));

  return {
    productId,
    user,
    ...form,
    setName: setter('name'),
    setEmail: setter('email'),
    setRating: setter('rating'),
    setTitle: setter('title'),
    setBody: setter('body'),
    isLoading,
    validationErrors,

    /** Gives the service's answer; nothing when the review was not sent. */
    async onSubmitReview(): Promise<unknown> {
      const errors = await checkReview(form);
      // Set even when empty, which clears the errors of an earlier try.
      setValidationErrors(errors);
      if (Object.keys(errors).length > 0) return undefined;
      try {
        // Only the sending counts as busy, not the check or the messages.
        const response = await whileBusy(() => sendReview(productId, form));
        if (isAccepted(response)) {
          await showMessage('Review successfully submitted', { handleAction: onAction });
          await onAction(leavePage);
        } else {
          await showFailure({ handleAction: onAction });
        }
        return response;
      } catch (error) {
        logError('Something went wrong in submitReview hook - ', error);
        await showMessage('Something Went wrong', { handleAction: onAction });
        // Callers get this in place of a rejection.
        return { data: { error: true } };
      }
    },
  };
}
