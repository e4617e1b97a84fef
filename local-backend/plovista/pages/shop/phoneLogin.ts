import { block, screen } from '../../build';
import type { Page } from '../../page';

export const phoneLogin: Page = () => ({
  title: 'Log in',
  attributes: { ...screen, backgroundColor: '#FFFFFF', renderType: 'normal' },
  blocks: [block('otp-login', {})],
});
