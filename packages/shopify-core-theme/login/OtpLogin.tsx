import type { BlockViewProps } from '@plovista/app/types';
import { useOtpLogin } from '@plovista/shopify/hooks/login/useOtpLogin';
import { PhoneCodeLogin } from './PhoneCodeLogin';

/** Logs the shopper in by a code that goes to their phone. */
export function OtpLogin({ attributes, onAction }: BlockViewProps<{ label?: string }>) {
  const { label = 'Login With OTP' } = attributes;
  const login = useOtpLogin({ handleAction: async (action) => onAction?.(action) });
  return (
    <PhoneCodeLogin
      login={login}
      label={label}
      phoneDigitCount={login.phoneDigitCount}
      otpDigitCount={login.otpDigitCount}
      isSentByLastDigit={login.autoSubmitPhone}
      onAction={onAction}
    />
  );
}
