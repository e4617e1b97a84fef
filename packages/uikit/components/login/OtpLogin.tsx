import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useState } from 'react';
import { View } from 'react-native';
import { Input } from '../fields/Input';
import { LoginPage } from './LoginPage';

/** The look of a login by a code, in two steps. It sends none, and logs nobody in. */
export function OtpLogin({ logoUrl }: { logoUrl?: string }) {
  const [isCodeStep, setCodeStep] = useState(false);
  return (
    <LoginPage logoUrl={logoUrl} below={<ByMail />}>
      {isCodeStep ? (
        <>
          <Input
            // Else the number that was typed before would stand in it.
            key="code"
            label="Enter OTP"
            type="number"
            leftIcon="key"
            autoComplete="one-time-code"
            caption="Enter OTP send to your Mobile Number"
          />
          <Button status="dark" onPress={() => setCodeStep(false)}>
            Login
          </Button>
          <Button small status="white">
            Resend OTP
          </Button>
        </>
      ) : (
        <>
          <Input key="number" label="Mobile Number" type="number" leftIcon="phone" autoComplete="tel" />
          <Button status="dark" onPress={() => setCodeStep(true)}>
            Send OTP
          </Button>
        </>
      )}
    </LoginPage>
  );
}

function ByMail() {
  const { spacing } = usePvThemeState();
  return (
    <View style={{ alignItems: 'center', gap: spacing.small, padding: spacing.base }}>
      <PlovistaText status="demiDark">Sign in using email</PlovistaText>
      <Button block outline status="dark">
        Sign In
      </Button>
    </View>
  );
}
