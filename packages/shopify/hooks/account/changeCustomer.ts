import { leavePage } from '@plovista/app/actions/leavePage';
import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { CoreDispatch, UnknownRecord } from '@plovista/core/types';
import type { Mutation } from '@shopify/hydrogen-react/storefront-api-types';
import { requestChange } from '../../actions/login/customerRequest';
import { messageAction } from '../../actions/showMessage';
import { askForLogin } from '../../data/client/endedLogin';
import { payloadOf, type StorefrontResponse } from '../../data/client/response';
import { watchShopper } from '../../data/customer/watchShopper';
import { sessionExpired, somethingWentWrong } from '../../data/format/failureText';
import { askShop } from '../../data/requests/runShopifyMethod';

export interface Profile {
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
}

type Response = StorefrontResponse<Pick<Mutation, 'customerUpdate'>>;

export interface ChangeResult {
  status: 'success' | 'fail';
  data?: Response;
  error?: true;
  message?: string;
}

export interface ChangeDeps {
  onAction?: OnAction;
  coreDispatch: CoreDispatch;
  /** Runs the request; the screen shows that it is busy meanwhile. */
  whileBusy<Result>(work: () => Promise<Result>): Promise<Result>;
}

interface Texts {
  success: string;
  failure: string;
}

const failed = (message = somethingWentWrong) => ({ status: 'fail', error: true, message }) as const;

/**
 * Takes over what the shop answers. It knows only a part of what is stored, and of the default address one line. A new
 * password brings a new access token.
 */
function storeCustomer(
  { customer, customerAccessToken }: Partial<NonNullable<Mutation['customerUpdate']>>,
  deps: ChangeDeps,
) {
  const user = getUser();
  const { defaultAddress = customer?.defaultAddress } = user ?? {};
  const { accessToken, expiresAt } = { ...user, ...customerAccessToken };
  const value = { ...user, ...customer, accessToken, expiresAt, defaultAddress };
  deps.coreDispatch({ type: 'SET_APP_VAR_LOCAL', name: 'user', value });
}

async function finish({ success }: Texts, deps: ChangeDeps, data?: Response): Promise<ChangeResult> {
  await deps.onAction?.(messageAction(success));
  await deps.onAction?.(leavePage);
  return { status: 'success', data };
}

/** Completes with nothing when the shop refuses the change; the shopper then reads why. */
async function changeCustomer(
  change: UnknownRecord,
  texts: Texts,
  deps: ChangeDeps,
): Promise<ChangeResult | undefined> {
  const show = async (title: string) => deps.onAction?.(messageAction(title));
  const accessToken = getUser()?.accessToken;
  if (!accessToken) {
    await show(sessionExpired);
    await askForLogin();
    return undefined;
  }
  const params = { ...change, accessToken };
  const isSameShopper = watchShopper();
  const response: Response = await deps.whileBusy(() => askShop('customerUpdate', params));
  // What comes after a logout would log the customer in again, if only by name.
  if (!isSameShopper()) return undefined;
  if (response.status !== 200) {
    await show(texts.failure);
    return { ...failed(), data: response };
  }
  const { customerUpdate } = payloadOf(response);
  const [refusal] = customerUpdate?.customerUserErrors ?? [];
  if (refusal) {
    await show(refusal.message);
    return undefined;
  }
  if (!customerUpdate?.customer) throw new Error('The shop did not answer the change');
  storeCustomer(customerUpdate, deps);
  return finish(texts, deps, response);
}

const profileTexts = {
  success: 'Profile updated successfully',
  failure: 'Something went wrong, please try again.',
};

/** Changes the names and addresses of the customer who is logged in. What is empty stays as it was. */
export async function updateProfile(profile: Profile, deps: ChangeDeps): Promise<ChangeResult | undefined> {
  try {
    return await changeCustomer({ ...profile }, profileTexts, deps);
  } catch (error) {
    logError('The profile could not be changed', error);
    await deps.onAction?.(messageAction(profileTexts.failure));
    return failed();
  }
}

const passwordTexts = {
  success: 'Password Changed Successfully',
  failure: 'Something went wrong please try again',
  doubt: 'Something went wrong please try again. Your new password may hold already.',
};

/** The login under which a new password was sent without an answer. If the shop has taken it, that login has ended. */
let doubtedLogin: string | undefined;

/** Goes on with a new login where the password holds already. False only if the shop says that it doesn't. */
async function logInAgain(password: string, deps: ChangeDeps): Promise<boolean> {
  const { email } = getUser() ?? {};
  if (!email) return false;
  const isSameShopper = watchShopper();
  const { payload, errors } = await deps.whileBusy(() =>
    requestChange('customerAccessTokenCreate', { email, password }),
  );
  const customerAccessToken = payload?.customerAccessToken;
  if (errors[0]?.code === 'UNIDENTIFIED_CUSTOMER') return false;
  if (!customerAccessToken || !isSameShopper()) throw new Error('The shop did not say whose password it is');
  storeCustomer({ customerAccessToken }, deps);
  return true;
}

export async function changePassword(
  password: string,
  repeated: string,
  deps: ChangeDeps,
): Promise<ChangeResult | undefined> {
  if (!password || password !== repeated) {
    await deps.onAction?.(messageAction('Passwords do not match please try again'));
    return failed('Password do not match');
  }
  const login = getUser()?.accessToken;
  const isSameShopper = watchShopper();
  try {
    if (doubtedLogin === login && (await logInAgain(password, deps)))
      return await finish(passwordTexts, deps);
    return await changeCustomer({ password }, passwordTexts, deps);
  } catch (error) {
    logError('The password could not be changed', error);
    // It would be tried at the account of whoever is here by now.
    if (!isSameShopper()) return undefined;
    const holds = await logInAgain(password, deps).catch(() => undefined);
    if (holds) return finish(passwordTexts, deps);
    doubtedLogin = holds === undefined ? login : undefined;
    await deps.onAction?.(messageAction(holds === undefined ? passwordTexts.doubt : passwordTexts.failure));
    return failed();
  }
}
