/*
 * Draws the account's owner as a centred card with avatar, name, e-mail and phone, leaving out
 * what is unknown.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import { Avatar } from './Avatar';
import { useShopper } from './useShopper';

/** Who the account belongs to. */
export function ProfileCard() {
  // Unknown details arrive as empty strings, which is why plain truth tests below are enough to
  // skip a line.
  const shopper = useShopper();
  const { styles, theme } = useStyles(styleSheet);
  // The index can serve as key because the list has two entries in a fixed order; a missing one
  // becomes null and does not shift the other.
  return (
    <View style={styles.card}>
      <Avatar user={shopper} width={85} textSize="2xl" />
      {shopper.name ? (
        <ThemeText size="lg" fontFamily="medium" color={theme.colors.text} style={styles.text}>
          {shopper.name}
        </ThemeText>
      ) : null}
      {[shopper.email, shopper.phone].map((line, index) =>
        line ? (
          <ThemeText key={index} color={theme.colors.text} style={styles.text}>
            {line}
          </ThemeText>
        ) : null,
      )}
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  card: {
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    paddingVertical: 24,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
    backgroundColor: colors.background,
  },
  text: { textAlign: 'center' },
}));
