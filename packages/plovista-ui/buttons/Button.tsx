import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export interface ButtonProps {
  title?: string;
  onPress?: () => void;
  /** "sm", "lg" or "xl"; anything else is the middle size. */
  size?: string;
  /** The background; of an outline button, the border and the title. */
  color?: string;
  textColor?: string;
  isOutline?: boolean;
  /** A spinner takes the title's place, and the button takes no presses. */
  isLoading?: boolean;
  disabled?: boolean;
  activityIndicatorColor?: string;
  fontType?: string;
  /** Changes all but the colours. */
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  /** What screen readers say in place of the title. */
  label?: string;
  testId?: string;
}

const middle = { paddingVertical: 10, paddingHorizontal: 15, borderRadius: 6 };

const paddings: Record<string, ViewStyle> = {
  sm: { paddingVertical: 5, paddingHorizontal: 10, borderRadius: 5 },
  lg: { paddingVertical: 15, paddingHorizontal: 20, borderRadius: 8 },
  xl: { paddingVertical: 20, paddingHorizontal: 25, borderRadius: 10 },
};

/** What the title takes at least. */
const titleHeight = 18;

const pressedLook = { opacity: 0.8 };

/** The theme kit's one text button. */
export function Button({
  title,
  onPress,
  size,
  color,
  textColor = '#FFFFFF',
  isOutline = false,
  isLoading = false,
  disabled = false,
  activityIndicatorColor,
  fontType = 'medium',
  buttonStyle,
  textStyle,
  leftIcon,
  rightIcon,
  label,
  testId,
}: ButtonProps) {
  const colors = isOutline
    ? { backgroundColor: 'transparent', borderColor: color ?? 'transparent' }
    : { backgroundColor: color ?? '#000000' };
  const titleColor = isOutline ? (color ?? '#000000') : textColor;
  const padding = (size && Object.hasOwn(paddings, size) && paddings[size]) || middle;
  const height = 2 * Number(padding.paddingVertical) + titleHeight;

  return (
    <AppTouchable
      testID={testId}
      accessibilityLabel={label ?? (isLoading ? title : undefined)}
      aria-busy={isLoading}
      onPress={onPress}
      disabled={disabled || isLoading}
      hitSlop={hitArea(height)}
      style={({ pressed }) => [
        styles.button,
        isOutline && styles.outline,
        padding,
        buttonStyle,
        colors,
        disabled && styles.disabled,
        pressed && pressedLook,
      ]}
    >
      {/* The title keeps its place under the spinner, so that the button keeps its size. */}
      <View style={[styles.content, isLoading && styles.hidden]}>
        {leftIcon}
        {title ? (
          <ThemeText size={size} fontFamily={fontType} color={titleColor} style={[styles.title, textStyle]}>
            {title}
          </ThemeText>
        ) : null}
        {rightIcon}
      </View>
      {isLoading && (
        <ActivityIndicator
          size="small"
          color={activityIndicatorColor ?? titleColor}
          style={StyleSheet.absoluteFill}
        />
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center' },
  outline: { borderWidth: 1 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  title: { textAlign: 'center', flexShrink: 1 },
  hidden: { opacity: 0 },
  disabled: { opacity: 0.7 },
});
