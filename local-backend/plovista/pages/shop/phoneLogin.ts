/*
 * Builds the login page, a logo above the `otp-login` block; `flexGrow: 1` lets the content fill
 * the scroll view, without which `justifyContent` would have no spare height to centre in.
 */
import { block, screen } from '../../build';
import type { Page } from '../../page';

export const phoneLogin: Page = () => ({
  title: 'Log in',
  attributes: {
    ...screen,
    backgroundColor: '#FFFFFF',
    renderType: 'normal',
    renderInScroll: true,
    scrollViewContentContainerStyle: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: 8 },
  },
  blocks: [
    block('remoteImage', {
      name: 'LOGIN_LOGO',
      resizeMode: 'contain',
      style: { width: 200, height: 100, alignSelf: 'center', marginBottom: 18 },
    }),
    block('otp-login', {}),
  ],
});
