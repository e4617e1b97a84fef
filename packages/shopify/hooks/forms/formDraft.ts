import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { useEffect, useEffectEvent, useRef } from 'react';

/** Where a kind of form leaves what stood in it when the end of a login has closed it. */
export interface FormDraft<Values> {
  left?: { customerId: string; id?: string; values: Values };
}

/** What the customer was writing when their login ended, for the form to begin with. `id` is of what it changes. */
export const findDraft = <Values>({ left }: FormDraft<Values>, id?: string): Values | undefined =>
  left && left.customerId === getUser()?.id && left.id === id ? left.values : undefined;

/**
 * Keeps what is in the form, if it is the end of a login that closes it. An earlier draft is used up by then. What this gives is
 * to be called once the form is saved, which may be on the phone alone: nothing is left to write then.
 */
export function useFormDraft<Values>(
  draft: FormDraft<Values>,
  getValues: () => Values,
  id?: string,
): () => void {
  const readValues = useEffectEvent(getValues);
  const isSaved = useRef(false);
  useEffect(() => {
    draft.left = undefined;
    const customerId = getUser()?.id;
    return () => {
      const hasEnded = !isLoggedIn() && appStorageApi().getState().formerCustomerId === customerId;
      if (customerId && hasEnded && !isSaved.current) draft.left = { customerId, id, values: readValues() };
    };
  }, [draft, id]);
  return () => {
    isSaved.current = true;
  };
}
