import { useAction } from '@plovista/app/actions/useAction';
import { BaseText } from '@plovista/app/ui/BaseText';
import { useState } from 'react';
import { View } from 'react-native';
import { useOtpLogin } from '../hooks/login/useOtpLogin';
import { Button } from './Button';
import { Field } from './Field';
import { colors, formStyle } from './look';

const country = '+91';

/** The service's own words, where it has any for shoppers. */
function describeFailure(error: unknown): string | undefined {
  if (error === undefined) return undefined;
  return typeof error === 'string' ? error : 'Something went wrong';
}

export function PhoneLogin() {
  const handleAction = useAction();
  const [number, setNumber] = useState('');
  const [code, setCode] = useState('');
  const login = useOtpLogin({ handleAction });
  const isSent = login.sendStatus === 'success' && login.currentStep !== 'send';
  const { message } = (login.otpResponse ?? {}) as { message?: string };
  const startAnew = () => {
    setCode('');
    login.reset();
  };

  if (!isSent) {
    return (
      <View style={formStyle}>
        <Field
          label={`Phone number (${country})`}
          value={number}
          onChangeText={setNumber}
          keyboardType="phone-pad"
          autoComplete="tel-national"
          maxLength={login.phoneDigitCount}
          error={describeFailure(login.sendErrorMessage)}
        />
        <Button
          label="Send me a code"
          isBusy={login.sendStatus === 'loading'}
          isDisabled={number.length !== login.phoneDigitCount}
          onPress={() => void login.sendCode(country + number, number)}
        />
      </View>
    );
  }
  return (
    <View style={formStyle}>
      {Boolean(message) && <BaseText color={colors.clay}>{message}</BaseText>}
      <Field
        label={`The code for ${login.phone}`}
        value={code}
        onChangeText={setCode}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        maxLength={login.otpDigitCount}
        error={describeFailure(login.verifyErrorMessage)}
      />
      <Button
        label="Log in"
        isBusy={login.verifyStatus === 'loading'}
        isDisabled={code.length !== login.otpDigitCount}
        onPress={() => void login.verifyCode(code)}
      />
      <Button
        label="Send another code"
        isQuiet
        isBusy={login.resendStatus === 'loading'}
        onPress={() => void login.resendCode(country + number)}
      />
      {login.resendErrorMessage !== undefined && (
        <BaseText color={colors.clay} accessibilityLiveRegion="polite">
          {describeFailure(login.resendErrorMessage)}
        </BaseText>
      )}
      <Button label="Another number" isQuiet onPress={startAnew} />
    </View>
  );
}
