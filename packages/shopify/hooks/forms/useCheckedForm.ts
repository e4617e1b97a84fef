import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import { useBusy } from '@plovista/core/state/useBusy';
import { useRef } from 'react';
import { type DefaultValues, type FieldValues, type Resolver, useForm } from 'react-hook-form';
import type { ObjectSchema } from 'yup';
import { checkForm } from './checkForm';

/** A form whose fields are checked before it is sent. */
export function useCheckedForm<Values extends FieldValues>(
  rules: ObjectSchema<Values>,
  defaultValues?: DefaultValues<Values>,
) {
  // The form's state notes which of its members a screen reads, so it must be read anew at each draw.
  'use no memo';
  const [isLoading, whileBusy] = useBusy();
  const resolver = ((values) => checkForm(rules, values)) as Resolver<Values>;
  const { control, handleSubmit, formState, getValues, setError, setFocus } = useForm<Values>({
    defaultValues,
    resolver,
  });

  // Two quick presses both come before the button is drawn as busy.
  const isSubmitting = useRef(false);

  /** Makes what a button calls: it sends the checked values, and completes with the result, if it came to that. */
  const submitting =
    <Result>(send: (values: Values) => Promise<Result>) =>
    async (): Promise<Result | undefined> => {
      if (isSubmitting.current) return undefined;
      isSubmitting.current = true;
      let result: Result | undefined;
      const submit = handleSubmit(async (values) => {
        withdrawMessage();
        result = await whileBusy(() => send(values));
      });
      await submit().catch((error) => logError('A form could not be sent', error));
      isSubmitting.current = false;
      return result;
    };

  return { control, handleSubmit, formState, getValues, setError, setFocus, isLoading, submitting };
}
