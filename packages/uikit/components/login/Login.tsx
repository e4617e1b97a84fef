import { Button } from '@plovista/ui/base/button/Button';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Input } from '../fields/Input';
import { LoginPage } from './LoginPage';
import { OtherWay } from './OtherWay';
import { SocialLogin, type SocialLoginHandlers } from './SocialLogin';

interface LoginProps extends SocialLoginHandlers {
  logoUrl?: string;
  /** False leaves out the login by other services. */
  socialLogin?: boolean;
  onChangeUsername?: (text: string) => void;
  onChangePassword?: (text: string) => void;
  onLogin?: () => void;
  onCreateAccount?: () => void;
  onForgetPassword?: () => void;
  loginButtonText?: string;
  loginButtonLeft?: ComponentProps<typeof Button>['accessoryLeft'];
}

/** Asks for name and password. The caller keeps what is typed, and logs in. */
export const Login = ({
  logoUrl,
  socialLogin = true,
  onChangeUsername,
  onChangePassword,
  onLogin,
  onCreateAccount,
  onForgetPassword,
  loginButtonText,
  loginButtonLeft,
  ...social
}: LoginProps) => (
  <LoginPage
    logoUrl={logoUrl}
    below={
      <>
        {socialLogin ? <SocialLogin google apple facebook {...social} /> : null}
        <OtherWay question="New user?" answer="SIGN UP" onPress={onCreateAccount} />
      </>
    }
  >
    <Input
      label="Username or Email"
      leftIcon="user"
      autoComplete="username"
      textContentType="username"
      onChangeText={onChangeUsername}
    />
    <Input
      label="Password"
      type="password"
      leftIcon="key"
      autoComplete="current-password"
      onChangeText={onChangePassword}
    />
    <Button small status="white" onPress={onForgetPassword} wholeContainerStyle={styles.forgotten}>
      Forget Password?
    </Button>
    <Button status="dark" accessoryLeft={loginButtonLeft} onPress={onLogin}>
      {loginButtonText || 'Login'}
    </Button>
  </LoginPage>
);

const styles = StyleSheet.create({ forgotten: { alignSelf: 'flex-end', marginTop: -8 } });
