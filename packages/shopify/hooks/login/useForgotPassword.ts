import { useAction } from '@plovista/app/actions/useAction';
import { useState } from 'react';
import type { DefaultValues } from 'react-hook-form';
import type { InferType } from 'yup';
import { useCheckedForm } from '../forms/useCheckedForm';
import { forgotPasswordRules } from './loginForms';

/** The form that asks for the letter with the link to a new password. `isSuccess` holds once it is on its way. */
export function useForgotPassword({
  defaultValues,
}: {
  defaultValues?: DefaultValues<InferType<typeof forgotPasswordRules>>;
} = {}) {
  'use no memo';
  const { submitting, ...form } = useCheckedForm(forgotPasswordRules, defaultValues);
  const onAction = useAction();
  const [isSuccess, setIsSuccess] = useState(false);
  return {
    ...form,
    isSuccess,
    setIsSuccess,
    submit: submitting(async (params) => {
      // An earlier letter says nothing about this one.
      setIsSuccess(false);
      const result = await onAction({ action: 'FORGOT_PASSWORD', params });
      if (result?.status) setIsSuccess(true);
    }),
  };
}
