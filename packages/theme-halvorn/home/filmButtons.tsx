/*
 * Provides the two kinds of pressable text that go with a film: a filled button and an underlined
 * link. Both draw nothing when their text is missing or empty, so callers can pass on optional
 * texts without checking them first.
 */
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnButton } from '../ui/HvnButton';
import { HvnText } from '../ui/HvnText';
import { RightArrow } from './RightArrow';

const { color, getFontSize, spacing } = HvnStyleTokens;

interface FilmButtonProps {
  /** Without it there is no button. */
  text?: string;
  /**
   * Required even where the text may be missing; it is simply not used then.
   */
  onPress: () => void;
}

/** A filled button on a film, half as wide as its line. */
export const FilmButton = ({ text, onPress, isLight = false }: FilmButtonProps & { isLight?: boolean }) =>
  text ? (
    <HvnButton
      title={text}
      onPress={onPress}
      mainContainer={styles.half}
      container={isLight && styles.light}
      textStyle={isLight && styles.dark}
    />
  ) : null;

/**
 * The link's style and its `hitArea` use the same value, so a change here moves both together.
 */
const lineHeight = getFontSize(20);

/** An underlined text on a dark ground. */
export const FilmLink = ({ text, onPress, hasArrow = false }: FilmButtonProps & { hasArrow?: boolean }) =>
  text ? (
    <GuardedTouchable onPress={onPress} hitSlop={hitArea(lineHeight)} style={styles.link}>
      <HvnText face="medium" color="white" style={styles.linkText}>
        {text}
      </HvnText>
      {hasArrow && (
        <View aria-hidden>
          <RightArrow width={16} height={13} />
        </View>
      )}
    </GuardedTouchable>
  ) : null;

/**
 * `alignSelf` keeps the link as wide as its text and arrow; stretched over its parent, it would
 * also react to presses on the empty space beside them.
 */
const styles = StyleSheet.create({
  half: { flex: 1 },
  light: { borderColor: color.white, backgroundColor: color.white },
  dark: { color: color.primaryBlack },
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: spacing.small },
  linkText: { lineHeight, textDecorationLine: 'underline' },
});
