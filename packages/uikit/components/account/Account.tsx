import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { View } from 'react-native';
import { ToSignIn, type ToSignInProps } from '../login/ToSignIn';
import { ActionBar } from '../rows/ActionBar';
import { ProfileCard } from './ProfileCard';

interface AccountProps extends Omit<ToSignInProps, 'showSocialLogin'> {
  signedIn?: boolean;
  userName?: string;
  /** The address of the shopper's picture. */
  imageUrl?: string;
  logoutAction?: () => void;
  /** False leaves out the login by other services. */
  socialLogin?: boolean;
}

/** Who is logged in, and the way out; guests are invited to log in. */
export function Account({
  signedIn = false,
  userName = '',
  imageUrl,
  logoutAction,
  socialLogin,
  ...toSignIn
}: AccountProps) {
  const { color, spacing } = usePvThemeState();
  return (
    <View style={{ flexGrow: 1, gap: spacing.base, padding: spacing.small, backgroundColor: color.white }}>
      {signedIn ? (
        <>
          <ProfileCard attributes={{ image: imageUrl, title: userName }} />
          <View>
            <PlovistaText status="grey">Settings</PlovistaText>
            <ActionBar attributes={{ title: 'Logout', leftIcon: 'log-out' }} onPress={logoutAction} />
          </View>
        </>
      ) : (
        <ToSignIn {...toSignIn} showSocialLogin={socialLogin} />
      )}
    </View>
  );
}
