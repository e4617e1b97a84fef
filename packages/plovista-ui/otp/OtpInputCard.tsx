import { useTranslate } from '@plovista/app/theme/translations';
import { logError } from '@plovista/core/log/developerLog';
import { isRecord } from '@plovista/platform/isRecord';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';
import { OtpCodeInput } from './OtpCodeInput';
import { useResendWait } from './useResendWait';

export interface OtpInputCardProps {
  verifyCode: (code: string) => unknown;
  /** The last error, as the service gave it: a text, or a record with a `message`. */
  verifyErrorMessage?: unknown;
  /** Leads back to where the number or address is typed. */
  onEditNumber: () => void;
  /** Where the code went: a number, or an e-mail address. */
  phoneNumber?: string;
  resendCode: (phoneNumber: string) => unknown;
  /** Where sending another code stands: "loading", "error" and others. */
  resendLoading?: string;
  resendErrorMessage?: unknown;
  failedAttemptCount?: number;
  otpLength: number;
  type?: 'mobile' | 'email';
}

/** So many wrong codes lead back to the number, which may be wrong as well. */
const maxAttempts = 3;

function messageOf(error: unknown): string {
  const message = isRecord(error) ? error.message : error;
  return typeof message === 'string' ? message : '';
}

/** Takes the code that was sent to a phone or an e-mail address. */
export function OtpInputCard({
  verifyCode,
  verifyErrorMessage,
  onEditNumber,
  phoneNumber = '',
  resendCode,
  resendLoading,
  resendErrorMessage,
  failedAttemptCount = 0,
  otpLength,
  type = 'mobile',
}: OtpInputCardProps) {
  const translate = useTranslate();
  const [code, setCode] = useState('');
  const entered = useRef('');
  const [isSubmitting, setIsSubmitting] = useState(false);
  const resendWait = useResendWait();
  const [resendCount, setResendCount] = useState(0);
  const hasResendFailed = resendCount > 0 && resendLoading === 'error';
  const canResend = resendWait.isOver || hasResendFailed;
  const isResent = resendCount > 0 && !resendWait.isOver && resendLoading !== 'loading';

  const error = messageOf(verifyErrorMessage);
  const [seenError, setSeenError] = useState(verifyErrorMessage);
  const [isErrorHidden, setIsErrorHidden] = useState(false);
  if (verifyErrorMessage !== seenError) {
    setSeenError(verifyErrorMessage);
    setIsErrorHidden(false);
  }
  const showError = error !== '' && !isErrorHidden;

  const editNumber = useEffectEvent(onEditNumber);
  useEffect(() => {
    if (showError && failedAttemptCount >= maxAttempts) editNumber();
  }, [showError, failedAttemptCount]);

  const submit = async (text: string) => {
    setIsSubmitting(true);
    Keyboard.dismiss();
    try {
      await verifyCode(text);
    } catch (failure) {
      logError('A one-time code could not be checked', failure);
    }
    setIsSubmitting(false);
  };
  const enter = (text: string) => {
    // The message and the phone's keyboard may both bring the same code.
    if (text === entered.current) return;
    entered.current = text;
    setCode(text);
    if (text.trim().length === otpLength) void submit(text);
  };
  const resend = () => {
    entered.current = '';
    setCode('');
    setIsErrorHidden(true);
    setResendCount(resendCount + 1);
    resendWait.startAgain();
    void resendCode(phoneNumber);
  };

  const isComplete = code.trim().length === otpLength;
  const resendError = messageOf(resendErrorMessage) || 'Something went wrong';
  // Whatever showed before the last code was asked for is hidden.
  const failure = showError ? error : hasResendFailed ? resendError : '';
  return (
    <View style={styles.card}>
      <ThemeText style={styles.centered}>
        {[
          'You will receive OTP on ',
          <ThemeText key="to" fontFamily="bold">
            {phoneNumber}
          </ThemeText>,
        ]}
      </ThemeText>
      <AppTouchable onPress={onEditNumber} hitSlop={hitArea(28)} style={styles.edit}>
        <ThemeText style={styles.link}>
          {type === 'email' ? 'Edit email address' : 'Edit phone number'}
        </ThemeText>
      </AppTouchable>
      <View style={styles.news}>
        <ThemeText
          size="sm"
          color={failure ? '#DC2626' : '#15803D'}
          style={styles.centered}
          accessibilityLiveRegion="polite"
        >
          {failure || (isResent ? 'OTP has been resent' : '')}
        </ThemeText>
      </View>
      <OtpCodeInput
        // Another code starts with an empty field, and with waiting for its message.
        key={resendCount}
        value={code}
        showError={showError}
        lengthInput={otpLength}
        onFinalText={enter}
      />
      <Button
        title="Submit"
        size="lg"
        color={isComplete ? '#000000' : '#6B7280'}
        isLoading={isSubmitting}
        onPress={() => {
          if (isComplete) void submit(code);
        }}
        buttonStyle={styles.submit}
      />
      <View style={styles.resend}>
        {resendLoading === 'loading' && <ActivityIndicator size="small" color="#000000" />}
        <AppTouchable onPress={resend} disabled={!canResend} hitSlop={hitArea(28)} style={styles.edit}>
          <ThemeText color={canResend ? '#000000' : '#64748B'}>
            {canResend
              ? "Didn't Receive OTP? Resend"
              : `${translate('Resend OTP in')} ${resendWait.secondsLeft}s`}
          </ThemeText>
        </AppTouchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 16, backgroundColor: '#FFFFFF' },
  centered: { textAlign: 'center' },
  edit: { paddingVertical: 5 },
  link: { textDecorationLine: 'underline' },
  // The line keeps its place while it is empty.
  news: { minHeight: 30, justifyContent: 'flex-end', marginTop: 10, marginBottom: 6 },
  submit: { alignSelf: 'stretch', marginTop: 18 },
  resend: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: 12 },
});
