/*
 * Runs the login and registration actions against a local shop and checks what the shopper reads,
 * which actions follow and what the shop has on record. Most cases go through `shop.run`, and then
 * look at the dispatched actions, the messages, the stored user or the shop's records. Failures
 * are brought about by faults in the backend or by changed records, so that the real handlers take
 * their own way out of them. The table of forms near the end calls the form functions directly.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { getAppState, setAppState } from '@plovista/core/state/appState';
import type { ActionRecord } from '@plovista/core/types';
import { issuePass } from '../../../../local-backend/shopify/customers/multipass';
import { manageShopifyCartMutation } from '../../data/cart/change/changeInTurn';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { loginActions } from './loginActions';
import { checkRegisterForm, readRegisterForm } from './registerForm';

/**
 * Stands in as the handler of REDIRECT, so that a test can see how often it ran and with which
 * storage.
 */
const redirect = jest.fn();
const shop = openShop({ ...loginActions, REDIRECT: redirect });

/**
 * These spies replace the real calls, so no report leaves the test and the expected errors do not
 * fill the console.
 */
const track = jest.spyOn(analytics, 'track').mockImplementation();
const identify = jest.spyOn(analytics, 'identify').mockImplementation();
const logged = jest.spyOn(console, 'error').mockImplementation();

beforeEach(() => {
  // This forgets the calls of the test before but keeps the replaced implementations, so counts
  // such as that of `redirect` are for one test.
  jest.clearAllMocks();
  configureShop({});
});

const arjun = { username: 'arjun@halvorn.example', password: 'linen-and-tea' };
const logIn = (params: object = arjun) => shop.run({ action: 'LOGIN_USER', params: { ...params } });
/**
 * The names include the action that the test itself ran, in the order of dispatch.
 */
const names = () => shop.dispatched.map(({ action }) => action);

// The way on that was remembered in the app state must win over home, and must be used up by the
// first login.
it('logs in, and leads on to where the login was asked for, once, as a customer', async () => {
  configureShop({ show_message_on_success_login: '1' });
  const seen: unknown[] = [];
  // The copy is taken while the event runs. Without it the test could not tell that the storage
  // was still a guest's at that moment.
  onEvent('user.login', ({ user }) => void seen.push(user.email, { ...shop.user() }));
  setAppState('loginRedirectAction', { action: 'REDIRECT' });

  await logIn();
  expect(shop.user()).toMatchObject({
    email: arjun.username,
    numberOfOrders: '5',
    accessToken: expect.any(String),
  });
  expect(seen).toEqual([arjun.username, {}]);
  expect(names()).toEqual(['LOGIN_USER', 'SHOW_MESSAGE', 'REDIRECT']);
  // The action after the login has to get the storage as it is now. With the storage from the
  // start of the login it would see a guest.
  expect(redirect.mock.lastCall?.[1].appStorageState.user).toEqual(shop.user());
  expect(getAppState('loginRedirectAction')).toBeNull();

  const { id, displayName, phone } = shop.user() ?? {};
  // The full id is a path, and reports carry its last part.
  const numericId = String(id).split('/').at(-1);
  const details = { email: arjun.username, name: displayName, phone, id: numericId, method: 'password' };
  expect(track).toHaveBeenCalledWith('user_login', details, expect.anything());
  expect(identify).toHaveBeenCalledWith(id, details, expect.anything());
  // Whole customers go into the reports as context, so this looks through all the arguments for
  // the access token.
  expect(JSON.stringify([track.mock.calls, identify.mock.calls])).not.toContain(shop.user()?.accessToken);

  await logIn();
  // The first login left three names. The remembered action is null by now, so the second one
  // leads home, which takes two actions.
  expect(names().slice(3)).toEqual(['LOGIN_USER', 'SHOW_MESSAGE', 'GO_TO_HOME', 'OPEN_HOME']);
});

