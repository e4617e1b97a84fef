/*
 * Holds the page records that the plug-in brings along, keyed by the page names that actions open.
 * The pages are plain data: blocks put together by shared helpers, with buttons that name an
 * action instead of calling code. One set serves the plug-in's own flow, the other fills in for a
 * theme's login pages.
 */
import type { InAppPageRecord } from '@plovista/core/types';
import {
  AccountDetails,
  codeForm,
  emailCodeForm,
  LoginOptions,
  logo,
} from '@plovista/core-theme/login/loginPages';
import { block, centredBlocks, page, signUpPage, submitButton } from '@plovista/plugins/loginPages';

/**
 * The field's name is the key in the page's form data under which the button's action finds the
 * address, so the two have to change together.
 */
const EmailOtpRequest = codeForm(
  { paddingHorizontal: 20 },
  logo({ width: 150, height: 50 }),
  block('text', {
    content: 'Email OTP Login',
    category: 'h1Heading',
    size: 'xl',
    style: { marginBottom: 4 },
  }),
  block('text', {
    content: 'This is the email address that you will use to log in to your account.',
    category: 'highlighter1',
    status: 'grey',
    style: { marginBottom: 12 },
  }),
  block('floating-label-input', {
    label: 'Email',
    name: 'email',
    type: 'email',
    autoCompleteType: 'email',
    status: 'grey',
    defaultValue: '',
  }),
  submitButton('checkout-sumbit', 'Request OTP', 'ZIVEVE_REQUEST_EMAIL_OTP'),
);

/** Their buttons run the plug-in's actions. */
export const otpPages: Record<string, InAppPageRecord> = {
  ZiveveEmailOtpRequest: EmailOtpRequest,
  ZiveveEmailOtpVerify: emailCodeForm('plovista/floating-label-input'),
  ZiveveCustomSignUp: signUpPage('ZIVEVE_UPDATE_USER', { type: 'address-id', otp_id: 'otp_id' }),
  CustomSignUpDebug: page('Register Page', {
    blocks: [
      {
        ...centredBlocks,
        innerBlocks: [submitButton('submit-register', 'Create Account', 'ZIVEVE_DEBUG_SIGNUP')],
      },
    ],
  }),
};

/** For a shop whose theme has none of its own. */
export const loginUiPages: Record<string, InAppPageRecord> = { LoginOptions, AccountDetails };
