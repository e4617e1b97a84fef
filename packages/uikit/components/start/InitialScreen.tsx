import { Button } from '@plovista/ui/base/button/Button';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ToSignIn, type ToSignInProps } from '../login/ToSignIn';

interface InitialScreenProps extends Omit<ToSignInProps, 'showSocialLogin'> {
  imageSource?: ComponentProps<typeof AppImage>['src'];
  /** False leaves out the login by other services. */
  socialLogin?: boolean;
  skipAction?: () => void;
  /** False leaves out the way on without an account. */
  showSkip?: boolean;
}

/** Invites whoever opens the app for the first time to log in. */
export function InitialScreen({
  imageSource,
  socialLogin = true,
  skipAction,
  showSkip = true,
  ...toSignIn
}: InitialScreenProps) {
  const { color, spacing } = usePvThemeState();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { backgroundColor: color.white }]}>
      <AppImage src={imageSource} accessible={false} resizeMode="cover" style={styles.picture} />
      <View style={[styles.invitation, { padding: spacing.base }]}>
        <ToSignIn {...toSignIn} showSocialLogin={socialLogin} />
      </View>
      {showSkip ? (
        <Button
          small
          status="light"
          onPress={skipAction}
          wholeContainerStyle={[styles.skip, { top: top + spacing.base, end: spacing.base }]}
        >
          SKIP
        </Button>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  picture: { width: '100%', height: '65%' },
  invitation: { height: '35%', justifyContent: 'center' },
  skip: { position: 'absolute' },
});
