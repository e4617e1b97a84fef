/*
 * Draws a box with a tick and, beside it, a label and an error, all within one touchable. It holds
 * no state: `isTicked` decides what shows and `onPress` reports a press, so `CheckBox` and
 * `ControlledCheckBox` can share it and differ in who keeps the value. The white check is drawn
 * whether or not the box is ticked; what ticking changes is the fill and the border behind it.
 */
import { Icon } from '@plovista/app/ui/Icon';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export interface TickBoxProps {
  /** A text, or something that is drawn as it is. */
  label?: ReactNode;
  /** What screen readers say in place of a label that is no text. */
  accessibilityLabel?: string;
  /** What is wrong with the choice. */
  error?: string;
  /**
   * Colours fill and border while the box is ticked. If it is disabled as well, the grey border
   * comes later in the style list and wins, while the fill keeps this colour.
   */
  activeColor?: string;
  small?: boolean;
  disable?: boolean;
  noMargin?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Comes last in the box's style list, so it can override the size, the ticked colours and the
   * disabled border.
   */
  boxStyle?: StyleProp<ViewStyle>;
  /**
   * Applies to a label that is a text; another node is drawn without it. It follows the line
   * height that is set from the box's size, so a `lineHeight` given here replaces that one.
   */
  labelStyles?: StyleProp<TextStyle>;
  testId?: string;
}

/** What both check boxes look like. */
export function TickBox({
  isTicked,
  onPress,
  label,
  accessibilityLabel,
  error,
  activeColor = '#212121',
  small = false,
  disable = false,
  noMargin = false,
  containerStyle,
  boxStyle,
  labelStyles,
  testId,
}: TickBoxProps & { isTicked: boolean; onPress: () => void }) {
  // The label's line height is the same number, which keeps its first line level with the box: 20
  // and 20, or 18 and 18 when small. The hit area is worked out from it too.
  const size = small ? 18 : 20;
  return (
    <AppTouchable
      testID={testId}
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={isTicked}
      disabled={disable}
      onPress={onPress}
      hitSlop={hitArea(size)}
      style={[styles.line, !noMargin && styles.margin, containerStyle]}
    >
      <View
        style={[
          styles.box,
          { width: size, height: size },
          isTicked && { backgroundColor: activeColor, borderColor: activeColor },
          disable && styles.disabled,
          boxStyle,
        ]}
      >
        <Icon name="check" size={small ? 14 : 16} color="#FFFFFF" />
      </View>
      <View style={styles.texts}>
        {label && typeof label === 'string' ? (
          <ThemeText fontFamily="medium" style={[{ lineHeight: size }, labelStyles]}>
            {label}
          </ThemeText>
        ) : (
          label
        )}
        {error ? (
          <ThemeText size="sm" color="#E03131">
            {error}
          </ThemeText>
        ) : null}
      </View>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  margin: { marginBottom: 12 },
  box: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 4 },
  disabled: { borderColor: '#A1A1AA' },
  texts: { flexShrink: 1 },
});
