import type { OnAction } from '@plovista/app/types';
import { isRecord } from '@plovista/platform/isRecord';
import { unreached } from '@plovista/shopify/hooks/login/otpService';
import type { useOtpLogin } from '@plovista/shopify/hooks/login/useOtpLogin';
import { isDialable, type PhoneCountry } from '@plovista/ui/forms/phone/phoneNumber';
import { MobileInputCard } from '@plovista/ui/otp/MobileInputCard';
import { OtpInputCard } from '@plovista/ui/otp/OtpInputCard';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** The number in all its forms, which change together. */
interface PhoneEntry {
  typed: string;
  /** What the number is within its country. */
  digits: string;
  international: string;
  countryCode?: string;
}

const noEntry: PhoneEntry = { typed: '', digits: '', international: '' };

function readEntry(typed: string, international: string, country: PhoneCountry): PhoneEntry {
  const prefix = `+${country.callingCode}`;
  // A number that was pasted with the calling code of another country is none of this one's.
  const digits = international.startsWith(prefix) ? international.slice(prefix.length) : '';
  return { typed, digits, international, countryCode: country.code };
}

/** The service's own words, where it has any for shoppers. */
function describeFailure(error: unknown): string {
  // The shopper has been told already that nobody answered.
  if (error === unreached) return '';
  const text = isRecord(error) ? error.message : error;
  return typeof text === 'string' && text ? text : 'Unable to send otp';
}

interface PhoneCodeLoginProps {
  login: ReturnType<typeof useOtpLogin>;
  label: string;
  /** How many digits a number has within its country; without it, any count will do that can be dialled. */
  phoneDigitCount?: number;
  otpDigitCount: number;
  /** Whether the last digit sends the code. */
  isSentByLastDigit?: boolean;
  onAction?: OnAction;
}

/** Takes a phone number, and then the code that has gone there. */
export function PhoneCodeLogin({
  login,
  label,
  phoneDigitCount = 0,
  otpDigitCount,
  isSentByLastDigit = false,
  onAction,
}: PhoneCodeLoginProps) {
  const { sendStatus } = login;
  const [entry, setEntry] = useState(noEntry);

  const enter = (...change: Parameters<typeof readEntry>) => {
    const next = readEntry(...change);
    if (phoneDigitCount && next.digits.length > phoneDigitCount) return;
    setEntry(next);
    const isLastDigit = next.digits.length === phoneDigitCount && next.digits !== entry.digits;
    if (isSentByLastDigit && isLastDigit) void login.sendCode(next.international);
  };
  const send = () => {
    const { digits, international } = entry;
    if (phoneDigitCount ? digits.length === phoneDigitCount : digits && isDialable(international))
      void login.sendCode(international);
    else void onAction?.({ action: 'SHOW_MESSAGE', params: { title: 'Please enter a valid mobile number' } });
  };

  if (login.currentStep !== 'send' && sendStatus === 'success') {
    return (
      <OtpInputCard
        phoneNumber={login.phone}
        otpLength={otpDigitCount}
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
  const failure = sendStatus === 'error' ? describeFailure(login.sendErrorMessage) : '';
  return (
    <View>
      <MobileInputCard
        label={label}
        value={entry.typed}
        defaultCountryCode={entry.countryCode}
        countryCodes={login.countryCodes}
        onChange={enter}
        onPress={send}
        isLoading={sendStatus === 'loading'}
      />
      <ThemeText color="#DC2626" style={styles.failure} accessibilityLiveRegion="polite">
        {failure}
      </ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({ failure: { minHeight: 20, textAlign: 'center', paddingHorizontal: 12 } });
