import { useLogin } from '@plovista/shopify/hooks/login/useLogin';
import { useNavigationActions } from '@plovista/shopify/hooks/store/useNavigationActions';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';
import { emailField } from '../forms/emailField';
import { FormFrame } from '../forms/FormFrame';
import { InputFormItem } from '../forms/InputFormItem';
import { leadTo } from '../forms/leadTo';
import { SubmitButton } from '../forms/SubmitButton';
import { OtherWay } from './OtherWay';
import { SocialLogin } from './SocialLogin';

/** Logs a customer in by e-mail address and password. */
export function LoginBlock() {
  'use no memo'; // The form's state changes without a word to the compiler.
  const { control, setFocus, submitLogin, isLoading, socialButtons } = useLogin();
  const { openResetPassword, openRegister } = useNavigationActions();
  return (
    <FormFrame>
      <InputFormItem
        control={control}
        name="email"
        label="Email"
        {...emailField}
        autoFocus
        {...leadTo(setFocus, 'password')}
      />
      <InputFormItem
        control={control}
        name="password"
        label="Password"
        secureTextEntry
        autoComplete="current-password"
        returnKeyType="done"
        onSubmitEditing={() => void submitLogin()}
      />
      <AppTouchable onPress={() => void openResetPassword()} style={styles.forgotten}>
        <ThemeText color="#6A707C">Forgot Password?</ThemeText>
      </AppTouchable>
      <SubmitButton title="Login" isLoading={isLoading} onPress={submitLogin} />
      <SocialLogin socialButtons={socialButtons} />
      <OtherWay question="Don't have an account?" answer="Sign up" onPress={openRegister} />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  forgotten: { alignSelf: 'flex-end', minHeight: 44, justifyContent: 'center', marginTop: -8 },
});
