/*
 * Takes e-mail and password, with useLogin keeping the form. The keyboard's submit key in the
 * password field and the button call the same submitLogin, so both ways lead to one login.
 */
import { View } from 'react-native';
import { useLogin } from '../hooks/login/useLogin';
import { Button } from './Button';
import { FormField } from './FormField';
import { emailField, formStyle } from './look';

export function LoginForm() {
  const { control, isLoading, submitLogin } = useLogin();
  return (
    <View style={formStyle}>
      <FormField control={control} name="email" label="E-mail" {...emailField} />
      <FormField
        control={control}
        name="password"
        label="Password"
        secureTextEntry
        autoComplete="current-password"
        onSubmitEditing={() => void submitLogin()}
      />
      <Button label="Log in" isBusy={isLoading} onPress={() => void submitLogin()} />
    </View>
  );
}
