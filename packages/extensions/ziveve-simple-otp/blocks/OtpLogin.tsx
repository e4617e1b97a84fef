import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { PhoneCodeLogin } from '@plovista/core-theme/login/PhoneCodeLogin';
import { useOtpLogin } from '@plovista/shopify/hooks/login/useOtpLogin';
import type { OtpSettings } from '../settings';

/** Logs the shopper in by a code that goes to their phone, with the counts of digits that the plug-in is set to. */
export function OtpLogin({ onAction }: BlockViewProps) {
  const login = useOtpLogin({ handleAction: async (action) => onAction?.(action) });
  const settings: OtpSettings = useExtensionSettings('ziveve-simple-otp') ?? {};
  const { phone_number_digit_count, total_otp_digit_count } = settings;
  return (
    <PhoneCodeLogin
      login={login}
      label="Login With OTP"
      phoneDigitCount={Number(phone_number_digit_count) || undefined}
      otpDigitCount={Number(total_otp_digit_count) || login.otpDigitCount}
      onAction={onAction}
    />
  );
}
