/*
 * Draws the form for a customer's name, email and phone number. `useUserProfile` supplies the
 * values shown and takes each change through a setter of its own. The button calls `updateProfile`
 * without arguments, so the hook must already know of the edits from those setters.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ScrollView } from 'react-native';
import { useUserProfile } from '../../hooks/account/useUserProfile';
import { LabelledInput } from './LabelledInput';
import { formStyle } from './look';

/** Changes who the customer is, and how they are reached. */
export function UserProfileUpdate({ onAction, coreDispatch }: BlockViewProps) {
  // Unlike the password form, these fields also get a `value`, so they show what the hook holds of
  // the customer. The promise of `updateProfile` is dropped by `void`: its outcome does not come
  // back to this component, which draws only `isLoading` and the four values.
  const profile = useUserProfile({ onAction, coreDispatch });
  return (
    <ScrollView contentContainerStyle={formStyle} keyboardShouldPersistTaps="handled">
      <LabelledInput
        label="First Name"
        placeholder="Enter your First Name"
        value={profile.firstName}
        onChange={profile.setNewFirstName}
        autoComplete="given-name"
      />
      <LabelledInput
        label="Last Name"
        placeholder="Enter your Last Name"
        value={profile.lastName}
        onChange={profile.setNewLastName}
        autoComplete="family-name"
      />
      <LabelledInput
        label="Email"
        value={profile.email}
        onChange={profile.setNewEmail}
        autoComplete="email"
        autoCapitalize="none"
        keyboardType="email-address"
      />
      <LabelledInput
        label="Phone"
        value={profile.phone}
        onChange={profile.setNewPhone}
        autoComplete="tel"
        keyboardType="phone-pad"
      />
      <Button
        title="Update Profile"
        isLoading={profile.isLoading}
        onPress={() => void profile.updateProfile()}
      />
    </ScrollView>
  );
}
