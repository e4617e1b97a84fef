import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { Touchable } from '@plovista/platform/touchable';
import { noFocusRing } from '@plovista/ui/inputs/noFocusRing';
import type { ReactNode, Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { fieldStyle } from './fieldStyle';

const { color, font, spacing } = HvnStyleTokens;

const length = 6;

export const isPincode = (text: string): boolean => /^\d{6}$/.test(text);

/** The pincode that an address has, also as "411 001"; nothing when it has another kind of code. */
export function readPincode(code: unknown): string | undefined {
  const digits = String(code ?? '').replace(/\s/g, '');
  return isPincode(digits) ? digits : undefined;
}

interface PincodeFieldProps {
  inputRef?: Ref<TextInput>;
  value: string;
  onChange: (pincode: string) => void;
  /** The keyboard's own way to start a search. */
  onSubmit?: () => void;
  /** Stand in the frame, beside what is typed. */
  start?: ReactNode;
  end?: ReactNode;
}

/** Takes a pincode, also one that is pasted as "411 001". */
export function PincodeField({ inputRef, value, onChange, onSubmit, start, end }: PincodeFieldProps) {
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  return (
    <View style={styles.frame}>
      {start}
      <TextInput
        ref={inputRef}
        value={value}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, length))}
        onSubmitEditing={onSubmit}
        maxLength={length + 1}
        keyboardType="number-pad"
        returnKeyType="done"
        autoComplete="postal-code"
        placeholder={translate('Enter Pincode')}
        placeholderTextColor={color.textLight}
        accessibilityLabel={translate('Enter Pincode')}
        style={[styles.input, { textAlign }]}
      />
      {end}
    </View>
  );
}

/** Empties the field that it stands in. */
export function ClearButton({ onPress }: { onPress: () => void }) {
  const translate = useTranslate();
  return (
    <Touchable onPress={onPress} accessibilityLabel={translate('Clear')} style={styles.clear}>
      <Icon name="x" size={18} color={color.primaryBlack} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    ...fieldStyle,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
  },
  input: {
    flex: 1,
    minWidth: 0,
    height: 46,
    fontFamily: font.family.regular,
    // Smaller ones make a browser zoom in.
    fontSize: Math.max(16, font.size.base),
    color: color.primaryBlack,
    ...noFocusRing,
  },
  clear: { width: 44, height: 46, alignItems: 'center', justifyContent: 'center' },
});
