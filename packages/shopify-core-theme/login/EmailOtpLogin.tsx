import { useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { emailForm } from '@plovista/shopify/data/format/emailForm';
import { useEmailOtpLogin } from '@plovista/shopify/hooks/login/useEmailOtpLogin';
import { Button } from '@plovista/ui/buttons/Button';
import { OutlinedInput } from '@plovista/ui/inputs/OutlinedInput';
import { OtpInputCard } from '@plovista/ui/otp/OtpInputCard';
import { Radio } from '@plovista/ui/selection/Radio';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { emailField } from '../forms/emailField';
import { StartText } from '../text/StartText';
import { readKnownEmails } from './knownEmails';

interface EmailOtpLoginProps extends Pick<BlockViewProps, 'blockData' | 'onAction'> {
  /** Count where the theme names no colours for buttons. */
  buttonColor?: string;
  buttonTextColor?: string;
}

/** Logs the shopper in by a code that goes to an e-mail address. */
export function EmailOtpLogin({
  blockData,
  onAction,
  buttonColor = '#000',
  buttonTextColor = '#fff',
}: EmailOtpLoginProps) {
  const known = readKnownEmails(blockData);
  const login = useEmailOtpLogin({
    handleAction: async (action) => onAction?.(action),
    initialData: known.data,
  });
  const [email, setEmail] = useState(known.email || (known.existingEmails[0] ?? ''));
  const [isSending, runAlone] = useSingleRun();
  const { colors } = useStyles().theme;
  const textColor = colors.primaryButtonText || buttonTextColor;

  const send = async () => {
    const address = email.trim();
    if (emailForm.test(address)) await runAlone(() => login.sendCode(address));
    else
      await onAction?.({ action: 'SHOW_MESSAGE', params: { title: 'Please enter a valid email address' } });
  };

  if (login.currentStep !== 'send' && login.sendStatus === 'success') {
    return (
      <OtpInputCard
        type="email"
        phoneNumber={login.email}
        otpLength={login.otpDigitCount}
        verifyCode={login.verifyCode}
        verifyErrorMessage={login.verifyErrorMessage}
        failedAttemptCount={login.failedAttemptCount}
        resendCode={login.resendCode}
        resendLoading={login.resendStatus}
        resendErrorMessage={login.resendErrorMessage}
        onEditNumber={login.reset}
      />
    );
  }
  return (
    <View style={styles.card}>
      {known.existingEmails.length > 0 ? (
        <View style={styles.choice}>
          <StartText>
            Multiple emails are already registered for this phone. Kindly choose the default email
          </StartText>
          <Radio
            options={known.existingEmails.map((address) => ({ label: address, value: address }))}
            initialSelectedValue={email}
            onPress={setEmail}
          />
        </View>
      ) : (
        <OutlinedInput
          {...emailField}
          label="Email"
          placeholder="Enter your email"
          autoCapitalize="none"
          value={email}
          onChange={setEmail}
          editable={!known.isFixed}
          autoFocus={!known.isFixed}
          onSubmitEditing={() => void send()}
        />
      )}
      <Button
        title="Receive OTP"
        size="lg"
        color={colors.primaryButtonBackground || buttonColor}
        textColor={textColor}
        isLoading={isSending || login.resendStatus === 'loading'}
        onPress={() => void send()}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { padding: 20 }, choice: { gap: 8, marginBottom: 16 } });
