import { useAction } from '@plovista/app/actions/useAction';
import { applyFilters } from '@plovista/core/hooks/bus';
import { type ComponentType, useState } from 'react';
import type { DefaultValues } from 'react-hook-form';
import type { InferType } from 'yup';
import { useCheckedForm } from '../forms/useCheckedForm';
import { loginRules } from './loginForms';

/** The way in by another service, which a plug-in offers. */
export interface SocialButton {
  name: string;
  component: ComponentType;
}

/** What plug-ins offered when the screen opened. */
function useSocialButtons(): SocialButton[] {
  const [buttons] = useState(() => applyFilters<SocialButton[]>('social-login-buttons', []));
  return buttons;
}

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
