import type { ActionRecord } from '@plovista/core/types';
import type { DefaultValues } from 'react-hook-form';
import type { InferType } from 'yup';
import { somethingWentWrong } from '../../data/format/failureText';
import { useCheckedForm } from '../forms/useCheckedForm';
import { type AccountDetailProps, readKnownDetails, submitAccountDetails } from './accountDetails';
import { accountDetailRules } from './accountForms';

interface AccountDetailOptions {
  defaultValues?: DefaultValues<InferType<typeof accountDetailRules>>;
  redirectAction?: ActionRecord;
  /** The properties of the block that shows the form. */
  props: AccountDetailProps;
}

/** The same details as a form with rules. `handleSubmit` is what its button calls. */
export function useAccountDetailUpdateV2({ defaultValues, redirectAction, props }: AccountDetailOptions) {
  'use no memo';
  const { submitting, ...form } = useCheckedForm(accountDetailRules, defaultValues);
  const { onAction } = props;
  const known = readKnownDetails(props);
  return {
    ...form,
    isEmailDisabled: known.email_disabled ?? false,
    isPhoneDisabled: known.phone_disabled ?? false,
    handleSubmit: submitting(async (values) => {
      const answer = await submitAccountDetails({ onAction, redirectAction, ...values, extraData: known });
      // Plug-ins that could not send the details answer nothing.
      if (!answer) return;
      const refusal = typeof answer.error === 'string' ? answer.error : somethingWentWrong;
      const title = answer.error ? refusal : 'User has been registered successfully';
      await onAction?.({ action: 'SHOW_MESSAGE', params: { title } });
    }),
  };
}
