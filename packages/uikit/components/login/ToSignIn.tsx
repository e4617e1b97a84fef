import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View } from 'react-native';
import { SocialLogin, type SocialLoginHandlers } from './SocialLogin';

export interface ToSignInProps extends SocialLoginHandlers {
  loginAction?: () => void;
  createAccountAction?: () => void;
  /** False leaves out the login by other services. */
  showSocialLogin?: boolean;
}

/** Invites a guest to log in. */
export function ToSignIn({
  loginAction,
  createAccountAction,
  showSocialLogin = true,
  ...social
}: ToSignInProps) {
  const { color, spacing } = usePvThemeState();
  return (
    <View style={[styles.column, { gap: spacing.md, backgroundColor: color.white }]}>
      <PlovistaText style={styles.text}>Sign In to your account to get personalised features</PlovistaText>
      <View style={[styles.buttons, { gap: spacing.small }]}>
        <Button outline status="dark" onPress={createAccountAction} wholeContainerStyle={styles.button}>
          Create Account
        </Button>
        <Button status="dark" onPress={loginAction} wholeContainerStyle={styles.button}>
          Login
        </Button>
      </View>
      {showSocialLogin ? <SocialLogin google apple facebook {...social} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
  buttons: { width: '100%', flexDirection: 'row' },
  button: { flex: 1 },
});
