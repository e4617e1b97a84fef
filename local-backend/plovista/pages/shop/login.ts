/*
 * Builds the pages around logging in: the choice of ways, the forms for a password, a phone code
 * and a new account, and the two steps after a forgotten password. The form pages are built alike,
 * a panel with a heading above one demo block that brings the form, so they hold no fields
 * themselves. They lead to one another by page id or by action.
 */
import { palette } from '../../../pictures/palette';
import {
  banner,
  button,
  demoBlock,
  link,
  openPage,
  overline,
  panel,
  paragraph,
  screen,
  space,
  title,
} from '../../build';
import type { Page } from '../../page';

/**
 * Shared by the pages with a form, to keep the keyboard off the fields. loginOptions has nothing
 * to type into and takes the plain screen.
 */
const form = { ...screen, insideKeyboardAvoidingView: true };

/**
 * 'PhoneLogin' is the key under which shopPages holds phoneLogin, so the two must change together.
 */
export const loginOptions: Page = ({ picture }) => ({
  title: 'Log in',
  attributes: screen,
  blocks: [
    banner(picture('shopfront', { width: 1200, height: 800 }), 'The shop on Mill Lane in the evening'),
    panel(
      { paddingTop: 28 },
      overline('COME IN'),
      title('Have we met?'),
      paragraph('With an account, your orders, addresses and measurements wait for you on every phone.'),
    ),
    button('Log in', openPage('LoginPage')),
    space(12),
    button('Open an account', { action: 'OPEN_REGISTER' }, { bgColor: palette.sand, color: palette.ink }),
    link('Log in with a code to your phone', openPage('PhoneLogin'), { alignment: 'center' }),
    space(24),
  ],
});

export const login: Page = () => ({
  title: 'Log in',
  attributes: form,
  blocks: [
    panel({ paddingTop: 28 }, overline('WELCOME BACK'), title('Your e-mail and password')),
    demoBlock('login-form'),
    link('I have forgotten my password', { action: 'OPEN_FORGET_PASSWORD' }),
    space(24),
  ],
});

export const phoneLogin: Page = () => ({
  title: 'Log in',
  attributes: form,
  blocks: [
    panel({ paddingTop: 28 }, overline('WELCOME BACK'), title('A code instead of a password')),
    demoBlock('phone-login'),
    space(24),
  ],
});

export const register: Page = () => ({
  title: 'Open an account',
  attributes: form,
  blocks: [
    panel({ paddingTop: 28 }, overline('NICE TO MEET YOU'), title('Who are you?')),
    demoBlock('register-form'),
    space(24),
  ],
});

/**
 * Asks for the e-mail address alone. The new password is chosen on resetPassword, with the letter
 * in between.
 */
export const forgotPassword: Page = () => ({
  title: 'A new password',
  attributes: form,
  blocks: [
    panel(
      { paddingTop: 28 },
      overline('A NEW PASSWORD'),
      title('It happens to everybody'),
      paragraph('Tell us your e-mail address, and we send you a letter.'),
    ),
    demoBlock('forgot-password-form'),
    space(24),
  ],
});

/** The link of the letter leads here. */
export const resetPassword: Page = () => ({
  title: 'A new password',
  attributes: form,
  blocks: [
    panel({ paddingTop: 28 }, overline('A NEW PASSWORD'), title('Choose one that you will keep')),
    demoBlock('reset-password-form'),
    space(24),
  ],
});
