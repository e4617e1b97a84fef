import { translate } from '@plovista/app/theme/translations';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { showMessage } from '../showMessage';
import { type Login, type LoginResult, loginCustomer } from './loginCustomer';
import { registerUser } from './registerUser';

const missing = 'Please enter Username and Password';

/** Logs in with what the action brings, else with what was typed on the page. */
const loginUser: ActionHandler = async ({ params = {} }, deps): Promise<LoginResult | undefined> => {
  const { headless, isSignup, analyticsContext }: Login = params;
  const { username, password }: Login = params.username ? params : (deps.pageState ?? {});
  if (username && password) {
    return loginCustomer({ username, password, headless, isSignup, analyticsContext }, deps);
  }
  if (headless) return { status: 'error', message: missing, response: null };
  await showMessage(translate(missing), deps);
  return undefined;
};

/** Logs in whom another service of the shop has identified. */
const loginUserByMultipass: ActionHandler = async ({ params = {} }, deps) => {
  const login: Login = params;
  // A missing token is for the shop to refuse; it must not become a login by password.
  await loginCustomer({ ...login, multipassToken: login.multipassToken ?? '', headless: false }, deps);
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    LOGIN_USER: { params?: Login };
    LOGIN_USER_MULTIPASS: { params?: Login };
    /** Without a form of its own, the action takes what was typed on the page. */
    REGISTER_USER: { customFormData?: object; redirectAction?: ActionRecord; ignoreLoginRedirect?: unknown };
  }
}

export const loginActions: Record<string, ActionHandler> = {
  LOGIN_USER: loginUser,
  LOGIN_USER_MULTIPASS: loginUserByMultipass,
  REGISTER_USER: registerUser,
};
