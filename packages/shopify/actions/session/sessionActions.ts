import type { ActionHandler } from '@plovista/core/types';
import { openPage } from '../navigation/openPage';
import { logout } from './logout';
import { forgotPassword, resetPasswordUsingLink } from './passwords';
import { checkLoginExpired, checkLoginStatus } from './renewal';

/** What a customer can do about a login besides making one. */
export const sessionActions: Record<string, ActionHandler> = {
  LOGOUT: logout,
  FORGOT_PASSWORD: forgotPassword,
  RESET_PASSWORD_USING_LINK: resetPasswordUsingLink,
  CHECK_LOGIN_STATUS: checkLoginStatus,
  CHECK_LOGIN_EXPIRED: checkLoginExpired,
  OPEN_MY_PROFILE: (_action, { handleAction }) => handleAction(openPage('MyProfile')),
};
