import { useTranslate } from '@plovista/app/theme/translations';
import { Touchable } from '@plovista/platform/touchable';
import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { gold } from '../look';
import { membershipSettings } from '../membershipSettings';
import type { Joining } from './useJoinMembership';

const { color, spacing } = HvnStyleTokens;

const looks = {
  dark: { text: color.white, box: { backgroundColor: color.pagination2 } },
  light: { text: color.pagination2, box: { backgroundColor: color.white } },
  gold: { text: color.pagination2, box: { backgroundColor: gold } },
  outlined: { text: color.pagination2, box: { borderWidth: 1, borderColor: color.pagination2 } },
  plain: { text: color.textOrange, box: undefined },
} satisfies Record<string, { text: string; box: ViewStyle | undefined }>;

interface JoinButtonProps {
  joining: Joining;
  look?: keyof typeof looks;
  /** In place of the words that the configuration has for joining. */
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** Puts the membership into the bag, once. */
export function JoinButton({ joining, look = 'dark', title, style }: JoinButtonProps) {
  const { isJoining, isInBag, join } = joining;
  const { joinText } = membershipSettings();
  const translate = useTranslate();
  const { text, box } = looks[look];
  const words = isInBag ? 'ADDED TO THE CART' : (title ?? translate(joinText).toUpperCase());
  return (
    <Touchable
      onPress={join}
      disabled={isJoining || isInBag}
      aria-label={translate(words)}
      aria-busy={isJoining}
      style={({ pressed }) => [styles.button, box, style, pressed && styles.pressed]}
    >
      {isJoining ? (
        <ActivityIndicator size="small" color={text} />
      ) : (
        <HvnText face="medium" color={text} style={[styles.words, isInBag && styles.done]}>
          {words}
        </HvnText>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: spacing.xxl,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderRadius: spacing.md,
  },
  pressed: { opacity: 0.8 },
  words: { textAlign: 'center' },
  done: { opacity: 0.7 },
});
