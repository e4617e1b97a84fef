import { Button } from '@plovista/ui/base/button/Button';
import type { ComponentProps } from 'react';
import { Input } from '../fields/Input';
import { LoginPage } from './LoginPage';
import { OtherWay } from './OtherWay';

interface SignUpProps {
  logoUrl?: string;
  /** False leaves out the mobile number. */
  showMobileField?: boolean;
  onChangeUsername?: (text: string) => void;
  onChangeEmail?: (text: string) => void;
  onChangePassword?: (text: string) => void;
  onChangeRePassword?: (text: string) => void;
  onChangeMobile?: (text: string) => void;
  onRegister?: () => void;
  onLogin?: () => void;
  registerButtonText?: string;
  registerButtonLeft?: ComponentProps<typeof Button>['accessoryLeft'];
}

/** Asks for what an account needs. The caller keeps what is typed, and opens the account. */
export const SignUp = ({ showMobileField = true, registerButtonText, ...props }: SignUpProps) => (
  <LoginPage
    logoUrl={props.logoUrl}
    below={<OtherWay question="Already have an account?" answer="SIGN IN" onPress={props.onLogin} />}
  >
    <Input
      label="Username*"
      leftIcon="user"
      autoComplete="username-new"
      textContentType="username"
      onChangeText={props.onChangeUsername}
    />
    <Input
      label="Email*"
      type="email-address"
      leftIcon="mail"
      autoComplete="email"
      onChangeText={props.onChangeEmail}
    />
    <Input
      label="Password*"
      type="password"
      leftIcon="key"
      autoComplete="new-password"
      onChangeText={props.onChangePassword}
    />
    <Input
      label="Repeat Password*"
      type="password"
      leftIcon="key"
      autoComplete="new-password"
      onChangeText={props.onChangeRePassword}
    />
    {showMobileField ? (
      <Input
        label="Mobile Number"
        type="number"
        leftIcon="phone"
        autoComplete="tel"
        onChangeText={props.onChangeMobile}
      />
    ) : null}
    <Button status="dark" accessoryLeft={props.registerButtonLeft} onPress={props.onRegister}>
      {registerButtonText || 'Register'}
    </Button>
  </LoginPage>
);
