/*
 * Builds the account page and the page for changing name and password. Neither uses the desk: the
 * shopper's name and e-mail are templates, plain strings to this code, that refer to the app's
 * state.
 */
import {
  button,
  demoBlock,
  link,
  note,
  openPage,
  overline,
  panel,
  screen,
  space,
  subtitle,
  title,
} from '../../build';
import type { Page } from '../../page';

export const account: Page = () => ({
  title: 'Account',
  attributes: { ...screen, insideSafeAreaView: true, enableSafeAreaTopInset: true },
  blocks: [
    panel(
      { paddingTop: 48 },
      overline('YOUR ACCOUNT'),
      title('Hi {{appStorageState.user.firstName}}'),
      note('{{appStorageState.user.email}}'),
    ),
    space(12),
    link('Your orders', { action: 'LIST_ORDER' }),
    link('Saved for later', { action: 'OPEN_WISHLIST' }),
    link('Your name and password', { action: 'OPEN_MY_PROFILE' }),
    link('Your addresses', { action: 'OPEN_ADDRESS_LIST_PAGE' }),
    link('Size guide', openPage('size-guide', 'Size guide')),
    space(20),
    button('Log out', { action: 'LOGOUT' }),
    space(24),
  ],
});

/**
 * The name and the password have a form block each, so they are separate forms on one page. Unlike
 * the account page, this one asks for keyboard avoidance, because it is typed into.
 */
export const profile: Page = () => ({
  title: 'Your profile',
  attributes: { ...screen, insideKeyboardAvoidingView: true },
  blocks: [
    panel({ paddingTop: 28 }, overline('YOUR PROFILE'), title('What shall we call you?')),
    demoBlock('profile-form'),
    subtitle('Another password'),
    demoBlock('password-form'),
    space(24),
  ],
});
