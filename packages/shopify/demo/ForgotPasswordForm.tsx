/*
 * Asks for an e-mail address and submits it through useForgotPassword, which keeps the form and
 * its progress. After a success the form stays in place, with a new button text and a note, so the
 * letter can be requested again.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { View } from 'react-native';
import { useForgotPassword } from '../hooks/login/useForgotPassword';
import { Button } from './Button';
import { FormField } from './FormField';
import { colors, emailField, formStyle } from './look';

export function ForgotPasswordForm() {
  const { control, isLoading, isSuccess, submit } = useForgotPassword();
  return (
    <View style={formStyle}>
      <FormField control={control} name="email" label="E-mail" {...emailField} />
      <Button
        label={isSuccess ? 'Send another letter' : 'Send me a letter'}
        isBusy={isLoading}
        onPress={() => void submit()}
      />
      {isSuccess && (
        <BaseText color={colors.ink} accessibilityLiveRegion="polite">
          It is on its way. Its link lets you choose a new one.
        </BaseText>
      )}
    </View>
  );
}
