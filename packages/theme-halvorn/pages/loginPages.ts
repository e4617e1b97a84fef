/*
 * Describes the pages on which shoppers log in, enter a code and complete their account.
 * `LoginOptions` is settled once, when the module loads: `isStaging()` picks either the shop's
 * password form or the two tabs, which name `PhoneOtp` and `EmailOtp` by id. A tab requests a
 * code, and `codePage` builds the page that verifies it or asks for another. What is typed is kept
 * in `pageState` under the name of its field, so field names, templates and the lists given to
 * `submit` have to agree.
 */
import { appSettings } from '@plovista/core/appSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { loginPages as shopLoginPages } from '@plovista/shopify/pages/account/loginPages';
import { isStaging } from '../retailer/environment';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { below, block, white } from './pageParts';

const { spacing, getFontSize } = HvnStyleTokens;
/**
 * Both are called without `appSettings` in front, so they must not rely on `this`. They run while
 * the records below are built, at import, so a record keeps whatever they return at that moment.
 */
const { getOption, getExtensionOptionAsBoolean } = appSettings;

/**
 * Serves both as the longest input and as the length that sends the code, so the two cannot drift
 * apart. With a setting of 6, the field takes six digits and the sixth triggers the check. A
 * trigger above the limit would never be reached.
 */
const digitCount = "{{plugins['ziveve-simple-otp'].settings.total_otp_digit_count}}";

/**
 * What is passed in wins over `white()`, key by key and not merged deeper. The
 * `contentContainerStyle` from `addressPage` therefore replaces the one of `white()` and has to
 * repeat `flex: 1`, while `centredForm` styles the scroll view under another key and keeps both.
 */
const formScreen = (attributes?: UnknownRecord) => ({ renderType: 'normal', ...white(), ...attributes });

/** A form in the middle of the screen, which scrolls where the keyboard leaves too little of that. */
const centredForm = (style?: UnknownRecord) =>
  formScreen({
    renderInScroll: true,
    scrollViewContentContainerStyle: {
      flexGrow: 1,
      justifyContent: 'center',
      paddingHorizontal: spacing.base,
      ...style,
    },
  });

/**
 * The given style comes last, so a caller can also override the centring.
 */
const words = (content: string, fontColor: string, style?: UnknownRecord): BlockRecord =>
  block('plovista/text', {
    content,
    category: 'bodyParagraphRegular',
    fontColor,
    style: { textAlign: 'center', ...style },
  });

/**
 * A thin line under a text. The padding lies between the words and the line; the `marginBottom`
 * that the account heading adds lies beneath it.
 */
const ruled = { paddingBottom: spacing.md, borderBottomWidth: 1, borderColor: '#cccccc' };

/** Sends the form. It is drawn again as the fields change that the action reads. */
const submit = (content: string, plovistaAction: UnknownRecord, ...fields: string[]): BlockRecord => ({
  ...block(
    'plovista/ActionButton',
    {
      content,
      baseSize: true,
      fontColor: getOption('primary_button_text_color'),
      wholeContainerStyle: { borderRadius: 10, backgroundColor: getOption('primary_button_color') },
      plovistaAction,
    },
    'submit-login',
  ),
  dependencies: { pageState: ['username', 'password', ...fields] },
});

/**
 * Hands an action the whole page state, so the action finds a value under the name of its field,
 * such as `phone` or `phoneotp`. Renaming a field changes what the action receives.
 */
const params = '{{pageState}}';

/**
 * The login outside staging. The `pageId` of each tab must be a key of `loginPages` below, because
 * the tabs refer to their pages by id only.
 */
const loginOptions: InAppPageRecord = {
  type: 'normal',
  title: 'Login',
  // Its tabs fill what the words above them leave.
  attributes: centredForm({ minHeight: 460 }),
  blocks: below(
    words(
      'Please login to access your saved sizes if you’ve shopped Online or In Store with us.',
      '#4c4c4c',
      { marginTop: 120, ...ruled },
    ),
    {
      ...block('plovista/tab-block', { buttonTab: true }),
      innerBlocks: [
        block('plovista/tab-item', { label: 'MOBILE NUMBER', pageId: 'PhoneOtp' }),
        block('plovista/tab-item', { label: 'EMAIL', pageId: 'EmailOtp' }),
      ],
    },
  ),
};

/** Where changes are tried out, one logs in with a password. */
const passwordLogin: InAppPageRecord = {
  ...shopLoginPages.LoginPage,
  type: 'normal',
  blocks: below(...(shopLoginPages.LoginPage?.blocks ?? [])),
};

/** A tab of the login. */
const addressPage = (field: BlockRecord, button: BlockRecord): InAppPageRecord => ({
  type: 'normal',
  attributes: formScreen({
    contentContainerStyle: { flex: 1, paddingHorizontal: spacing.base, paddingTop: spacing.base },
  }),
  blocks: below(field, button),
});

/**
 * What differs between the code pages for e-mail and phone; `codePage` supplies the rest.
 */
