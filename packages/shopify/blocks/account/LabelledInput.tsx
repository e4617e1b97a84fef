/*
 * Draws a label above an outlined input that gets the remaining input properties, and gives the
 * translated label to screen readers as the field's name.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { InputProps } from '@plovista/ui/inputs/Input';
import { OutlinedInput } from '@plovista/ui/inputs/OutlinedInput';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';

/**
 * An `accessibilityLabel` among the input properties has no effect, since the translated label is
 * set after they are spread.
 */
interface LabelledInputProps extends InputProps {
  label: string;
}

/** A field below its label, which also says what to enter where there is no `placeholder`. */
export function LabelledInput({ label, placeholder = label, ...inputProps }: LabelledInputProps) {
  // Needed for the accessibility label alone; the visible label and the placeholder are handed on
  // as they came.
  const translate = useTranslate();
  return (
    <View style={styles.field}>
      <ThemeText size="sm" color="#4F4F4F" style={styles.label}>
        {label}
      </ThemeText>
      <OutlinedInput {...inputProps} placeholder={placeholder} accessibilityLabel={translate(label)} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 6 },
  label: { alignSelf: 'flex-start' },
});
