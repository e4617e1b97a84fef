/*
 * Puts a label above a text input and, when there is one, an error below it. Nothing is stored
 * here: the other props pass through to the input, so a caller such as FormField steers value and
 * events from outside.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { colors } from './look';

export interface FieldProps extends ComponentPropsWithRef<typeof TextInput> {
  label: string;
  /** What is wrong with what was typed. */
  error?: string;
}

/**
 * inputProps come after the defaults and can replace them, the accessible name included. style is
 * taken out first because it has to be merged with the field's own look instead of replacing it.
 */
export function Field({ label, error, style, ...inputProps }: FieldProps) {
  return (
    <View style={styles.field}>
      <BaseText size="sm" color={colors.slate}>
        {label}
      </BaseText>
      <TextInput
        accessibilityLabel={label}
        placeholderTextColor={colors.slate}
        style={[styles.input, Boolean(error) && styles.wrong, style]}
        {...inputProps}
      />
      {Boolean(error) && (
        <BaseText size="sm" color={colors.clay} accessibilityLiveRegion="polite">
          {error}
        </BaseText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexGrow: 1, flexShrink: 1, gap: 6 },
  input: {
    minHeight: 50,
    paddingHorizontal: 14,
    fontSize: 16,
    color: colors.ink,
    borderRadius: 2,
    borderWidth: 1,
    borderColor: colors.mist,
    backgroundColor: colors.white,
  },
  wrong: { borderColor: colors.clay },
});
