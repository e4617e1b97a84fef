import { useAction } from '@plovista/app/actions/useAction';
import type { DefaultValues } from 'react-hook-form';
import type { InferType } from 'yup';
import { isEmailTaken } from '../../actions/login/customerRequest';
import { useCheckedForm } from '../forms/useCheckedForm';
import { registerRules } from './loginForms';

/** The form for a new account. The action that it runs says what went wrong, and leads on. */
export function useRegister({
  defaultValues,
}: {
  defaultValues?: DefaultValues<InferType<typeof registerRules>>;
} = {}) {
  'use no memo';
  const { submitting, ...form } = useCheckedForm(registerRules, defaultValues);
  const onAction = useAction();
  return {
    ...form,
    submitRegister: submitting(async (customFormData) => {
      const registration = await onAction({ action: 'REGISTER_USER', customFormData });
      if (isEmailTaken(registration?.errors ?? [])) {
        form.setError('email', { type: 'manual', message: 'This email is already registered' });
      }
    }),
  };
}
