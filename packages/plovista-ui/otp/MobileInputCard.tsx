/*
 * Lays out a phone number field and a button that asks for the code, with an optional label above
 * them. The card keeps no state of its own: the field props it picks go straight through, and a
 * change in the field is handed on to the caller's callbacks. The button and the keyboard's submit
 * key lead to the same `onPress`.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import { StyleSheet, View } from 'react-native';
import { Button } from '../buttons/Button';
import { PhoneNumberField, type PhoneNumberFieldProps } from '../forms/phone/PhoneNumberField';
import { ThemeText } from '../text/ThemeText';

export interface MobileInputCardProps
  extends Pick<
    PhoneNumberFieldProps,
    'value' | 'defaultValue' | 'defaultCountryCode' | 'countryCodes' | 'onChange'
  > {
  label?: string;
  /**
   * Gets the first argument of `onChange` alone.
   */
  onChangeText?: (number: string) => void;
  /** Gets the number after its country's calling code. */
  onChangeFormattedText?: (number: string) => void;
  onPress?: () => void;
  /**
   * While true, submitting from the keyboard does nothing, so a request under way isn't started
   * again from there.
   */
  isLoading?: boolean;
  /** Count where the theme names no colours for buttons. */
  buttonColor?: string;
  buttonTextColor?: string;
}

/** Takes the phone number that a one-time code goes to. */
export function MobileInputCard({
  label,
  onChange,
  onChangeText,
  onChangeFormattedText,
  onPress,
  isLoading = false,
  buttonColor = '#000',
  buttonTextColor = '#fff',
  ...fieldProps
}: MobileInputCardProps) {
  const { colors } = useStyles().theme;
  // An empty colour in the theme falls back too, because of `||`. The button's text and its
  // activity indicator share the result.
  const textColor = colors.primaryButtonText || buttonTextColor;
  return (
    <View style={styles.card}>
      {label ? (
        <ThemeText size="md" fontFamily="medium" style={styles.label}>
          {label}
        </ThemeText>
      ) : null}
      <PhoneNumberField
        {...fieldProps}
        onChange={(number, international, country) => {
          // `onChange` runs first, then the two callbacks that get one text each; a caller may
          // give any of them or none.
          onChange?.(number, international, country);
          onChangeText?.(number);
          onChangeFormattedText?.(international);
        }}
        onSubmitEditing={isLoading ? undefined : onPress}
        autoFocus
        style={styles.field}
      />
      <Button
        title="Receive OTP"
        size="md"
        color={colors.primaryButtonBackground || buttonColor}
        textColor={textColor}
        activityIndicatorColor={textColor}
        isLoading={isLoading}
        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 12 },
  label: { textAlign: 'center', marginBottom: 24 },
  field: { height: 50, borderRadius: 6, borderColor: '#64748B', marginBottom: 18 },
});
