/*
 * Provides the two pages of a login by phone: one takes the number and asks for a code, the other
 * takes the code and has it verified. Both are laid out by `form`, and their blocks are made once,
 * when the module loads. The first names its input `phone`, and the second reads `blockData.phone`
 * to say where the code went.
 */
import type { ActionRecord, BlockRecord, UnknownRecord } from '@plovista/core/types';
import { palette } from '../../pictures/palette';
import { block, screen } from '../build';
import type { Page } from '../page';

/**
 * Used for `maxLength` and for `triggerAt`, so the code is verified by itself just when the field
 * is full. The key has hyphens and therefore needs brackets and quotes.
 */
const digitCount = "{{plugins['ziveve-simple-otp'].settings.total_otp_digit_count}}";

/**
 * Takes the blocks first and returns the page, which needs nothing from the desk. `flexGrow: 1`
 * lets a short form fill the height and stand in the middle, while a taller one still scrolls. Its
 * own settings follow `...screen` and so win over it.
 */
const form =
  (...blocks: BlockRecord[]): Page =>
  () => ({
    title: 'Log in',
    attributes: {
      ...screen,
      backgroundColor: '#FFFFFF',
      renderType: 'normal',
      renderInScroll: true,
      scrollViewContentContainerStyle: { flexGrow: 1, justifyContent: 'center', padding: 24 },
    },
    blocks,
  });

/**
 * A `style` in `more` replaces the whole style here, centring included; the two are not merged.
 */
const words = (content: string, more: UnknownRecord = {}) =>
  block('text', { content, style: { textAlign: 'center', marginBottom: 24 }, ...more });

/**
 * Serves both pages, so their main buttons look alike.
 */
const button = (content: string, plovistaAction: ActionRecord) =>
  block('ActionButton', {
    content,
    baseSize: true,
    fontColor: '#FFFFFF',
    wholeContainerStyle: { backgroundColor: palette.ink },
    plovistaAction,
  });

/** Takes the number that a code goes to. */
export const phoneLogin = form(
  block('remoteImage', {
    name: 'LOGIN_LOGO',
    resizeMode: 'contain',
    style: { width: 200, height: 100, alignSelf: 'center', marginBottom: 18 },
  }),
  words('We send a code to your phone.'),
  block('phone-input', { name: 'phone' }),
  button('Send the code', { action: 'CUSTOM_REQUEST_OTP' }),
);

/** Takes the code. */
export const phoneCode = form(
  words('Your code is on its way to {{blockData.phone}}.'),
  block('form-input', {
    name: 'phoneotp',
    label: 'Code',
    type: 'number',
    maxLength: digitCount,
    autoAction: { triggerAt: digitCount, plovistaAction: { action: 'CUSTOM_VERIFY_OTP' } },
  }),
  button('Log in', { action: 'CUSTOM_VERIFY_OTP' }),
  block('otp-resend-button', {
    timerLimit: 60,
    fontColor: palette.ink,
    plovistaAction: { action: 'CUSTOM_REQUEST_OTP', fromResend: true },
  }),
);
