/*
 * Draws a sign-up form with names, e-mail and phone, filled in with whatever is already known of
 * the shopper. The known details are read once, turned into default values and handed to the
 * update hook, which gives back the form control, the submit function and the flags that lock a
 * field. The keyboard leads from field to field, and both its last key and the button end in the
 * same submit.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { readKnownDetails } from '@plovista/shopify/hooks/account/accountDetails';
import { useAccountDetailUpdateV2 } from '@plovista/shopify/hooks/account/useAccountDetailUpdateV2';
import { Button } from '@plovista/ui/buttons/Button';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { emailField } from '../forms/emailField';
import { FormFrame } from '../forms/FormFrame';
import { InputFormItem } from '../forms/InputFormItem';
import { leadTo } from '../forms/leadTo';
import { StartText } from '../text/StartText';

/**
 * Turns a missing detail into an empty text, so that each form field starts with a string.
 */
const textOf = (value: string | null | undefined): string => value ?? '';

/** Asks a shopper for the rest, once a one-time code has shown that the number or address is theirs. */
export function AccountDetails({ blockData, onAction }: BlockViewProps) {
  'use no memo'; // The form's state changes without a word to the compiler.
  // The initialiser runs on the first render only, so a later change of blockData does not replace
  // what the shopper has typed.
  const [known] = useState(() => readKnownDetails({ blockData }));
  // The two disabled flags make their fields read-only below, while the values stay in the form.
  // The redirect action comes from the known details, not from onAction.
  const { control, setFocus, handleSubmit, isLoading, isEmailDisabled, isPhoneDisabled } =
    useAccountDetailUpdateV2({
      defaultValues: {
        first_name: textOf(known.first_name),
        last_name: textOf(known.last_name),
        email: textOf(known.email),
        phone: textOf(known.phone),
      },
      redirectAction: known.redirectAction,
      props: { blockData, onAction },
    });
  // Taken from the theme, so the button follows the shop's colours.
  const { primaryButtonBackground, primaryButtonText } = useStyles().theme.colors;
  return (
    <FormFrame>
      <View style={styles.names}>
        <Captioned caption="First Name">
          <InputFormItem
            control={control}
            name="first_name"
            label="First Name"
            autoComplete="given-name"
            autoCapitalize="words"
            autoFocus
            {...leadTo(setFocus, 'last_name')}
          />
        </Captioned>
        <Captioned caption="Last Name">
          <InputFormItem
            control={control}
            name="last_name"
            label="Last Name"
            autoComplete="family-name"
            autoCapitalize="words"
            {...leadTo(setFocus, 'email')}
          />
        </Captioned>
      </View>
      <Captioned caption="Email Id">
        <InputFormItem
          control={control}
          name="email"
          label="Email"
          {...emailField}
          editable={!isEmailDisabled}
          {...leadTo(setFocus, 'phone')}
        />
      </Captioned>
      <Captioned caption="Phone Number">
        <InputFormItem
          control={control}
          name="phone"
          label="Phone"
          autoComplete="tel"
          keyboardType="phone-pad"
          editable={!isPhoneDisabled}
          returnKeyType="done"
          onSubmitEditing={() => void handleSubmit()}
        />
      </Captioned>
      <Button
        title="SIGN UP"
        size="md"
        color={primaryButtonBackground}
        textColor={primaryButtonText}
        isLoading={isLoading}
        onPress={() => void handleSubmit()}
      />
    </FormFrame>
  );
}

/**
 * Puts a small caption above a field; the field still gets its own label as well.
 */
function Captioned({ caption, children }: { caption: string; children: ReactNode }) {
  const { lightText } = useStyles().theme.colors;
  return (
    <View style={styles.captioned}>
      <StartText size="sm" color={lightText} style={styles.caption}>
        {caption}
      </StartText>
      {children}
    </View>
  );
}

/**
 * Growing and shrinking let the two captioned names share one row, whatever its width.
 */
const styles = StyleSheet.create({
  names: { flexDirection: 'row', gap: 12 },
  captioned: { flexGrow: 1, flexShrink: 1 },
  caption: { marginBottom: 4 },
});
