import { getUser } from '@plovista/core/services/user';
import { useState } from 'react';
import type { InferType } from 'yup';
import { type FormDraft, findDraft, useFormDraft } from '../forms/formDraft';
import { useCheckedForm } from '../forms/useCheckedForm';
import { profileRules } from './accountForms';
import { updateProfile } from './changeCustomer';
import { type ProfileProps, readProfile } from './useUserProfile';

const draft: FormDraft<InferType<typeof profileRules>> = {};

/** The same profile as a form with rules. It has no field for the phone number, which stays as it is. */
export function useUserProfileV2({ onAction, coreDispatch }: ProfileProps) {
  'use no memo';
  const stored = readProfile();
  const [start] = useState(() => findDraft(draft) ?? stored);
  const { submitting, ...form } = useCheckedForm(profileRules, start);
  useFormDraft(draft, form.getValues);
  // The form shows that it is busy until all is done.
  const deps = { onAction, coreDispatch, whileBusy: <Result>(work: () => Promise<Result>) => work() };
  return {
    user: getUser(),
    ...stored,
    ...form,
    updateProfile: submitting((values) => updateProfile({ ...values, phone: '' }, deps)),
  };
}