// Each row brings a function and not a promise, so that the login starts after the guest's cart
// has been made.
it.each([
  ['a password', () => logIn()],
  [
    'another service',
    () =>
      shop.run({
        action: 'LOGIN_USER_MULTIPASS',
        params: { multipassToken: issuePass({ email: arjun.username }) },
      }),
  ],
])('makes the bag that a guest has filled the customer’s, who comes by %s', async (_, enter) => {
  const variantId = shop.records.products[0]?.variants[0]?.id ?? '';
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 1 }], cartCustomAttributes: [] });
  const [cart] = shop.records.carts.values();
  // The cart must belong to nobody first, or the check after the login would prove nothing.
  expect(cart?.buyer.customer).toBeNull();
  await enter();
  expect(cart?.buyer.customer?.email).toBe(arjun.username);
  // The line that the guest added has to be there still after the cart has changed hands.
  expect(cart?.lines).toHaveLength(1);
});

// A row holds the case, the params, the page's state and the message. In the last row the params
// have no username, so both fields are read from the page, which has no password. A password in
// the params is not paired with a name on the page.
it.each<[string, object, object, string]>([
  ['a wrong password', { ...arjun, password: 'x' }, {}, 'Email or password is incorrect'],
  ['nothing typed', {}, {}, 'Please enter Username and Password'],
  [
    'a name on the page only',
    { password: 'linen-and-tea' },
    { username: arjun.username },
    'Please enter Username and Password',
  ],
])(
  'a login with %s says so, and a headless one tells its caller',
  async (_case, params, pageState, message) => {
    const login = (more: object) =>
      shop.run({ action: 'LOGIN_USER', params: { ...params, ...more } }, { ...pageState });
    // The headless run comes first, so the empty list of messages shows that it told its caller
    // and not the shopper.
    expect(await login({ headless: true })).toMatchObject({ status: 'error', message });
    expect(shop.messages()).toEqual([]);
    await login({});
    expect(shop.messages()).toEqual([message]);
    expect(shop.user()).toEqual({});
  },
);

const wrong = 'Something went wrong';

it('never calls a login successful that the shop did not finish', async () => {
  // With the success message switched on, a login taken for complete too early would show up among
  // the messages.
  configureShop({ show_message_on_success_login: 1 });
  // The password is right, but the customer cannot be read.
  jest.spyOn(shop.records.sessions, 'get').mockReturnValue(undefined);
  // The shop gives a token here, but reading the customer with it fails, which must count as a
  // failed login.
  await logIn();
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  await logIn();
  expect(await logIn({ ...arjun, headless: true })).toMatchObject({ status: 'error', message: wrong });
  // Three logins failed and two messages were shown, because the headless one returns its failure
  // instead.
  expect(shop.messages()).toEqual([wrong, wrong]);
  expect(shop.user()).toEqual({});
  expect(logged).toHaveBeenCalled();
});

// A customer made from an e-mail address alone has no name. With a `method` given, that makes the
// login send the names and phone it was handed to the shop.
it('completes the profile of whom another service brings', async () => {
  const multipassToken = issuePass({ email: 'ira@halvorn.example' });
  const multipassUserData = { firstName: 'Ira', lastName: 'Bose', phone: '+919000000077' };
  const params = { multipassToken, multipassUserData, method: 'otp', ignoreLoginRedirect: true };
  await shop.run({ action: 'LOGIN_USER_MULTIPASS', params });
  expect(shop.user()).toMatchObject({ displayName: 'Ira Bose', phone: '+919000000077', numberOfOrders: '0' });
  // Nothing follows the login itself, as `ignoreLoginRedirect` also keeps it from going home.
  expect(names()).toEqual(['LOGIN_USER_MULTIPASS']);

  await shop.run({ action: 'LOGIN_USER_MULTIPASS', params: { multipassToken: 'forged' } });
  // Without `tellsRefusal` the shopper reads the refusal at the first try.
  expect(shop.messages()).toEqual(['This pass is not valid any more.']);
});

