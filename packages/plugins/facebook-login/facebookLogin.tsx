/*
 * Adds a Facebook row to the login options and supplies the view that draws it. Both use the same
 * row record, so the block's name is written once.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { PluginRecord } from '@plovista/core/types';
import { Facebook } from '@plovista/core-theme/icons';
import { addLoginOption } from '../loginOptions';
import { SocialLoginRow, socialLoginRow } from '../socialLogin/SocialLoginRow';

const row = socialLoginRow(
  'plovista/facebook-login-button',
  'plovista-facebook-Login',
  'Continue with Facebook',
  '#1877F2',
  'LOGIN_USER_VIA_FACEBOOK',
);

/**
 * The flag has to be the one that loginUserViaFacebook passes to whileLoading, or the row would
 * not follow that login.
 */
const FacebookLoginButton = (props: BlockViewProps) => (
  <SocialLoginRow {...props} row={row} flag="facebookLoginLoading" size={30} mark={<Facebook />} />
);

/** Lets shoppers log in with their Facebook account, where a plug-in bridges that to the shop. */
export const facebookLogin: PluginRecord = {
  id: 'facebook-login',
  name: 'FacebookLogin',
  activate: () => addLoginOption(row, 1, 'bold-sub'),
  blocks: { [row.name]: () => FacebookLoginButton },
};
