import { MobileInputCard } from '@plovista/ui/otp/MobileInputCard';
import { OtpInputCard } from '@plovista/ui/otp/OtpInputCard';
import { useState } from 'react';
import { View } from 'react-native';

const soon = () => new Promise<void>((resolve) => setTimeout(resolve, 1500));

/** The two cards of a login by one-time code. "123456" is right. */
export function CodeCards() {
  const [number, setNumber] = useState('');
  const [error, setError] = useState<{ message: string }>();
  const [failures, setFailures] = useState(0);
  const [resend, setResend] = useState('idle');
  const verify = async (code: string) => {
    setError(undefined);
    await soon();
    if (code === '123456') return;
    setError({ message: 'This is not the code that we sent.' });
    setFailures(failures + 1);
  };
  return (
    <View style={{ gap: 24, backgroundColor: '#FFFFFF' }}>
      <MobileInputCard label="Log in with your phone" onChangeFormattedText={setNumber} />
      <OtpInputCard
        phoneNumber={number || '+91 98200 12345'}
        otpLength={6}
        verifyCode={verify}
        verifyErrorMessage={error}
        failedAttemptCount={failures}
        onEditNumber={() => setFailures(0)}
        resendLoading={resend}
        resendCode={async () => {
          setResend('loading');
          await soon();
          setResend('success');
        }}
      />
    </View>
  );
}
