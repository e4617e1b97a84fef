import { useAction } from '@plovista/app/actions/useAction';
import type { DefaultValues } from 'react-hook-form';
import type { InferType } from 'yup';
import { useCheckedForm } from '../forms/useCheckedForm';
import { loginRules } from './loginForms';
import { useSocialButtons } from './useSocialButtons';

/** The form for e-mail address and password. The action that it runs says what went wrong, and leads on. */
export function useLogin({
  defaultValues,
}: {
  defaultValues?: DefaultValues<InferType<typeof loginRules>>;
} = {}) {
  'use no memo';
  const { submitting, ...form } = useCheckedForm(loginRules, defaultValues);
  const onAction = useAction();
  return {
    ...form,
    socialButtons: useSocialButtons(),
    submitLogin: submitting(({ email, password }) =>
      onAction({ action: 'LOGIN_USER', params: { username: email, password } }),
    ),
  };
}
