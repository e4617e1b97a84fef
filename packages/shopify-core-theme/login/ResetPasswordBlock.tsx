import { Icon } from '@plovista/app/ui/Icon';
import { useForgotPassword } from '@plovista/shopify/hooks/login/useForgotPassword';
import { useNavigationActions } from '@plovista/shopify/hooks/store/useNavigationActions';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { emailField } from '../forms/emailField';
import { FormFrame } from '../forms/FormFrame';
import { InputFormItem } from '../forms/InputFormItem';
import { SubmitButton } from '../forms/SubmitButton';
import { StartText } from '../text/StartText';

/** Sends a letter with a link to a new password, and says when it is on its way. */
export function ResetPasswordBlock() {
  'use no memo'; // The form's state changes without a word to the compiler.
  const { control, submit, isLoading, isSuccess } = useForgotPassword({ defaultValues: { email: '' } });
  const { openLoginPage } = useNavigationActions();
  if (isSuccess) {
    return (
      <FormFrame>
        <View style={styles.sent} accessibilityLiveRegion="polite">
          <Icon name="check-circle" size={56} color="#30A479" />
          <ThemeText size="xl" fontFamily="bold" accessibilityRole="header">
            Reset Link Sent
          </ThemeText>
          <ThemeText color="#6A707C" style={styles.centered}>
            We've sent you an email with a link to update your password. Please check your inbox.
          </ThemeText>
        </View>
        <SubmitButton title="Back to Login" onPress={openLoginPage} />
      </FormFrame>
    );
  }
  return (
    <FormFrame>
      <StartText size="2xl" fontFamily="bold" accessibilityRole="header">
        Reset Password
      </StartText>
      <StartText color="#6A707C" style={styles.explanation}>
        Enter your email address below and we'll send you a link to reset your password.
      </StartText>
      <InputFormItem
        control={control}
        name="email"
        label="Email"
        {...emailField}
        returnKeyType="done"
        onSubmitEditing={() => void submit()}
      />
      <SubmitButton title="Reset Password" isLoading={isLoading} onPress={submit} />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  explanation: { marginTop: 10, marginBottom: 24 },
  sent: { alignItems: 'center', gap: 12, marginBottom: 28 },
  centered: { textAlign: 'center' },
});
