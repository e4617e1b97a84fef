import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isOne } from '@plovista/core/switches';
import { toList } from '@plovista/core/template/toList';
import type { ActionDeps } from '@plovista/core/types';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import { Keyboard } from 'react-native';
import { somethingWentWrong } from '../../data/format/failureText';
import { partFromFormer } from '../session/formerCustomer';
import { showFailure, showMessage } from '../showMessage';
import { associateCustomerWithCart } from './associateCustomerWithCart';
import { announceUser, identifyCustomer, trackLogin, trackRegistration } from './customerReports';
import {
  type CustomerAnswer,
  type CustomerError,
  getUserErrorMessage,
  readCustomer,
  requestChange,
} from './customerRequest';
import { type Redirect, redirectAfterLogin } from './redirectAfterLogin';

interface Profile {
  firstName?: string | null;
  lastName?: string | null;
  displayName?: string | null;
  phone?: string | null;
}

export interface Login extends Redirect {
  username?: string;
  password?: string;
  /** What another service of the shop vouches for the shopper with, in place of a password. */
  multipassToken?: string;
  /**
   * Whoever asks can get another pass, and is told in the shopper's place that this one is used up: a request whose answer
   * got lost may have done that, and some phones and browsers send one again by themselves. Of two in a row, the shopper
   * reads what the shop says.
   */
  tellsRefusal?: boolean;
  /** What that service knows of the shopper. */
  multipassUserData?: Profile | null;
  /** How the shopper logged in, for reports; a password when absent. */
  method?: string;
  ignoreLoginRedirect?: boolean;
  /** Make the stored cart the customer's. */
  associateCheckout?: boolean;
  /** Show nothing, and complete with a result. */
  headless?: boolean;
  /** The login ends a registration. */
  isSignup?: boolean;
  analyticsContext?: unknown;
}

export interface LoginResult {
  /** "told" comes only to whoever asks for refusals: nobody is in, and the shopper has read that. */
  status: 'success' | 'error' | 'told';
  message?: string;
  /** The customer, or what went wrong. */
  response?: unknown;
}

export const storeUser = (accessToken: string, customer: Customer): void =>
  appStorageApi()
    .getState()
    .setkeyValue('user', { accessToken, ...customer });

/**
 * What the shop has given for a pass, until its login is complete. It takes a pass only once, also when it fails at the
 * rest.
 */
let unfinished:
  | { pass: string; answer: CustomerAnswer<'customerAccessTokenCreateWithMultipass'> }
  | undefined;

async function requestTokenFor(pass: string) {
  if (unfinished?.pass === pass) return unfinished.answer;
  const answer = await requestChange('customerAccessTokenCreateWithMultipass', { token: pass });
  unfinished = answer.errors.length > 0 ? undefined : { pass, answer };
  return answer;
}

function requestToken({ multipassToken, username, password }: Login) {
  if (multipassToken !== undefined) return requestTokenFor(multipassToken);
  Keyboard.dismiss();
  return requestChange('customerAccessTokenCreate', { email: username, password });
}

const isIncomplete = ({ firstName, lastName, displayName, email }: Customer) =>
  !firstName || !lastName || displayName === email;

/** Gives a customer whom another service brought the name that this service knows. */
async function completeProfile(
  customer: Customer,
  { method, multipassUserData }: Login,
  accessToken: string,
): Promise<Customer> {
  if (!method || !isIncomplete(customer)) return customer;
  const { email } = customer;
  const { firstName = null, lastName = null, phone = null, displayName } = multipassUserData ?? {};
  const profile = { firstName, lastName, phone, displayName: displayName || email };
  try {
    const { payload, errors } = await requestChange('customerUpdate', { ...profile, email, accessToken });
    if (errors.length > 0) logError('The shop refused the customer’s name', errors);
    // The answer has only the first line of the address.
    return { ...customer, ...payload?.customer, defaultAddress: customer.defaultAddress };
  } catch (error) {
    logError('The customer’s name could not be stored', error);
    return customer;
  }
}

declare module '@plovista/core/hooks/points' {
  interface Events {
    'user.login': (event: { user: Customer }) => void;
  }
}

function report(customer: Customer, { method, isSignup, analyticsContext }: Login): void {
  emitEvent('user.login', { user: customer });
  if (isSignup) trackRegistration(customer, { analyticsContext });
  else trackLogin(customer, method, { analyticsContext });
  announceUser(customer);
}

const successMessage = 'You have successfully logged in';

function showsSuccess(): boolean {
  return isOne(getExtensionSettings('shopify')?.show_message_on_success_login);
}

/** Whether the last pass was refused, and another one asked for. */
let isPassReplaced = false;

async function logIn(login: Login, deps: ActionDeps): Promise<LoginResult> {
  const { method = 'password', associateCheckout } = login;
  const { payload, errors } = await requestToken(login);
  const accessToken = payload?.customerAccessToken?.accessToken;
  if (errors.length > 0) return { status: 'error', message: getUserErrorMessage(errors), response: errors };
  if (!accessToken) throw new Error('The shop gave no access token');

  const customer = await completeProfile(await readCustomer(accessToken), login, accessToken);
  const isOwnBag = await partFromFormer(customer.id);
  // Listeners expect the app storage to be that of a guest still.
  report(customer, login);
  const { email, phone, defaultAddress } = customer;
  const buyer = { accessToken, email, phone, defaultAddress, isOwnBag };
  await associateCustomerWithCart({ ...buyer, associateCheckout });
  storeUser(accessToken, customer);
  unfinished = undefined;
  isPassReplaced = false;
  identifyCustomer(customer, { method });

  if (!login.headless && showsSuccess()) await showMessage(successMessage, deps);
  if (!login.ignoreLoginRedirect) await redirectAfterLogin(login, deps);
  return { status: 'success', message: successMessage, response: customer };
}

/** Whether the shop refuses a pass that another one may well take the place of. */
function isPassUsedUp({ status, response }: LoginResult): boolean {
  const isRefused =
    status === 'error' &&
    toList(response as CustomerError[]).some(({ code }) => code === 'INVALID_MULTIPASS_REQUEST');
  isPassReplaced = isRefused && !isPassReplaced;
  return isPassReplaced;
}

/** Logs a customer in and leads them on. What the shop refuses is shown, or told to a headless caller. */
export async function loginCustomer(login: Login, deps: ActionDeps): Promise<LoginResult | undefined> {
  withdrawMessage();
  try {
    const result = await logIn(login, deps);
    if (login.headless) return result;
    if (login.tellsRefusal && isPassUsedUp(result)) {
      logError('The shop refused a pass', result.response);
      return result;
    }
    if (result.status === 'success') return undefined;
    await showMessage(result.message, deps);
  } catch (error) {
    logError('The login failed', error);
    if (login.headless) return { status: 'error', message: somethingWentWrong, response: error };
    await showFailure(deps);
  }
  return login.tellsRefusal ? { status: 'told' } : undefined;
}
