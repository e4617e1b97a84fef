/*
 * Takes a new password twice and has the account hook change it; the hook holds both texts, so the
 * button calls changePassword without arguments.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { useUserProfile } from '../hooks/account/useUserProfile';
import { Button } from './Button';
import { Field } from './Field';
import { formStyle } from './look';

export function PasswordForm({ onAction, coreDispatch }: BlockViewProps) {
  const profile = useUserProfile({ onAction, coreDispatch });
  // Shared by both fields so that they hide and autofill alike. The const assertion keeps
  // autoComplete typed as 'new-password' instead of widening it to string.
  const password = { secureTextEntry: true, autoComplete: 'new-password' } as const;
  return (
    <View style={formStyle}>
      <Field label="New password" onChangeText={profile.setNewPassword} {...password} />
      <Field label="The same again" onChangeText={profile.setConfirmPassword} {...password} />
      <Button
        label="Change the password"
        isQuiet
        isBusy={profile.isLoading}
        onPress={() => void profile.changePassword()}
      />
    </View>
  );
}
