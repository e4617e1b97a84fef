import type { BlockTable } from '@plovista/core/types';
import { EmailOtpLogin } from './EmailOtpLogin';
import { LoginBlock } from './LoginBlock';
import { OtpLogin } from './OtpLogin';
import { OtpResendButton } from './OtpResendButton';
import { RegisterBlock } from './RegisterBlock';
import { ResetPasswordBlock } from './ResetPasswordBlock';

/** The ways in, by password and by one-time code. */
export const loginBlocks: BlockTable = {
  'plovista/email-otp-login': () => EmailOtpLogin,
  'plovista/otp-login': () => OtpLogin,
  'plovista/otp-resend-button': () => OtpResendButton,
  'shopify/login-block': () => LoginBlock,
  'shopify/register-block': () => RegisterBlock,
  'shopify/reset-password-block': () => ResetPasswordBlock,
};
