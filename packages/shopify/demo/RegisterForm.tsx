/*
 * Collects what a new account needs, with two tick boxes, and submits it through the registration
 * hook. Fields and ticks alike are bound by name to one control, so submitRegister takes no
 * arguments.
 */
import { View } from 'react-native';
import { useRegister } from '../hooks/login/useRegister';
import { Button } from './Button';
import { FormField } from './FormField';
import { emailField, formStyle } from './look';
import { Tick } from './Tick';

export function RegisterForm() {
  // Each name is a key in the hook's form, so renaming one here alone would cut that input off
  // from it.
  const { control, isLoading, submitRegister } = useRegister();
  // Spread into both password fields, so the repeated one is hidden and autofilled in the same way
  // as the first.
  const password = { secureTextEntry: true, autoComplete: 'new-password' } as const;
  return (
    <View style={formStyle}>
      <FormField control={control} name="first_name" label="First name" autoComplete="given-name" />
      <FormField control={control} name="last_name" label="Last name" autoComplete="family-name" />
      <FormField control={control} name="email" label="E-mail" {...emailField} />
      <FormField control={control} name="password" label="Password" {...password} />
      <FormField control={control} name="repeat_password" label="The same again" {...password} />
      <Tick control={control} name="agree_terms" label="I agree to the terms of service" />
      <Tick control={control} name="accepts_marketing" label="Write to me when new cloth arrives" />
      <Button label="Open my account" isBusy={isLoading} onPress={() => void submitRegister()} />
    </View>
  );
}