it('takes a pass again after which the shop could not tell whose it is', async () => {
  const params = { multipassToken: issuePass({ email: arjun.username }) };
  // The fault strikes once, at the request that reads the customer. By then the shop has exchanged
  // the pass, and the second run gets in because the token from the first was kept.
  shop.backend.faults.push({ match: 'graphql', sent: 'numberOfOrders', status: 503, times: 1 });
  await shop.run({ action: 'LOGIN_USER_MULTIPASS', params });
  expect(shop.messages()).toEqual([wrong]);
  await shop.run({ action: 'LOGIN_USER_MULTIPASS', params });
  expect(shop.user()).toMatchObject({ email: arjun.username });
});

const form = {
  email: 'mira@halvorn.example',
  password: 'needle-and-thread',
  repeat_password: 'needle-and-thread',
  first_name: 'Mira',
  last_name: 'Shah',
};

// Refusals alternate: the first goes to the caller, the next in a row to the shopper. A completed
// login in between starts the count again, so of the three tries here the first two return an
// error silently and the third shows the message.
it('tells of a refused pass in place of the shopper, and anew after each login', async () => {
  const customerUserErrors = [{ code: 'INVALID_MULTIPASS_REQUEST', message: 'Used up' }];
  const body = { data: { customerAccessTokenCreateWithMultipass: { customerUserErrors } } };
  // The refusal comes in an ordinary answer with status 200, so it is read as an error of the shop
  // and not as a failed request.
  shop.backend.faults.push({ match: 'graphql', sent: 'WithMultipass', status: 200, body });
  const params = { multipassToken: 'used', tellsRefusal: true };
  const come = () => shop.run({ action: 'LOGIN_USER_MULTIPASS', params });
  expect(await come()).toMatchObject({ status: 'error' });
  await shop.run({ action: 'LOGIN_USER', params: arjun });
  expect(await come()).toMatchObject({ status: 'error' });
  expect(shop.messages()).toEqual([]);
  expect(await come()).toEqual({ status: 'told' });
  expect(shop.messages()).toEqual(['Used up']);
});

it('registers, logs in and tells listeners everything but the passwords', async () => {
  const heard: unknown[] = [];
  onEvent('user.register', (event) => void heard.push(event));
  onEvent('plovista-user-register-completed', (event) => void heard.push(event));
  // The fields in `_formData` win over those beside them, so "old" must not reach the shop, while
  // `referral` is kept from the outer record.
  const pageState = { email: 'old', password: 'old', _formData: form, referral: 'a friend' };
  await shop.run({ action: 'REGISTER_USER', redirectAction: { action: 'REDIRECT' } }, pageState);

  expect(shop.user()).toMatchObject({ displayName: 'Mira Shah', accessToken: expect.any(String) });
  expect(names()).toEqual(['REGISTER_USER', 'REDIRECT']);
  const { password: _, repeat_password: __, ...told } = form;
  // `agree_terms` is in no field of the form. Reading the form adds it as false.
  const formData = { ...told, referral: 'a friend', agree_terms: false };
  // The first event comes when the account exists, the second when the customer is stored. That is
  // why the second one equals the stored user, access token included.
  expect(heard).toEqual([
    { user: expect.objectContaining({ email: form.email }), formData },
    { customer: shop.user(), formData },
  ]);
  expect(track).toHaveBeenCalledWith(
    'user_register',
    expect.anything(),
    expect.objectContaining({ formData }),
  );
});

// An absent answer counts as a no, just as false does.
it.each([true, false, undefined])(
  'writes to new customers only who agreed (%s)',
  async (accepts_marketing) => {
    await shop.run({ action: 'REGISTER_USER', customFormData: { ...form, accepts_marketing } });
    expect(shop.records.customers.at(-1)).toMatchObject({
      email: form.email,
      acceptsMarketing: accepts_marketing === true,
    });
  },
);

