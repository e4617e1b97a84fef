/*
 * Draws a touchable with a title and an optional icon, or with a spinner while it is busy. The
 * caller's styles lie over the defaults. While busy it hands the title over as the accessibility
 * label, since no text is left to be read out.
 */
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { ReactNode } from 'react';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

interface StyledButtonProps {
  title: string;
  onPress: () => void;
  /**
   * Comes after the default look but before the pressed one, so the opacity still drops to 0.8
   * during a press.
   */
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Stands after the title. */
  icon?: ReactNode;
  /** A spinner takes the title's place, and the button takes no presses. */
  isBusy?: boolean;
  /**
   * The spinner takes nothing from textStyle, so a light button needs this set as well.
   */
  spinnerColor?: string;
  disabled?: boolean;
}

/** A button all of whose looks the settings of an extension can change. */
export const StyledButton = ({
  title,
  onPress,
  style,
  textStyle,
  icon,
  isBusy = false,
  spinnerColor = '#FFFFFF',
  disabled = false,
}: StyledButtonProps) => (
  <AppTouchable
    accessibilityLabel={isBusy ? title : undefined}
    aria-busy={isBusy}
    onPress={onPress}
    disabled={disabled || isBusy}
    hitSlop={hitArea(height)}
    style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
  >
    {isBusy ? (
      <ActivityIndicator size={18} color={spinnerColor} />
    ) : (
      <ThemeText fontFamily="bold" color="#FFFFFF" style={[styles.title, textStyle]}>
        {title}
      </ThemeText>
    )}
    {!isBusy && icon}
  </AppTouchable>
);

/**
 * Also the measure for the hit area, which stays at 32 when a style makes the button taller.
 */
const height = 32;

const styles = StyleSheet.create({
  button: {
    minHeight: height,
    flexDirection: 'row',
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 6,
    backgroundColor: '#000000',
  },
  title: { flexShrink: 1, textAlign: 'center' },
  pressed: { opacity: 0.8 },
});
