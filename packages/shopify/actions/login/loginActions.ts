import { translate } from '@plovista/app/theme/translations';
import { readFlag, readRecord, readText } from '@plovista/core/hooks/sent';
import type { ActionHandler, ActionRecord, ActionTable, UnknownRecord } from '@plovista/core/types';
import { showMessage } from '../showMessage';
import { type Login, type LoginResult, loginCustomer } from './loginCustomer';
import { type Registration, registerUser } from './registerUser';

const missing = 'Please enter Username and Password';

/** Logs in with what the action brings, else with what was typed on the page. */
const loginUser: ActionHandler<'LOGIN_USER'> = async (
  { params = {} },
  deps,
): Promise<LoginResult | undefined> => {
  const { analyticsContext } = params;
  const headless = readFlag(params.headless);
  const { username, password }: UnknownRecord = params.username ? params : (deps.pageState ?? {});
  if (username && password) {
    const login = { username: String(username), password: String(password), analyticsContext };
    return loginCustomer({ ...login, headless, isSignup: readFlag(params.isSignup) }, deps);
  }
  if (headless) return { status: 'error', message: missing, response: null };
  await showMessage(translate(missing), deps);
  return undefined;
};

/** Logs in whom another service of the shop has identified. */
const loginUserByMultipass: ActionHandler<'LOGIN_USER_MULTIPASS'> = ({ params = {} }, deps) =>
  loginCustomer(
    {
      // A missing token is for the shop to refuse; it must not become a login by password.
      multipassToken: readText(params.multipassToken) ?? '',
      tellsRefusal: readFlag(params.tellsRefusal),
      headless: readFlag(params.headless),
      multipassUserData: readRecord(params.multipassUserData),
      method: readText(params.method),
      isSignup: readFlag(params.isSignup),
      associateCheckout: readFlag(params.associateCheckout),
      redirectAction: readRecord(params.redirectAction),
      shouldGoBack: readFlag(params.shouldGoBack),
      ignoreLoginRedirect: readFlag(params.ignoreLoginRedirect),
      analyticsContext: params.analyticsContext,
    },
    deps,
  );

declare module '@plovista/core/hooks/points' {
  interface Actions {
    LOGIN_USER: { params?: Login };
    LOGIN_USER_MULTIPASS: { params?: Login };
    /** Without a form of its own, the action takes what was typed on the page. */
    REGISTER_USER: { customFormData?: object; redirectAction?: ActionRecord; ignoreLoginRedirect?: unknown };
  }
  interface ActionResults {
    /** Only a headless login answers. */
    LOGIN_USER: LoginResult;
    /** The same, and one that was asked to tell of a refusal. */
    LOGIN_USER_MULTIPASS: LoginResult;
    REGISTER_USER: Registration;
  }
}

export const loginActions: ActionTable = {
  LOGIN_USER: loginUser,
  LOGIN_USER_MULTIPASS: loginUserByMultipass,
  REGISTER_USER: registerUser,
};
