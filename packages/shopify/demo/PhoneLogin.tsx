import { useAction } from '@plovista/app/actions/useAction';
import { BaseText } from '@plovista/app/ui/BaseText';
import { useState } from 'react';
import { View } from 'react-native';
import { useOtpLogin } from '../hooks/login/useOtpLogin';
import { Button } from './Button';
import { Field } from './Field';
import { colors, formStyle } from './look';

const country = '+91';

export function PhoneLogin() {
  const handleAction = useAction();
  const [number, setNumber] = useState('');
  const [code, setCode] = useState('');
  const login = useOtpLogin({ handleAction });
  const isSent = login.sendStatus === 'success' && login.currentStep !== 'send';
  const { message } = (login.otpResponse ?? {}) as { message?: string };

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
          error={login.sendStatus === 'error' ? String(login.sendErrorMessage) : undefined}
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
      <Button label="Another number" isQuiet onPress={login.reset} />
    </View>
  );
}
