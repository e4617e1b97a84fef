/*
 * Shows the sign-up form with the known details filled in, and passes the edited ones on when the
 * button is pressed. `useAccountDetailUpdate` supplies the first values, the locks on email and
 * phone, and the function that saves; the form keeps its own copy of the values in between.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { FormFrame } from '@plovista/core-theme/forms/FormFrame';
import { useAccountDetailUpdate } from '@plovista/shopify/hooks/account/useAccountDetailUpdate';
import { Button } from '@plovista/ui/buttons/Button';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountDetailsInput } from './AccountDetailsInput';

/** Asks for the rest of an account, once a code has shown that the number or address is the shopper's. */
export function AccountDetails({ blockData, onAction }: BlockViewProps) {
  const { email, firstName, lastName, phone, isEmailDisabled, isPhoneDisabled, updateAccountDetails } =
    useAccountDetailUpdate({ blockData, onAction });
  // The hook's values count only at the first render. If they change later, the fields keep what
  // they hold.
  const [form, setForm] = useState({ firstName, lastName, phone, email });
  // The button's spinner and the guard around saving come from the same hook, so they go together.
  const [isBusy, runAlone] = useSingleRun();
  const { primaryButtonBackground, primaryButtonText } = useStyles().theme.colors;

  // Ties an input to one key of the form, so each input needs only its name and its looks.
  const field = (name: keyof typeof form) => ({
    value: form[name],
    // Builds on the current state rather than on the rendered one, so two fields that change at
    // once, as with autofill, do not overwrite each other.
    onChangeText: (text: string) => setForm((current) => ({ ...current, [name]: text })),
    isErrorMessageEnabled: true,
  });
  return (
    <FormFrame>
      <View style={styles.names}>
        <AccountDetailsInput
          {...field('firstName')}
          titleText="First Name"
          placeholder="First name*"
          options={{ autoComplete: 'given-name', autoCapitalize: 'words' }}
          mainContainerStyle={styles.name}
        />
        <AccountDetailsInput
          {...field('lastName')}
          titleText="Last Name"
          placeholder="Last name"
          options={{ autoComplete: 'family-name', autoCapitalize: 'words' }}
          mainContainerStyle={styles.name}
        />
      </View>
      <AccountDetailsInput
        {...field('email')}
        titleText="Email Id"
        placeholder="Email Id*"
        keyboardType="email-address"
        options={{ autoComplete: 'email', autoCapitalize: 'none' }}
        disabled={isEmailDisabled}
      />
      <AccountDetailsInput
        {...field('phone')}
        titleText="Phone Number"
        placeholder="Mobile Number"
        keyboardType="phone-pad"
        options={{ autoComplete: 'tel' }}
        disabled={isPhoneDisabled}
      />
      <Button
        title="SIGN UP"
        size="md"
        color={primaryButtonBackground}
        textColor={primaryButtonText}
        isLoading={isBusy}
        onPress={() => void runAlone(() => updateAccountDetails(form))}
      />
    </FormFrame>
  );
}

/**
 * With equal flex the two names share the row's width evenly, less the gap of 12.
 */
const styles = StyleSheet.create({ names: { flexDirection: 'row', gap: 12 }, name: { flex: 1 } });
