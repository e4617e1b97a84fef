/*
 * Signs a shopper in by phone in two steps, first the number and then the code sent to it. The
 * login hook holds the state of the sending and the checking, while this component keeps the typed
 * number and decides which of the two cards is shown. A line of news above the card carries either
 * the service's message or the reason that sending failed.
 */
import { useAction } from '@plovista/app/actions/useAction';
import { BaseText } from '@plovista/app/ui/BaseText';
import { MobileInputCard } from '@plovista/ui/otp/MobileInputCard';
import { OtpInputCard } from '@plovista/ui/otp/OtpInputCard';
import { useState } from 'react';
import { View } from 'react-native';
import { useOtpLogin } from '../hooks/login/useOtpLogin';
import { colors, formStyle } from './look';

/** The service's own words, where it has any for shoppers. */
function describeFailure(error: unknown): string | undefined {
  // Undefined means no failure, so no line is drawn. A string passes through as it is, and another
  // kind of value, such as an Error object, becomes the general sentence.
  if (error === undefined) return undefined;
  return typeof error === 'string' ? error : 'Something went wrong';
}

export function PhoneLogin() {
  const handleAction = useAction();
  // Kept here and not in the input card, so the number is still there as its default value when
  // the shopper comes back from the code step.
  const [number, setNumber] = useState('');
  const [fullNumber, setFullNumber] = useState('');
  const login = useOtpLogin({ handleAction });
  // Both conditions are needed: once the step is 'send' again, the number card returns even if the
  // last sending still counts as a success.
  const isSent = login.sendStatus === 'success' && login.currentStep !== 'send';
  const { message } = (login.otpResponse ?? {}) as { message?: string };

  const send = () => {
    // Only digits are counted, so "98765 43210" counts as 10. A wrong count shows a message and
    // sends nothing.
    if (number.replace(/\D/g, '').length === login.phoneDigitCount) void login.sendCode(fullNumber, number);
    else
      void handleAction({ action: 'SHOW_MESSAGE', params: { title: 'Please enter a valid mobile number' } });
  };
  const news = isSent ? message : describeFailure(login.sendErrorMessage);
  return (
    <View style={formStyle}>
      {Boolean(news) && (
        <BaseText color={colors.clay} accessibilityLiveRegion="polite">
          {news}
        </BaseText>
      )}
      {isSent ? (
        <OtpInputCard
          phoneNumber={login.phone}
          otpLength={login.otpDigitCount}
          verifyCode={login.verifyCode}
          verifyErrorMessage={login.verifyErrorMessage}
          failedAttemptCount={login.failedAttemptCount}
          resendCode={login.resendCode}
          resendLoading={login.resendStatus}
          resendErrorMessage={login.resendErrorMessage}
          onEditNumber={login.reset}
        />
      ) : (
        <MobileInputCard
          defaultValue={number}
          countryCodes={login.countryCodes}
          onChangeText={setNumber}
          onChangeFormattedText={setFullNumber}
          onPress={send}
          isLoading={login.sendStatus === 'loading'}
        />
      )}
    </View>
  );
}
