/*
 * Draws one button of fixed height that takes an equal share of the row it stands in. The caller
 * supplies the colours, and `color` fills both background and border. While it loads, a spinner
 * takes the title's place and presses are blocked. A button without `onPress` is disabled too, so
 * it can serve as a plain notice.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, StyleSheet } from 'react-native';

export interface BarButtonProps {
  /**
   * Also the spoken label. Without one, the label is the translated "Loading", so a button that
   * starts with a spinner still has a name.
   */
  title?: string;
  color: string;
  textColor: string;
  isLoading?: boolean;
  /** Of a pair, which looks like one button that is split. */
  position?: 'left' | 'right';
  /**
   * Wins over `position`: with no rounded corners there is nothing to flatten, so the styles for
   * the halves are skipped.
   */
  isSquare?: boolean;
  onPress?: () => void;
}

/** One of the buttons that share the width of a bar. */
export function BarButton({
  title,
  color,
  textColor,
  isLoading,
  position,
  isSquare,
  onPress,
}: BarButtonProps) {
  const translate = useTranslate();
  return (
    <AppTouchable
      accessibilityLabel={translate(title ?? 'Loading')}
      aria-busy={isLoading}
      disabled={isLoading || !onPress}
      onPress={onPress}
      style={({ pressed }) => [
        styles.button,
        { backgroundColor: color, borderColor: color },
        isSquare ? styles.square : position && styles[position],
        pressed && styles.pressed,
      ]}
    >
      {isLoading ? (
        <ActivityIndicator color={textColor} />
      ) : (
        <ThemeText size="md" fontFamily="medium" color={textColor} style={styles.title}>
          {title}
        </ThemeText>
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: {
    flex: 1,
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
  },
  square: { borderRadius: 0 },
  left: { borderTopEndRadius: 0, borderBottomEndRadius: 0 },
  right: { borderTopStartRadius: 0, borderBottomStartRadius: 0 },
  pressed: { opacity: 0.8 },
  title: { textAlign: 'center' },
});