interface CodePage {
  notice: string;
  /** Whom the code went to. */
  recipient: string;
  /**
   * Name of the input, and so the key of the code in the page state. The phone page lists it in
   * `reads` as well, so that the button follows what is typed.
   */
  field: string;
  /**
   * Used twice, by the last digit and by the button, so both ways send the same request.
   */
  verify: UnknownRecord;
  /**
   * The same action that the tab sends first. `codePage` adds `fromResend: true` after it, which
   * tells a repeated request from the first one.
   */
  resend: UnknownRecord;
  /** What the button's action reads. */
  reads?: string[];
}

/** Takes the code. The last digit sends it. */
const codePage = ({ notice, recipient, field, verify, resend, reads = [] }: CodePage): InAppPageRecord => ({
  type: 'normal',
  title: 'Login',
  attributes: centredForm(),
  blocks: below(
    words(notice, '#4c4c4c'),
    block('plovista/button', {
      content: recipient,
      iconName: 'edit-2',
      iconColor: 'black',
      iconSize: 12,
      status: 'white',
      small: true,
      loadingRequired: false,
      plovistaAction: { action: 'GO_BACK' },
    }),
    block(
      'plovista/form-input',
      {
        label: 'Enter OTP',
        name: field,
        type: 'number',
        defaultValue: '',
        maxLength: digitCount,
        autoAction: { triggerAt: digitCount, plovistaAction: verify },
      },
      'username-email',
    ),
    submit('VERIFY', verify, ...reads),
    words('Didn’t receive the OTP ?', '#939598', { marginTop: spacing.lg }),
    block('plovista/button', {
      content: 'Resend OTP',
      small: true,
      status: 'white',
      fontColor: '#0066cc',
      loadingKey: 'resendOTPLoading',
      plovistaAction: { ...resend, fromResend: true },
    }),
  ),
});

/**
 * The name serves twice: `first_name` names the input and yields the default `{{
 * blockItem.first_name }}`. Attributes come last, so the e-mail field can put its own default in
 * place of that one.
 */
const detail = (name: string, label: string, attributes: UnknownRecord): BlockRecord =>
  block('plovista/form-input', { name, label, defaultValue: `{{ blockItem.${name} }}`, ...attributes });

const accountDetails: InAppPageRecord = {
  type: 'normal',
  title: 'Login',
  attributes: centredForm(),
  blocks: below(
    block('plovista/text', {
      content: 'Account Details',
      style: { textAlign: 'center', fontSize: getFontSize(20), marginBottom: spacing.md, ...ruled },
    }),
    detail('first_name', 'First Name', { autoCompleteType: 'name' }),
    detail('last_name', 'Last Name', { autoCompleteType: 'name' }),
    // A field is locked when `editable` is true.
    detail('email', 'Email id', {
      autoCompleteType: 'email',
      defaultValue: '<%= returnUndefinedElse(!blockItem.phone_disabled, blockItem.email) %>',
      editable: '{{ blockItem.email_disabled }}',
    }),
    detail('phone', 'Mobile Number', {
      type: 'number',
      autoCompleteType: 'tel',
      maxLength: 15,
      editable: '{{ blockItem.phone_disabled }}',
    }),
    block('plovista/check-box-input'),
    submit('Update', { action: 'ZIVEVE_UPDATE_USER', params }),
  ),
};

/**
 * The force-login option is negated: where it is on, `skippable` is false and the way on is the
 * button. That opens `LoginOptions`, and so the password form on staging.
 */
const onboarding: InAppPageRecord = {
  type: 'normal',
  title: 'Register Page',
  attributes: { headerShown: false, ...formScreen() },
  blocks: below(
    block('plovista/onboarding', {
      skippable: !getExtensionOptionAsBoolean('app-settings', 'app_force_login'),
      buttonColor: '#000000',
      plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' },
    }),
  ),
};

/** How shoppers come in: with a code to their phone or e-mail address, whose actions belong to the login plug-in. */
export const loginPages: Record<string, InAppPageRecord> = {
  LoginOptions: isStaging() ? passwordLogin : loginOptions,

  EmailOtp: addressPage(
    block(
      'plovista/form-input',
      { label: 'Enter E-mail id', name: 'email', status: 'demiDark', autoCompleteType: 'email' },
      'username-email',
    ),
    submit('SEND OTP', { action: 'ZIVEVE_REQUEST_EMAIL_OTP' }),
  ),
  PhoneOtp: addressPage(
    block('plovista/phone-input', {
      label: 'Mobile number',
      name: 'phone',
      disabled: '{{ blockItem.phone_disabled }}',
      defaultValue: '{{ blockItem.phone }}',
    }),
    submit('SEND OTP', { action: 'CUSTOM_REQUEST_OTP', params }, 'phone'),
  ),

  EnterEmailOtp: codePage({
    notice: 'Verification OTP is sent on Email Id',
    recipient: '{{blockData.email}}',
    field: 'otp',
    verify: { action: 'ZIVEVE_VERIFY_EMAIL_OTP' },
    resend: { action: 'ZIVEVE_REQUEST_EMAIL_OTP' },
  }),
  EnterPhoneOtp: codePage({
    notice: 'Verification OTP is sent on Mobile number',
    recipient: '{{pageState.blockData.phone}}',
    field: 'phoneotp',
    verify: { action: 'CUSTOM_VERIFY_OTP', params },
    resend: { action: 'CUSTOM_REQUEST_OTP', params },
    reads: ['phone', 'phoneotp'],
  }),

  AccountDetails: accountDetails,
  Onboarding: onboarding,
};
