import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { noFocusRing } from '../../inputs/noFocusRing';
import { PickerSheet } from '../../inputs/PickerSheet';
import { styles as scale } from '../../styles';
import { ThemeText } from '../../text/ThemeText';
import { AppTouchable } from '../../touchable/AppTouchable';
import {
  findCountries,
  internationalNumber,
  offeredCountries,
  type PhoneCountry,
  startCountry,
} from './phoneNumber';

export interface PhoneNumberFieldProps
  extends Pick<TextInputProps, 'autoFocus' | 'onSubmitEditing' | 'testID'> {
  /** The caller keeps the number; otherwise the field does, from `defaultValue` on. */
  value?: string;
  defaultValue?: string;
  defaultCountryCode?: string;
  /** The countries to choose from; all, when there are none. */
  countryCodes?: string[];
  /** Gets the number as it was typed, and as the world dials it; both are empty once it is gone. */
  onChange?: (typed: string, international: string, country: PhoneCountry) => void;
  /** The line between the country and the number. */
  lineColor?: string;
  style?: StyleProp<ViewStyle>;
}

const asItem = (country: PhoneCountry) => ({
  value: country.code,
  label: country.name,
  note: `+${country.callingCode}`,
  country,
});

/** A phone number after its country's calling code, which opens the list of countries. */
export function PhoneNumberField({
  value,
  defaultValue = '',
  defaultCountryCode = 'IN',
  countryCodes,
  onChange,
  lineColor = '#64748B',
  style,
  ...fieldProps
}: PhoneNumberFieldProps) {
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  const countries = offeredCountries(countryCodes);
  const [country, setCountry] = useState(() => startCountry(countries, defaultCountryCode));
  const [typed, setTyped] = useState(defaultValue);
  const [isChoosing, setIsChoosing] = useState(false);
  const number = value ?? typed;

  const report = (text: string, inCountry: PhoneCountry) =>
    onChange?.(text, internationalNumber(inCountry.callingCode, text), inCountry);
  const reportStart = useEffectEvent(() => {
    if (value === undefined && typed !== '') report(typed, country);
  });
  // The caller knows the number that stands here from the start, but not with this country's calling code.
  useEffect(() => reportStart(), []);

  return (
    <View style={[styles.frame, style]}>
      <AppTouchable
        onPress={() => setIsChoosing(true)}
        disabled={countries.length < 2}
        accessibilityLabel={`${translate('Country')}: ${country.name} +${country.callingCode}`}
        style={({ pressed }) => [styles.country, pressed && styles.pressed]}
      >
        <ThemeText color="#64748B">{country.code}</ThemeText>
        <ThemeText style={styles.callingCode}>{`+${country.callingCode}`}</ThemeText>
        {countries.length > 1 && <Icon name="chevron-down" size={16} color="#64748B" />}
      </AppTouchable>
      <TextInput
        {...fieldProps}
        value={number}
        onChangeText={(text) => {
          setTyped(text);
          report(text, country);
        }}
        accessibilityLabel={translate('Phone number')}
        placeholder={translate('Phone number')}
        placeholderTextColor="#868E96"
        keyboardType="phone-pad"
        autoComplete="tel-national"
        textContentType="telephoneNumber"
        style={[styles.number, { borderStartColor: lineColor, textAlign }]}
      />
      <PickerSheet
        label="Select Country"
        find={(search) => findCountries(countries, search).map(asItem)}
        value={country.code}
        isVisible={isChoosing}
        onClose={() => setIsChoosing(false)}
        onChoose={({ country: chosen }) => {
          setCountry(chosen);
          setIsChoosing(false);
          if (number !== '') report(number, chosen);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    width: '100%',
    height: 50,
    borderWidth: 1,
    overflow: 'hidden',
    backgroundColor: '#FFFFFF',
  },
  country: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12 },
  pressed: { backgroundColor: '#F1F5F9' },
  callingCode: { fontFamily: scale.fontFamily.regular },
  number: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 12,
    paddingVertical: 0,
    borderStartWidth: 1,
    fontSize: 16,
    fontFamily: scale.fontFamily.regular,
    color: '#1B1B1B',
    // A number reads from left to right in every language.
    writingDirection: 'ltr',
    ...noFocusRing,
  },
});
