/*
 * Draws the form in which a customer edits names and e-mail address. The profile hook owns the
 * form state and the saving; this component binds its control to three fields and its update
 * function to the last keyboard key and the button. Cancelling goes back without calling the
 * update.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useUserProfileV2 } from '@plovista/shopify/hooks/account/useUserProfileV2';
import { Button } from '@plovista/ui/buttons/Button';
import { StyleSheet, View } from 'react-native';
import { emailField } from '../forms/emailField';
import { FormFrame } from '../forms/FormFrame';
import { InputFormItem } from '../forms/InputFormItem';
import { leadTo } from '../forms/leadTo';

/** Changes the customer's names and e-mail address. */
export function MyProfileEdit({ onAction, coreDispatch }: BlockViewProps) {
  'use no memo'; // The form's state changes without a word to the compiler.
  // No default values are passed from here, so whatever the fields start with has to come out of
  // the hook. The field names used below must match those of its form.
  const { control, setFocus, updateProfile, isLoading } = useUserProfileV2({ onAction, coreDispatch });
  const { primaryButtonBackground, primaryButtonText } = useStyles().theme.colors;
  // The first two fields pass the focus on through leadTo, in the order in which they are drawn.
  // The e-mail field sets its return key after spreading emailField, so that its own values win.
  return (
    <FormFrame>
      <InputFormItem
        control={control}
        name="firstName"
        label="First Name"
        autoComplete="given-name"
        autoCapitalize="words"
        autoFocus
        {...leadTo(setFocus, 'lastName')}
      />
      <InputFormItem
        control={control}
        name="lastName"
        label="Last Name"
        autoComplete="family-name"
        autoCapitalize="words"
        {...leadTo(setFocus, 'email')}
      />
      <InputFormItem
        control={control}
        name="email"
        label="Email"
        {...emailField}
        returnKeyType="done"
        onSubmitEditing={() => void updateProfile()}
      />
      <View style={styles.buttons}>
        <Button
          title="cancel"
          isOutline
          color={primaryButtonBackground}
          onPress={() => void onAction?.({ action: 'GO_BACK' })}
          buttonStyle={styles.button}
        />
        <Button
          title="Update account"
          color={primaryButtonBackground}
          textColor={primaryButtonText}
          isLoading={isLoading}
          onPress={() => void updateProfile()}
          buttonStyle={styles.button}
        />
      </View>
    </FormFrame>
  );
}

/**
 * An equal flex gives both buttons the same width, however long their titles are.
 */
const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  button: { flex: 1 },
});
