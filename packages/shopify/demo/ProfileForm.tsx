/*
 * Lets shoppers edit their name and e-mail address; the fields are bound to the hook's form
 * through control, so saving passes no values.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { View } from 'react-native';
import { useUserProfileV2 } from '../hooks/account/useUserProfileV2';
import { Button } from './Button';
import { FormField } from './FormField';
import { emailField, formStyle } from './look';

export function ProfileForm({ onAction, coreDispatch }: BlockViewProps) {
  // The field names are the keys under which the form holds its values, so they must match what
  // the hook uses. They are in camel case here, unlike those of the registration form.
  const { control, isLoading, updateProfile } = useUserProfileV2({ onAction, coreDispatch });
  return (
    <View style={formStyle}>
      <FormField control={control} name="firstName" label="First name" autoComplete="given-name" />
      <FormField control={control} name="lastName" label="Last name" autoComplete="family-name" />
      <FormField control={control} name="email" label="E-mail" {...emailField} />
      <Button label="Save" isBusy={isLoading} onPress={() => void updateProfile()} />
    </View>
  );
}
