/*
 * Takes a registration form through checking, creating the account, fetching an access token and
 * storing the customer. A step that is refused ends the way there, with the shop's errors shown
 * and returned. An e-mail address that is taken leads to a login with the same password instead.
 * Failures that are thrown end in `registerUser`, which shows a general message.
 */
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { readRecord } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import type { ActionDeps, ActionHandler, GivenAction, UnknownRecord } from '@plovista/core/types';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import omit from 'lodash/omit';
import { somethingWentWrong } from '../../data/format/failureText';
import { partFromFormer } from '../session/formerCustomer';
import { showFailure, showMessage } from '../showMessage';
import { associateCustomerWithCart } from './associateCustomerWithCart';
import { announceUser, identifyCustomer, trackRegistration } from './customerReports';
import { type CustomerError, isEmailTaken, requestChange } from './customerRequest';
import { loginCustomer, storeUser } from './loginCustomer';
import { redirectAfterLogin } from './redirectAfterLogin';
import { checkRegisterForm, type RegisterForm, readRegisterForm, type Validation } from './registerForm';

/** What stood in the way, if anything. The shopper has been told. */
export interface Registration {
  /**
   * Empty when the shopper is logged in. A form that did not pass, or a thrown failure, gives one
   * entry with a message alone.
   */
  errors: CustomerError[];
}

async function createCustomer(form: RegisterForm, formData: UnknownRecord) {
  const { email, password, phone, first_name: firstName, last_name: lastName } = form;
  // Anything but a plain true counts as a no, so a text such as "true" does not sign the shopper
  // up.
  const acceptsMarketing = form.accepts_marketing === true;
  const profile = { firstName, lastName, phone, email, password, acceptsMarketing };
  const { payload, errors } = await requestChange('customerCreate', profile);
  const customer = payload?.customer;
  if (customer) {
    // Reported as soon as the account exists. The login comes later and can still be refused.
    emitEvent('user.register', { user: customer, formData });
    trackRegistration(customer, { formData });
    announceUser(customer);
  }
  // Without customer or errors there would be nothing to tell the shopper, so this becomes a
  // general failure.
  if (!customer && errors.length === 0) throw new Error('The shop made no customer');
  return { customer, errors };
}

async function requestToken({ email, password }: RegisterForm, deps: ActionDeps) {
  const { payload, errors } = await requestChange('customerAccessTokenCreate', { email, password });
  const accessToken = payload?.customerAccessToken?.accessToken;
  if (!accessToken && errors.length === 0) throw new Error('The shop gave no access token');
  // Shown here, so `register` returns these errors without showing them again.
  if (errors.length > 0) await showMessage(errors[0]?.message, deps);
  return { accessToken, errors };
}

/**
 * The customer is stored before the event, so a listener finds them logged in. A cart that cannot
 * be assigned does not stop this, as that failure is caught and logged where it happens.
 */
async function enter(customer: Customer, accessToken: string, formData: UnknownRecord): Promise<void> {
  const { id, email, phone } = customer;
  await partFromFormer(id);
  await associateCustomerWithCart({ accessToken, email, phone });
  storeUser(accessToken, customer);
  emitEvent('plovista-user-register-completed', { customer: { accessToken, ...customer }, formData });
  identifyCustomer(customer);
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'validate-shopify-register-form': AsyncFilter<Validation, [about: { formData: RegisterForm }]>;
  }
  interface Events {
    'user.register': (event: { user: Customer; formData: UnknownRecord }) => void;
    'plovista-user-register-completed': (event: {
      /**
       * This event carries the access token, unlike 'user.register'. A listener that passes the
       * customer on has to leave it out.
       */
      customer: Customer & { accessToken: string };
      formData: UnknownRecord;
    }) => void;
  }
}

async function register(action: GivenAction<'REGISTER_USER'>, deps: ActionDeps): Promise<CustomerError[]> {
  const form = readRegisterForm(action, deps.pageState);
  // The filters get the result of the built-in check and may overturn it either way. The form they
  // see still has its passwords, which the later events do without.
  const { valid, message = '' } = await applyFilters(
    'validate-shopify-register-form',
    checkRegisterForm(form),
    { formData: form },
  );
  if (!valid) {
    await showMessage(message, deps);
    return [{ message }];
  }
  // Listeners report what they hear.
  const formData = redact(omit(form, 'password', 'repeat_password'));
  const { customer, errors } = await createCustomer(form, formData);
  const redirectAction = readRecord(action.redirectAction);
  const ignoreLoginRedirect = Boolean(action.ignoreLoginRedirect);
  if (isEmailTaken(errors)) {
    // The account may be the shopper's own, from a try whose answer got lost. A stranger's has another password.
    const { email: username, password } = form;
    // Headless, so a wrong password shows nothing and the shopper reads below that the address is
    // taken. A login that succeeds has led them on already.
    const login = { username, password, redirectAction, ignoreLoginRedirect, headless: true };
    const result = await loginCustomer(login, deps);
    if (result?.status === 'success') return [];
  }
  // Errors beside a customer are shown, but the account exists and the login goes on.
  if (errors.length > 0) await showMessage(errors[0]?.message, deps);
  if (!customer) return errors;
  const login = await requestToken(form, deps);
  const { accessToken } = login;
  if (!accessToken) return login.errors;
  await enter(customer, accessToken, formData);
  // Not waited for, so the registration completes without the next page. Failures of the actions
  // it runs are caught inside.
  if (!ignoreLoginRedirect) void redirectAfterLogin({ redirectAction }, deps);
  return [];
}

/** Creates a customer from a form and logs them in. The form and where to go next stand on the action itself. */
export const registerUser: ActionHandler<'REGISTER_USER'> = async (action, deps): Promise<Registration> => {
  withdrawMessage();
  try {
    return { errors: await register(action, deps) };
  } catch (error) {
    logError('The registration failed', error);
    await showFailure(deps);
    // The caller gets the failure as an entry like the shop's own, so it can look at `errors` in
    // either case.
    return { errors: [{ message: somethingWentWrong }] };
  }
};
