/*
 * Draws the touchable header of the drawer from the current shopper, the block's attributes and
 * the shop's style settings. A logged-in shopper sees a name and a way to the account, anybody
 * else an invitation to log in. A press closes the drawer and then opens the page that fits the
 * same login state.
 */
import { PlovistaRemoteImage } from '@plovista/app/images/PlovistaRemoteImage';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useExtensionAsBoolean, useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Avatar } from './Avatar';
import { useShopper } from './useShopper';

/** Greets the shopper at the top of the drawer, and leads to the account or to the ways to log in. */
export function DrawerHeader({ attributes, onAction }: BlockViewProps<{ textColor?: string }>) {
  const shopper = useShopper();
  const { textColor = '#ffffff' } = attributes;
  // The block's own colour, white if it has none, serves as the fallback for the shop's setting.
  const color = useExtensionConfig('advanced-styles', 'drawer_header_text_color', textColor);
  const marginTop = useMargin();

  // The closing is awaited before the page is asked for, so the two actions go out in this order.
  // Without an onAction a press does nothing.
  const open = async () => {
    await onAction?.({ action: 'CLOSE_DRAWER' });
    await onAction?.({ action: shopper.isLoggedin ? 'OPEN_MY_ACCOUNT' : 'OPEN_LOGIN_PAGE' });
  };

  return (
    <AppTouchable onPress={() => void open()} style={{ marginTop }}>
      <PlovistaRemoteImage name="DRAWER_HEADER" background resizeMode="cover" style={styles.header}>
        <Avatar user={shopper} width={70} textSize="xl" />
        {shopper.isLoggedin ? (
          <View style={styles.texts}>
            <ThemeText size="md" fontFamily="medium" color={color} numberOfLines={2} style={styles.centered}>
              {shopper.name || 'Welcome'}
            </ThemeText>
            <View style={styles.account}>
              <ThemeText color={color}>Account</ThemeText>
              <Icon name="chevron-right" size={16} color={color} />
            </View>
          </View>
        ) : (
          <ThemeText size="md" fontFamily="medium" color={color}>
            Login/Register
          </ThemeText>
        )}
      </PlovistaRemoteImage>
    </AppTouchable>
  );
}

/** Keeps the header clear of the status bar, where the shop asks for it. */
function useMargin(): number {
  const isSetDown = useExtensionAsBoolean('advanced-styles', 'drawer_header_margin');
  // Read before the early return below, because hooks must run in the same order on each render.
  const { width, height } = useWindowDimensions();
  if (!isSetDown) return 0;
  if (Platform.OS !== 'ios') return 56;
  // Tall screens get the larger margin: 844 by 390 gives about 2.16 and so 108, while 667 by 375
  // gives about 1.78 and so 72.
  return height / width > 1.8 ? 108 : 72;
}

/**
 * The dark ground keeps the default white text legible where no picture covers it.
 */
const styles = StyleSheet.create({
  header: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    padding: 20,
    backgroundColor: '#212121',
  },
  texts: { alignItems: 'center', gap: 4 },
  centered: { textAlign: 'center' },
  account: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
