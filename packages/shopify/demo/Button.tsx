/*
 * Draws the demo's text button in a filled or a quiet look, with a spinner in place of the label
 * while it is busy. The label stays the accessible name throughout, so a screen reader can still
 * tell which button is waiting.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { colors } from './look';

interface ButtonProps {
  label: string;
  onPress: () => void;
  /** Stands beside a button that matters more. */
  isQuiet?: boolean;
  /**
   * Blocks presses like isDisabled but without the fade, since the spinner already shows the wait.
   */
  isBusy?: boolean;
  isDisabled?: boolean;
}

/** As wide as the row that it stands in allows. */
export function Button({ label, onPress, isQuiet = false, isBusy = false, isDisabled = false }: ButtonProps) {
  const color = isQuiet ? colors.ink : colors.paper;
  return (
    <BaseTouchable
      accessibilityLabel={label}
      aria-busy={isBusy}
      disabled={isBusy || isDisabled}
      onPress={onPress}
      style={[styles.button, isQuiet && styles.quiet, isDisabled && styles.disabled]}
    >
      {isBusy ? (
        <ActivityIndicator color={color} />
      ) : (
        <BaseText size="md" fontFamily="medium" color={color} numberOfLines={1}>
          {label}
        </BaseText>
      )}
    </BaseTouchable>
  );
}

/**
 * The quiet look drops the fill but keeps the ink border, so both kinds have the same size side by
 * side.
 */
const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexShrink: 1,
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: colors.ink,
    backgroundColor: colors.ink,
  },
  quiet: { backgroundColor: 'transparent' },
  disabled: { opacity: 0.4 },
});
