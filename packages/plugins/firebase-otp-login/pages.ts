import { appSettings } from '@plovista/core/appSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';

const { getOption } = appSettings;

const fillScreen = { flex: 1 };
const whiteScreen = { ...fillScreen, backgroundColor: '#FFFFFF' };

/** The page's data, for templates that are evaluated before it has any. */
const given = (key: string) => `{{ (blockData || {}).${key} }}`;

const block = (name: string, attributes: UnknownRecord, clientId?: string): BlockRecord => ({
  name: `plovista/${name}`,
  clientId,
  attributes,
});

const page = (title: string, { attributes, ...rest }: InAppPageRecord): InAppPageRecord => ({
  type: 'normal',
  title,
  attributes: {
    renderType: 'normal',
    rootContainerStyle: whiteScreen,
    contentContainerStyle: fillScreen,
    ...attributes,
  },
  ...rest,
});

const footerButton = (content: string, action: string): BlockRecord =>
  block('button', {
    content,
    status: 'dark',
    wholeContainerStyle: { borderRadius: 0 },
    plovistaAction: { action },
  });

const emailItem = (attributes: UnknownRecord): BlockRecord =>
  block('form-radio-item', { name: 'user_email', ...attributes });

/** For a number that several customers have given. */
const pickEmail = page('Choose your email', {
  attributes: { insideSafeAreaView: true, renderInScroll: true },
  blocks: [
    block('text', {
      content:
        'We have found multiple email address for this phone number. Please select one. or Create a new one',
      category: 'bodyParagraph',
      status: 'demiDark',
      style: { margin: 12 },
    }),
    emailItem({
      id: '{{ blockItem.email }}',
      label: '{{ blockItem.email }}',
      value: '{{ blockItem }}',
      dataSource: {
        source: 'variables',
        repeatable: 'Yes',
        repeatItem: 'DataVariable',
        responseType: 'replace',
        attributes: { params: '{{ blockData.response.profile_list }}' },
      },
    }),
    emailItem({ id: 'custom_email', value: 'custom_email', label: 'New Email' }),
  ],
  fixedFooter: footerButton('Continue', 'SET_USER_OTP_FIREBASE_EMAIL'),
});

const input = (name: string, label: string, attributes: UnknownRecord): BlockRecord =>
  block('floating-label-input', { name, label, defaultValue: given(name), ...attributes });

const nameInput = { leftIcon: 'user', autoCompleteType: 'name' };

/** Asks for what the shop does not know of a number's owner. */
const signUp = page('Register Page', {
  attributes: { renderInScroll: true, showLoadingTillData: true },
  blocks: [
    {
      ...block('blocksView', {
        renderType: 'normal',
        rootContainerStyle: fillScreen,
        contentContainerStyle: { ...fillScreen, justifyContent: 'center', paddingHorizontal: 12 },
      }),
      innerBlocks: [
        block('remoteImage', {
          name: 'LOGIN_LOGO',
          resizeMode: 'contain',
          style: { width: 150, height: 50, alignSelf: 'center', marginVertical: 18 },
        }),
        block('form-input-hidden', { name: 'type', value: given('type') }, 'address-id'),
        input('first_name', 'First name', nameInput),
        input('last_name', 'Last name', nameInput),
        input('email', 'Email', {
          leftIcon: 'mail',
          autoCompleteType: 'email',
          disabled: given('email_disabled'),
          __plovistaStylesClassName: 'inputCustom',
        }),
        block('phone-input', {
          name: 'phone',
          label: 'Phone',
          disabled: given('phone_disabled'),
          defaultValue: given('phone'),
        }),
        block(
          'ActionButton',
          {
            content: 'Create Account',
            baseSize: true,
            wholeContainerStyle: { backgroundColor: getOption('primary_button_color') },
            fontColor: getOption('primary_button_text_color'),
            __plovistaStylesClassName: 'registerButton',
            contextValues: true,
            plovistaAction: { action: 'OTP_CREATE_USER' },
          },
          'submit-register',
        ),
      ],
    },
  ],
});

/** Shows developers what the shop knows of a number. */
const debug = page('OTP debug', {
  attributes: { insideSafeAreaView: true, renderInScroll: true },
  blocks: [
    block('floating-label-input', {
      name: 'phone',
      label: 'Mobile Number',
      type: 'number',
      status: 'grey',
      caption: 'With its country code',
    }),
  ],
  fixedFooter: footerButton('Look it up', 'TEST_FIREBASE_OTP_DEBUG'),
});

export const otpLoginPages: Record<string, InAppPageRecord> = {
  pickEmail,
  CustomSignUp: signUp,
  OTPDebug: debug,
};
