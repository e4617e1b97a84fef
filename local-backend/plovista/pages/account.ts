/*
 * Lays out the account page: a greeting, two links to other pages and a button to sign out. The
 * name and the e-mail address stay templates here, to be filled in from the app's own state.
 */
import { button, link, note, openPage, overline, panel, screen, space, title } from '../build';
import type { Page } from '../page';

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
    link('Size guide', openPage('size-guide', 'Size guide')),
    link('Visit us', openPage('visit', 'Visit us')),
    space(20),
    button('Sign out', { action: 'DEMO_SIGN_OUT' }),
    space(24),
  ],
});
