/*
 * Takes a new password twice, puts both texts into the page's state and dispatches the action that
 * resets the password.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { View } from 'react-native';
import { useBusy } from '../hooks/forms/useBusy';
import { Button } from './Button';
import { Field } from './Field';
import { formStyle } from './look';

/** Stands on the page that the link of a letter leads to. The action reads what is typed from the page. */
export function ResetPasswordForm({ onAction, currentAction }: BlockViewProps) {
  // The keys 'password' and 'repeat_password' are how the typed texts reach the action, so they
  // have to stay as the action expects them.
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  // The button is busy for as long as the promise given to whileBusy runs, which is why the press
  // wraps onAction in an async function.
  const [isBusy, whileBusy] = useBusy();
  const password = { secureTextEntry: true, autoComplete: 'new-password' } as const;
  // Carries on the params of the action that opened this page; the typed passwords are not among
  // them.
  const reset = { action: 'RESET_PASSWORD_USING_LINK', params: currentAction?.params };
  return (
    <View style={formStyle}>
      <Field
        label="New password"
        onChangeText={(typed) => setPageStateVar('password', typed)}
        {...password}
      />
      <Field
        label="The same again"
        onChangeText={(typed) => setPageStateVar('repeat_password', typed)}
        {...password}
      />
      <Button
        label="Keep this one"
        isBusy={isBusy}
        onPress={() => void whileBusy(async () => onAction?.(reset))}
      />
    </View>
  );
}
