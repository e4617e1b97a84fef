import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ComponentProps } from 'react';
import { Input } from '../fields/Input';
import { LoginPage } from './LoginPage';

interface ForgotPasswordProps {
  logoUrl?: string;
  /** False asks for the address; with anything else, the mail is on its way. */
  isSuccessSubmit?: boolean;
  onEmailChange?: (text: string) => void;
  onEmailSubmit?: () => void;
  onLogin?: () => void;
  submitButtonText?: string;
  submitButtonLeft?: ComponentProps<typeof Button>['accessoryLeft'];
}

/** Asks where to send a mail that leads to a new password, and says that it was sent. */
export function ForgotPassword({ logoUrl, isSuccessSubmit, ...props }: ForgotPasswordProps) {
  const { spacing } = usePvThemeState();
  return (
    <LoginPage logoUrl={logoUrl}>
      {isSuccessSubmit === false ? (
        <>
          <Input
            label="Email Id"
            type="email-address"
            leftIcon="mail"
            autoComplete="email"
            captionIcon="info"
            caption="Enter your registered email id, You'll Receive an email with instructions to reset password."
            onChangeText={props.onEmailChange}
          />
          <Button status="dark" accessoryLeft={props.submitButtonLeft} onPress={props.onEmailSubmit}>
            {props.submitButtonText || 'Submit'}
          </Button>
        </>
      ) : (
        <>
          <PlovistaText status="demiDark" style={{ textAlign: 'center', paddingVertical: spacing.lg }}>
            Instructions to reset password has been send to your email Address. Please check your email.
          </PlovistaText>
          <Button status="dark" onPress={props.onLogin}>
            Login
          </Button>
        </>
      )}
    </LoginPage>
  );
}
