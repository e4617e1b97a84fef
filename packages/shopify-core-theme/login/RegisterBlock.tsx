import { useRegister } from '@plovista/shopify/hooks/login/useRegister';
import { useNavigationActions } from '@plovista/shopify/hooks/store/useNavigationActions';
import { StyleSheet, View } from 'react-native';
import { CheckBoxFormItem } from '../forms/CheckBoxFormItem';
import { emailField } from '../forms/emailField';
import { FormFrame } from '../forms/FormFrame';
import { InputFormItem } from '../forms/InputFormItem';
import { leadTo } from '../forms/leadTo';
import { SubmitButton } from '../forms/SubmitButton';
import { StartText } from '../text/StartText';
import { OtherWay } from './OtherWay';

const newPassword = {
  secureTextEntry: true,
  autoComplete: 'new-password',
  autoCorrect: false,
  textContentType: 'password',
} as const;

/** Opens an account. */
export function RegisterBlock() {
  'use no memo'; // The form's state changes without a word to the compiler.
  const { control, setFocus, submitRegister, isLoading } = useRegister();
  const { openLoginPage } = useNavigationActions();
  return (
    <FormFrame>
      <StartText size="2xl" fontFamily="bold" accessibilityRole="header" style={styles.heading}>
        Hello! Register now to get started
      </StartText>
      <View style={styles.names}>
        <View style={styles.name}>
          <InputFormItem
            control={control}
            name="first_name"
            label="First Name"
            autoComplete="given-name"
            autoCapitalize="words"
            autoFocus
            {...leadTo(setFocus, 'last_name')}
          />
        </View>
        <View style={styles.name}>
          <InputFormItem
            control={control}
            name="last_name"
            label="Last Name"
            autoComplete="family-name"
            autoCapitalize="words"
            {...leadTo(setFocus, 'email')}
          />
        </View>
      </View>
      <InputFormItem
        control={control}
        name="email"
        label="Email"
        {...emailField}
        {...leadTo(setFocus, 'password')}
      />
      <InputFormItem
        control={control}
        name="password"
        label="Password"
        {...newPassword}
        {...leadTo(setFocus, 'repeat_password')}
      />
      <InputFormItem control={control} name="repeat_password" label="Confirm Password" {...newPassword} />
      <CheckBoxFormItem
        control={control}
        name="accepts_marketing"
        label="Agree to receive promotions and news by email"
      />
      <CheckBoxFormItem control={control} name="agree_terms" label="I agree to the Terms of Service" />
      <View style={styles.submit}>
        <SubmitButton title="Register" isLoading={isLoading} onPress={submitRegister} />
      </View>
      <OtherWay question="Already have an account?" answer="Login Now" onPress={openLoginPage} />
    </FormFrame>
  );
}

const styles = StyleSheet.create({
  heading: { marginBottom: 24 },
  names: { flexDirection: 'row', gap: 12 },
  name: { flex: 1 },
  submit: { marginTop: 12 },
});
