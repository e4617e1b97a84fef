/*
 * Gathers the handlers for login-related actions into one table keyed by action name, and declares
 * the parameters of those names in the shared `Actions` interface. Logging out, the password
 * requests and the login checks go to functions from neighbouring modules. Opening the profile is
 * the one action handled in place.
 */
import type { ActionRecord, ActionTable } from '@plovista/core/types';
import { openPage } from '../navigation/openPage';
import { logout } from './logout';
import { forgotPassword, resetPasswordUsingLink } from './passwords';
import { checkLoginExpired, checkLoginStatus } from './renewal';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    LOGOUT: { params?: { redirectAction?: ActionRecord } };
    FORGOT_PASSWORD: { params?: { email?: string } };
    RESET_PASSWORD_USING_LINK: { params?: { id?: string; token?: string } };
    CHECK_LOGIN_STATUS: object;
    CHECK_LOGIN_EXPIRED: object;
    OPEN_MY_PROFILE: object;
  }
  interface ActionResults {
    /** Whether the letter is on its way. */
    FORGOT_PASSWORD: { status: boolean; response: unknown };
  }
}

/** What a customer can do about a login besides making one. */
export const sessionActions: ActionTable = {
  LOGOUT: logout,
  FORGOT_PASSWORD: forgotPassword,
  RESET_PASSWORD_USING_LINK: resetPasswordUsingLink,
  CHECK_LOGIN_STATUS: checkLoginStatus,
  CHECK_LOGIN_EXPIRED: checkLoginExpired,
  // Opens nothing itself: it hands the action built by `openPage` to the dispatcher the handler
  // was given, and returns that dispatcher's result.
  OPEN_MY_PROFILE: (_action, { handleAction }) => handleAction(openPage('MyProfile')),
};
