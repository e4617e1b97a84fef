import { appSettings } from '@plovista/core/appSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';

const { getOption } = appSettings;

const fillScreen = { flex: 1 };
const whiteScreen = { flex: 1, backgroundColor: '#FFFFFF' };

export const logo = (style: UnknownRecord): BlockRecord => ({
  name: 'plovista/remoteImage',
  attributes: {
    name: 'LOGIN_LOGO',
    resizeMode: 'contain',
    style: { width: 200, alignSelf: 'center', marginBottom: 18, ...style },
  },
});

const centredForm = (title: string, ...blocks: BlockRecord[]): InAppPageRecord => ({
  type: 'normal',
  title,
  attributes: {
    renderType: 'normal',
    renderInScroll: true,
    rootContainerStyle: whiteScreen,
    contentContainerStyle: fillScreen,
    scrollViewContentContainerStyle: { flexGrow: 1, justifyContent: 'center' },
  },
  blocks,
});

/** A form in the middle of the screen, for a login by one-time code. */
export const codeForm = (style: UnknownRecord, ...blocks: BlockRecord[]): InAppPageRecord => ({
  type: 'normal',
  title: '',
  attributes: {
    renderType: 'normal',
    renderInScroll: true,
    showLoadingTillData: true,
    insideSafeAreaView: true,
    rootContainerStyle: whiteScreen,
    contentContainerStyle: { flex: 1, marginTop: 24 },
    scrollViewContentContainerStyle: { flexGrow: 1, justifyContent: 'center', ...style },
  },
  blocks,
});

const digitCount = "{{plugins['ziveve-simple-otp'].settings.total_otp_digit_count}}";
const phoneDigitCount = "{{plugins['ziveve-simple-otp'].settings.phone_number_digit_count}}";
const verify = { action: 'ZIVEVE_VERIFY_EMAIL_OTP' };

export const EmailOtpRequest = codeForm({}, logo({ height: 100, marginTop: 24 }), {
  name: 'plovista/email-otp-login',
  attributes: { content: 'Email OTP Login', category: 'h1Heading', style: { marginBottom: 4 } },
});

/** Takes the code that the login plug-in has sent; its actions belong to that plug-in. */
export const emailCodeForm = (codeField: string): InAppPageRecord =>
  codeForm(
    { paddingHorizontal: 20 },
    {
      name: 'plovista/text',
      attributes: {
        content: 'Verify Email',
        category: 'h1Heading',
        size: 'xl',
        style: { marginBottom: 24, textAlign: 'center' },
      },
    },
    {
      name: codeField,
      attributes: {
        label: 'Enter OTP',
        name: 'otp',
        status: 'grey',
        caption: 'Enter OTP sent to your email',
        type: 'number',
        maxLength: digitCount,
        defaultValue: '',
        autoAction: { triggerAt: digitCount, plovistaAction: verify },
      },
    },
    {
      name: 'plovista/button',
      clientId: 'emamil-otp-sumbit',
      attributes: {
        content: 'Verify OTP',
        loading: false,
        baseSize: true,
        plovistaAction: verify,
        wholeContainerStyle: { borderRadius: 0, backgroundColor: getOption('primary_button_color') },
        fontColor: getOption('primary_button_text_color'),
        __plovistaStylesClassName: 'registerButton',
      },
    },
    {
      name: 'plovista/otp-resend-button',
      clientId: 'otp-resend',
      attributes: {
        content: 'Resend OTP',
        timerLimit: 60,
        loading: false,
        small: true,
        plovistaAction: { action: 'ZIVEVE_REQUEST_EMAIL_OTP' },
        wholeContainerStyle: { marginTop: 24, borderRadius: 0, backgroundColor: 'transparent' },
        fontColor: getOption('primary_button_color'),
      },
    },
  );

/** With the field that sends the code once it is complete. */
export const EmailOtpVerify = emailCodeForm('plovista/form-input');

/** Asks for the rest after a login by one-time code, with what is known as the page's data. */
export const AccountDetails: InAppPageRecord = {
  type: 'normal',
  title: 'Account Details',
  attributes: { renderInScroll: true },
  blocks: [{ name: 'plovista/account_details', clientId: 'account-detail', attributes: {} }],
};

/** For login plug-ins that put the code first. It is in no table, so the shop's own page stays until one names it. */
export const LoginOptions: InAppPageRecord = {
  id: 'LoginOptions',
  parentID: 'LoginOptions',
  title: '',
  attributes: {
    insideSafeAreaView: true,
    backgroundColor: '#ffffff',
    rootContainerStyle: fillScreen,
    contentContainerStyle: fillScreen,
  },
  blocks: [
    { ...logo({ height: 100, marginTop: 24 }), innerBlocks: [] },
    {
      name: 'plovista/otp-login',
      clientId: 'social-login',
      attributes: { otpDigitCount: digitCount, phoneDigitCount },
      innerBlocks: [],
    },
    {
      name: 'plovista/layout',
      clientId: 'login-layout',
      attributes: { style: { width: '100%' } },
      innerBlocks: [],
    },
  ],
};

export const loginPages: Record<string, InAppPageRecord> = {
  LoginPage: centredForm('Login', logo({ height: 60 }), { name: 'shopify/login-block', attributes: {} }),
  Register: centredForm('Register', { name: 'shopify/register-block', attributes: {} }),
  ForgetPassword: {
    type: 'normal',
    title: 'Reset Password',
    attributes: {
      rootContainerStyle: whiteScreen,
      contentContainerStyle: { flex: 1, justifyContent: 'center' },
    },
    blocks: [{ name: 'shopify/reset-password-block', attributes: {} }],
  },
  EmailOtpVerify,
  EmailOtpRequest,
  AccountDetails,
};
