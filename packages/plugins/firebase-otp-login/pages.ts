/*
 * Describes the pages of the phone login as data: blocks, their attributes and a fixed button that
 * sends an action. Templates in double braces are filled from what the page was opened with, and
 * the form fields are read by the handler of the button's action.
 */
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { block, page, signUpPage } from '../loginPages';

const footerButton = (content: string, action: string): BlockRecord =>
  block('button', {
    content,
    status: 'dark',
    wholeContainerStyle: { borderRadius: 0 },
    plovistaAction: { action },
  });

/**
 * The shared name makes the items one choice. The chosen id is stored as user_email and the value
 * as user_email_value, so a listed item hands over its whole profile. Two entries in profile_list
 * give three items, with the one for a new address.
 */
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

/**
 * The keys are the page ids by which the exchange opens "pickEmail" and "CustomSignUp", so both
 * sides must change together.
 */
export const otpLoginPages: Record<string, InAppPageRecord> = {
  pickEmail,
  /** Asks for what the shop does not know of a number's owner. */
  CustomSignUp: signUpPage('OTP_CREATE_USER', { type: 'address-id' }),
  OTPDebug: debug,
};
