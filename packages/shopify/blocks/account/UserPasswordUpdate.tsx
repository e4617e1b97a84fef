/*
 * Draws the form for a new password, with one field for the password and one to confirm it. Both
 * hand what is typed to `useUserProfile`, and the button calls that hook's `changePassword`
 * without arguments. The two entries are not compared here, so any such check belongs to the hook.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ScrollView } from 'react-native';
import { useUserProfile } from '../../hooks/account/useUserProfile';
import { LabelledInput } from './LabelledInput';
import { formStyle } from './look';

/**
 * Shared so that both fields hide and treat their text alike. Without `as const` the two strings
 * would widen to `string`, which the input's literal types do not accept.
 */
const newPassword = { secureTextEntry: true, autoCapitalize: 'none', autoComplete: 'new-password' } as const;

/** Gives the account another password. */
export function UserPasswordUpdate({ onAction, coreDispatch }: BlockViewProps) {
  const profile = useUserProfile({ onAction, coreDispatch });
  return (
    <ScrollView contentContainerStyle={formStyle} keyboardShouldPersistTaps="handled">
      <LabelledInput
        label="Password"
        placeholder="Enter new password"
        onChange={profile.setNewPassword}
        {...newPassword}
      />
      <LabelledInput label="Confirm password" onChange={profile.setConfirmPassword} {...newPassword} />
      <Button
        title=" Update Profile"
        isLoading={profile.isLoading}
        onPress={() => void profile.changePassword()}
      />
    </ScrollView>
  );
}