it('keeps a new customer a guest when the login after it is refused', async () => {
  // This listener runs after the account is made and before the token is asked for, so taking the
  // password away there makes the login fail between the two.
  onEvent('user.register', () => {
    for (const customer of shop.records.customers) customer.password = undefined;
  });
  const register: ActionRecord = { action: 'REGISTER_USER', customFormData: form };
  await shop.run(register);
  await shop.run(register);
  // The first try reads the refusal of the login. The second finds the address taken, tries to log
  // in without success, and shows the shop's error about the address.
  expect(shop.messages()).toEqual([
    'Nobody is known by this e-mail address and password.',
    'There is an account with this e-mail address.',
  ]);
  expect(shop.user()).toEqual({});
});

it('lets in whose account was opened without an answer, and no stranger to it', async () => {
  const register = (more: object = {}) =>
    shop.run({
      action: 'REGISTER_USER',
      customFormData: { ...form, ...more },
      redirectAction: { action: 'REDIRECT' },
    });
  // The shop opens the account, but the shopper's side sees a failure.
  shop.loseAnswers();
  await register();
  expect(shop.user()).toEqual({});
  // Another password for the same address must not get in, even though the account was opened a
  // moment ago.
  await register({ password: 'a-guess', repeat_password: 'a-guess' });
  expect(shop.user()).toEqual({});
  await register();
  expect(shop.user()).toMatchObject({ email: form.email });
  // The third try goes through the login inside the registration, which has to lead on by itself,
  // and just once.
  expect(redirect).toHaveBeenCalledTimes(1);
  expect(shop.messages()).toEqual([wrong, 'There is an account with this e-mail address.']);
});

// A row holds the changed fields, the settings and the expected text. A `repeat_password` of null
// was not asked for and passes, while an empty one was left blank and does not match. The setting
// that hides the terms, when it holds the text "false", hides nothing yet still demands them.
it.each<[object, object, string]>([
  [{}, {}, ''],
  [{ repeat_password: null }, { hide_accept_terms_in_register: true }, ''],
  [{ repeat_password: '' }, {}, 'Passwords do not match'],
  [{ agree_terms: true }, { show_accept_terms_in_register: true }, ''],
  [{}, { show_accept_terms_in_register: true }, 'Please accept terms and conditions'],
  [{}, { hide_accept_terms_in_register: 'false' }, 'Please accept terms and conditions'],
  [{}, { show_accept_terms_in_register: 'true', hide_accept_terms_in_register: false }, ''],
  // The page hides these fields.
  [{}, { show_accept_terms_in_register: true, hide_accept_terms_in_register: '1' }, ''],
  [{ first_name: undefined, last_name: undefined }, { hide_name_field_in_register_page: true }, ''],
  [{ email: 'mira', first_name: '' }, {}, 'Please enter a valid email address\nPlease enter your first name'],
])('a form with %j, under %j: "%s"', (fields, settings, message) => {
  configureShop({ ...settings });
  // The row is laid over a complete form, so whatever is found wrong comes from the row.
  const read = readRegisterForm({ customFormData: { ...form, ...fields } });
  // A form is valid exactly when the text is empty. Several faults come in the order of the
  // checks, a line each.
  expect(checkRegisterForm(read)).toEqual({ valid: !message, message });
});

// The form passes the built-in checks, so the refusal can only be the filter's.
it('leaves the last word on a form to plug-ins', async () => {
  addFilter('validate-shopify-register-form', 'test', async (result, { formData }) =>
    formData.last_name === 'Shah' ? { valid: false, message: 'Members only' } : result,
  );
  await shop.run({ action: 'REGISTER_USER', customFormData: form });
  expect(shop.messages()).toEqual(['Members only']);
  // The filter has to be heard before anything is sent, or an account would exist for a refused
  // form.
  expect(shop.backend.requests).toEqual([]);
});
