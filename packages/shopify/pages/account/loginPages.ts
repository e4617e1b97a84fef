import { appSettings } from '@plovista/core/appSettings';
import type { InAppPageRecord } from '@plovista/core/types';
import {
  centred,
  emailInput,
  formPage,
  input,
  logo,
  otherWay,
  passwordInput,
  submitButton,
  whiteScreen,
} from './pageParts';

const { getOption, getExtensionOptionAsBoolean } = appSettings;

const unlessHidden = (setting: string) => `{{!checkIfTrueFalse(plugins.shopify.settings.${setting})}}`;

const loginOptions: InAppPageRecord = {
  title: ' ',
  attributes: {
    headerShown: true,
    renderType: 'normal',
    // Login plug-ins may bring more ways in than fit on a small screen.
    renderInScroll: true,
    rootContainerStyle: whiteScreen.rootContainerStyle,
    contentContainerStyle: { flex: 1 },
    scrollViewContentContainerStyle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  },
  blocks: [
    logo(250, 100),
    {
      name: 'plovista/layout',
      // Login plug-ins put their own ways in here.
      clientId: 'login-layout',
      attributes: { style: { width: '100%' } },
      innerBlocks: [
        {
          name: 'plovista/actionbar',
          attributes: {
            title: 'Continue with Email',
            leftIcon: 'mail',
            loading: false,
            fontColor: '#ffffff',
            containerStyle: { backgroundColor: '#A9AEB7', borderRadius: 0 },
            plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'Register' },
          },
        },
        {
          name: 'plovista/actionbar',
          attributes: {
            title: 'Login to an existing account',
            loading: false,
            containerStyle: { backgroundColor: '#ffffff', borderRadius: 0 },
            plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'LoginPage' },
          },
        },
      ],
    },
  ],
};

const login = formPage(
  'Login',
  centred(
    {},
    logo(200, 60),
    input('username', 'Username or Email', { ...emailInput, leftIcon: 'user' }, 'username-email'),
    input('password', 'Password', passwordInput, 'username-password'),
    {
      name: 'plovista/blocksView',
      attributes: { renderType: 'normal', contentContainerStyle: { alignItems: 'flex-end' } },
      innerBlocks: [
        {
          name: 'plovista/button',
          attributes: {
            content: 'Forgot Password?',
            status: 'white',
            small: true,
            plovistaAction: { action: 'OPEN_FORGET_PASSWORD' },
          },
        },
      ],
    },
    {
      ...submitButton(
        'submit-login',
        'Sign In',
        { action: 'LOGIN_USER', params: '{{pageState}}' },
        'loginButton',
      ),
      dependencies: { pageState: ['username', 'password'] },
    },
    // Social logins stand here.
    {
      name: 'plovista/slot',
      clientId: 'login-page-social-login',
      attributes: { slotId: 'login-page-social-login' },
    },
    ...otherWay('Do not have an account yet?', {
      content: 'Create Account',
      wholeContainerStyle: { borderColor: getOption('register_button_color') },
      fontColor: getOption('register_button_color'),
      __plovistaStylesClassName: 'registerButton',
      plovistaAction: { action: 'OPEN_REGISTER' },
    }),
  ),
  { renderType: 'normal' },
);

const nameInput = {
  leftIcon: 'user',
  autoCompleteType: 'name',
  __display: unlessHidden('hide_name_field_in_register_page'),
};

const checkBox = (name: string, label: string, setting: string, defaultValue?: boolean) => ({
  name: 'plovista/checkbox-input',
  attributes: {
    label,
    type: 'checkbox',
    activeColor: '#37AF9A',
    name,
    defaultValue,
    __display: unlessHidden(setting),
  },
});

const register = formPage(
  'Register Page',
  centred(
    {},
    logo(150, 50),
    input('first_name', 'First name', nameInput, 'first-name'),
    input('last_name', 'Last name', nameInput, 'last-name'),
    input('email', 'Enter Email', { ...emailInput, leftIcon: 'mail' }, 'email-field'),
    input('password', 'Enter Password', passwordInput, 'password-field'),
    input('repeat_password', 'Repeat Password', passwordInput, 'repeat-password-field'),
    checkBox(
      'accepts_marketing',
      'Agree to receive promotions and news by email',
      'hide_accept_marketing_in_register',
      true,
    ),
    checkBox('agree_terms', 'Agree to Terms and Conditions', 'hide_accept_terms_in_register'),
    submitButton('submit-register', 'Create Account', { action: 'REGISTER_USER' }, 'registerButton'),
    ...otherWay('Already have an account?', {
      content: 'Sign In',
      __plovistaStylesClassName: 'loginButton',
      plovistaAction: { action: 'OPEN_LOGIN_PAGE' },
    }),
  ),
);

const forgetPassword = formPage(
  'Forgot Password',
  centred(
    {},
    {
      name: 'plovista/remoteTouchableImage',
      attributes: {
        ...logo(150, 60).attributes,
        conditionalClick: true,
        conditionalClickCount: 20,
        conditionalClickAction: { action: 'OPEN_PLOVISTA_DEVELOPER_PAGE' },
      },
    },
    input('email', 'Email', { ...emailInput, leftIcon: 'user' }, 'email'),
    submitButton('submit-forgot-password', 'Request Reset', { action: 'FORGOT_PASSWORD' }, 'loginButton'),
  ),
  { renderType: 'normal' },
);

/** The link of the letter leads here, with what it allows the shopper to do. */
const resetPassword = formPage(
  'Reset Password',
  centred(
    {},
    logo(150, 50),
    input('password', 'Password', passwordInput),
    input('repeat_password', 'Confirm password', passwordInput),
    submitButton(
      'submit-reset-password',
      'Reset password',
      { action: 'RESET_PASSWORD_USING_LINK', params: '{{currentAction.params}}' },
      'registerButton',
    ),
  ),
);

const onboarding: InAppPageRecord = {
  title: 'Register Page',
  attributes: { headerShown: false, renderType: 'normal', ...whiteScreen },
  blocks: [
    {
      name: 'plovista/onboarding',
      attributes: {
        skippable: !getExtensionOptionAsBoolean('app-settings', 'app_force_login'),
        buttonColor: '#000000',
        roundedButton: true,
        skipAction: { action: 'ONBOARDING_SKIP' },
        plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' },
      },
    },
  ],
};

/** How customers come in. */
export const loginPages: Record<string, InAppPageRecord> = {
  LoginOptions: loginOptions,
  LoginPage: login,
  Register: register,
  ForgetPassword: forgetPassword,
  ResetPassword: resetPassword,
  Onboarding: onboarding,
};
