import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { isLoggedIn } from '@plovista/core/services/user';
import type { AppStorage } from '@plovista/core/state/appStorage';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { user_placeholder } from '../../images/user_placeholder';

interface DrawerHeaderAttributes {
  userName?: string;
  /** The addresses of two pictures. */
  userImg?: string;
  bgImg?: string;
  textColor?: string;
  showLoginRegister?: unknown;
  user?: AppStorage['user'];
}

/** Heads the menu, and leads to the account or to the ways to log in. */
export function DrawerHeader({
  attributes,
  onAction,
}: Pick<BlockViewProps<DrawerHeaderAttributes>, 'attributes' | 'onAction'>) {
  const { userName, userImg, bgImg, textColor, showLoginRegister, user } = attributes;
  const { color } = usePvThemeState();
  const isCustomer = isLoggedIn({ user });
  return (
    <View style={[styles.header, { backgroundColor: color.light }]}>
      {bgImg ? (
        <AppImage uri={bgImg} accessible={false} resizeMode="cover" style={StyleSheet.absoluteFill} />
      ) : null}
      {showLoginRegister ? (
        <AppTouchable
          onPress={() => void onAction?.({ action: isCustomer ? 'OPEN_MY_ACCOUNT' : 'OPEN_LOGIN_PAGE' })}
          style={styles.shopper}
        >
          <AppImage uri={userImg} src={user_placeholder} accessible={false} style={styles.picture} />
          {isCustomer ? (
            <View style={styles.texts}>
              <PlovistaText category="h1Heading" fontColor={textColor} numberOfLines={1}>
                {userName}
              </PlovistaText>
              <View style={styles.account}>
                <PlovistaText fontColor={textColor}>My Account</PlovistaText>
                <Icon name="chevron-right" size={16} color={textColor ?? color.dark} />
              </View>
            </View>
          ) : (
            <PlovistaText category="h1Heading" fontColor={textColor} numberOfLines={1} style={styles.texts}>
              Login | Register
            </PlovistaText>
          )}
        </AppTouchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 100, justifyContent: 'center' },
  shopper: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  picture: { width: 50, height: 50, borderRadius: 4 },
  texts: { flex: 1 },
  account: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
