/*
 * The row above the wish list. Its two halves appear independently: the person icon for guests,
 * and the buttons for sharing and clearing once something is saved. It opens no dialog itself but
 * tells the parent which one was asked for.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { isEmpty } from '@plovista/core/dataSources/values';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { PersonIcon } from './PersonIcon';

interface WishlistHeaderProps {
  user: unknown;
  /**
   * Of unknown type, hence the Number() below: undefined becomes NaN and null becomes 0, neither
   * is greater than 0, and the buttons stay away.
   */
  wishlistLength: unknown;
  onShare: () => void;
  onOptions: () => void;
  onUserProfile: () => void;
}

/** What can be done with the whole list. Guests also learn how to keep it. */
export function WishlistHeader({
  user,
  wishlistLength,
  onShare,
  onOptions,
  onUserProfile,
}: WishlistHeaderProps) {
  const translate = useTranslate();
  return (
    <View style={styles.header}>
      {isEmpty(user) && (
        <AppTouchable
          onPress={onUserProfile}
          accessibilityLabel={translate('Save Your List')}
          style={({ pressed }) => [styles.person, pressed && styles.pressed]}
        >
          <PersonIcon />
        </AppTouchable>
      )}
      {Number(wishlistLength) > 0 && (
        <View style={styles.ways}>
          <TextButton title="SHARE" onPress={onShare} />
          <View style={styles.line} />
          <TextButton title="CLEAR LIST" onPress={onOptions} />
        </View>
      )}
    </View>
  );
}

/**
 * A const below the component that uses it, which works because it is first looked up when the
 * header renders.
 */
const TextButton = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <AppTouchable onPress={onPress} style={({ pressed }) => [styles.button, pressed && styles.pressed]}>
    <ThemeText size="sm" color="#151515">
      {title}
    </ThemeText>
  </AppTouchable>
);

/**
 * The ways take all the width that is left and align to its end, so the buttons stay on the right
 * with or without the person icon.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  person: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  ways: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  line: { width: 1, height: 12, backgroundColor: '#D8D8D8' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  pressed: { opacity: 0.5 },
});
