import type { BlockViewProps } from '@plovista/app/types';
import { appSettings } from '@plovista/core/appSettings';
import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { Google } from '@plovista/core-theme/icons';
import { googleSignIn } from '@plovista/platform/googleSignIn';
import type { SocialButton } from '@plovista/shopify/hooks/login/useSocialButtons';
import { addLoginOption } from '../loginOptions';
import { SocialLoginRow, socialLoginRow } from '../socialLogin/SocialLoginRow';
import { GoogleTile } from './GoogleTile';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'google-login': {
      client_id?: string;
    };
  }
}

const row = socialLoginRow(
  'plovista/google-login-button',
  'plovista-google-Login',
  'Continue with Google',
  '#0099FF',
  'LOGIN_USER_VIA_GOOGLE',
);

const GoogleLoginButton = (props: BlockViewProps) => (
  <SocialLoginRow
    {...props}
    row={row}
    flag="googleLoginLoading"
    size={28}
    mark={<Google width={20} height={20} />}
  />
);

const tile: SocialButton = { name: 'google-login', component: GoogleTile };

/** Lets shoppers log in with their Google account. */
export const googleLogin: PluginRecord<'google-login'> = {
  id: 'google-login',
  name: 'GoogleLogin',
  activate({ settings = {} } = { id: 'google-login' }) {
    googleSignIn.configure(String(settings.client_id || appSettings.getOption('firebase_client_id', '')));
    addFilter('social-login-buttons', 'google-login', (buttons: SocialButton[]) => [...buttons, tile]);
    addLoginOption(row, 1, 'bold-sub');
  },
  blocks: { [row.name]: () => GoogleLoginButton },
};
