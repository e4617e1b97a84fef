/*
 * Runs the phone login from the request for a code to the logged-in customer, with the real
 * handlers against a test shop. Helpers send actions as a page would and carry the page state from
 * one action to the next, because the confirmation that a request stores there is what the later
 * check needs. Faults pushed to the backend, or mocked once on Firebase, break a chosen step. The
 * results are read from the shop's user, its messages, the dispatched actions and the number of
 * exchanges.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { firebaseAuth, type PhoneConfirmation } from '@plovista/platform/firebaseAuth';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { openShop } from '@plovista/shopify/testing/openShop';
import { createUser, pickEmail } from './accountActions';
import { requestCode, verifyAutomatically, verifyCode } from './codeActions';

jest.spyOn(console, 'log').mockImplementation();
jest.spyOn(console, 'error').mockImplementation();

const shop = openShop({
  ...loginActions,
  CUSTOM_REQUEST_OTP: requestCode,
  CUSTOM_VERIFY_OTP: verifyCode,
  AUTO_CUSTOM_VERIFY_OTP: verifyAutomatically,
  SET_USER_OTP_FIREBASE_EMAIL: pickEmail,
  OTP_CREATE_USER: createUser,
});

/**
 * Replaced at each dispatch and passed anew at each run, so a check sees the confirmation that the
 * request before it has stored.
 */
let pageState: UnknownRecord = {};
const run = (action: string, params?: UnknownRecord) =>
  handleAction(
    { action, params },
    {
      pageState,
      coreDispatch({ name = '', value }) {
        pageState = { ...pageState, [name]: value };
      },
    },
  );

const arjun = '+919000000001';
/**
 * The default code is the one that the tests' Firebase accepts.
 */
const check = (formatedPhone = arjun, otp = '123456') => run('CUSTOM_VERIFY_OTP', { formatedPhone, otp });
const comeWith = async (formatedPhone: string) => {
  await run('CUSTOM_REQUEST_OTP', { formatedPhone });
  await check(formatedPhone);
};

/**
 * Linking an account posts to the same address, so it would count here too.
 */
const exchanges = () => shop.backend.requests.filter(({ url }) => url.includes('otp-login')).length;
/**
 * The last page counts, since a test may open several in turn.
 */
const opened = (): ActionRecord | undefined =>
  shop.dispatched.findLast(({ action }) => action === 'OPEN_INAPP_PAGE');
const dataOfPage = () => opened()?.params?.pageData;
const wrongCode = 'Please enter correct OTP';

beforeEach(() => {
  pageState = {};
});

test('a right code logs in with one exchange, though Firebase tells of the sign-in twice, and works once', async () => {
  // Nothing was requested yet, so there is no confirmation to check against, and the shopper reads
  // the same text as after a wrong code.
  await expect(check()).rejects.toThrow(wrongCode);
  // Plays the part of the AuthListener block, which reports the sign-in while the typed code is
  // being checked.
  const stop = firebaseAuth.onUserChange(async (user) => {
    if (!user) return;
    const firebase_token = await firebaseAuth.getIdToken();
    await run('AUTO_CUSTOM_VERIFY_OTP', { firebase_token, phone: user.phoneNumber });
  });
  await run('CUSTOM_REQUEST_OTP', { formatedPhone: arjun });
  // A wrong code does not use up the confirmation: the right one still passes after it.
  await expect(check(arjun, '000000')).rejects.toThrow(wrongCode);
  await check();
  stop();
  expect(shop.user()).toMatchObject({ email: 'arjun@halvorn.example' });
  // Both reports carry the same token, so the second gets the promise of the first instead of
  // asking the shop again.
  expect(exchanges()).toBe(1);
  // The login has removed the remembered code, so it goes to Firebase once more, which takes a
  // code only once.
  await expect(check()).rejects.toThrow(wrongCode);
});

test('a code that the shop could not be asked about may be sent again', async () => {
  await run('CUSTOM_REQUEST_OTP', { formatedPhone: arjun });
  // Firebase has accepted the code before this fault strikes. The next check finds it remembered,
  // skips the confirmation and only repeats the exchange, which was forgotten when it failed.
  shop.backend.faults.push({ match: 'otp-login', status: 503, times: 1 });
  await expect(check()).rejects.toThrow('503');
  await check();
  expect(shop.user()).toMatchObject({ email: 'arjun@halvorn.example' });
});

test('a right code may be sent again until its sender is in', async () => {
  await run('CUSTOM_REQUEST_OTP', { formatedPhone: arjun });
  // The faults hit two checks in turn. The first gets a reply that names nobody and throws. The
  // second gets a pass, but the answer to the login is lost, so it ends with a message and nobody
  // logged in. The third must start a new exchange, although the last one has ended without an
  // error.
  shop.backend.faults.push(
    { match: 'otp-login', status: 200, body: { response: null }, times: 1 },
    // The shop has taken the pass.
    { match: 'graphql', sent: 'WithMultipass', isLost: true, times: 1 },
  );
  await expect(check()).rejects.toThrow('Something went wrong');
  await check();
  await check();
  // The first failure reaches the caller as an error and is not shown here; this one message comes
  // from the lost login.
  expect(shop.messages()).toEqual(['Something went wrong']);
  expect(shop.user()).toMatchObject({ email: 'arjun@halvorn.example' });
  await expect(check()).rejects.toThrow(wrongCode);
});

test('a pass that is used up already is replaced, without a word', async () => {
  const customerUserErrors = [{ code: 'INVALID_MULTIPASS_REQUEST', message: 'Used up' }];
  const body = { data: { customerAccessTokenCreateWithMultipass: { customerUserErrors } } };
  // The fault answers once, so the pass from the second exchange is accepted. The refusal of the
  // first is returned to the exchange rather than shown.
  shop.backend.faults.push({ match: 'graphql', sent: 'WithMultipass', status: 200, body, times: 1 });
  await comeWith(arjun);
  expect(shop.user()).toMatchObject({ email: 'arjun@halvorn.example' });
  expect(shop.messages()).toEqual([]);
});

test.each([
  ['a pass a second time', 'INVALID_MULTIPASS_REQUEST', 2],
  ['the customer', 'CUSTOMER_DISABLED', 1],
])('when the shop refuses %s, the shopper reads why', async (_, code, times) => {
  const body = {
    data: {
      customerAccessTokenCreateWithMultipass: { customerUserErrors: [{ code, message: 'Not today' }] },
    },
  };
  shop.backend.faults.push({ match: 'graphql', sent: 'WithMultipass', status: 200, body, times });
  await comeWith(arjun);
  expect([shop.user(), shop.messages()]).toEqual([{}, ['Not today']]);
});

test('whoever comes back from the form gets there again with the same code', async () => {
  await comeWith('+919000000098');
  // The first exchange ended well by opening the form, yet nobody is logged in, so the code is
  // still remembered. As a repeat after a finished attempt it asks the shop again; joining the old
  // outcome would open no page.
  await check('+919000000098');
  expect(shop.dispatched.filter(({ pageId }) => pageId === 'CustomSignUp')).toHaveLength(2);
});

test('a web page or a push message brings no sign-in', async () => {
  await run('CUSTOM_REQUEST_OTP', { formatedPhone: arjun });
  // Confirming directly signs in at Firebase without the handler, so a token exists while no
  // exchange has been made.
  await (pageState.confirmOTP as PhoneConfirmation).confirm('123456');
  const params = { firebase_token: await firebaseAuth.getIdToken(), phone: arjun };
  await handleAction(markFromOutside({ action: 'AUTO_CUSTOM_VERIFY_OTP', params }));
  expect(exchanges()).toBe(0);
  // The same parameters without the mark do reach the shop, which shows that the mark alone
  // stopped the call before.
  await handleAction({ action: 'AUTO_CUSTOM_VERIFY_OTP', params });
  expect(exchanges()).toBe(1);
});

test('a code that could not be asked for is told, and fails', async () => {
  // The handler shows the failure and then throws the error on, so both are expected.
  jest.spyOn(firebaseAuth, 'signInWithPhone').mockRejectedValueOnce(new Error('offline'));
  await expect(run('CUSTOM_REQUEST_OTP', { formatedPhone: arjun })).rejects.toThrow('offline');
  expect(shop.messages()).toEqual(['Something went wrong']);
});

test('after a further code was asked for in vain, a refused one leads to a new one', async () => {
  const ask = () => run('CUSTOM_REQUEST_OTP', { formatedPhone: arjun });
  await ask();
  // The failed request leaves the former confirmation in the page state and marks it as doubtful.
  // That is why the next refusal advises a new code.
  jest.spyOn(firebaseAuth, 'signInWithPhone').mockRejectedValueOnce(new Error('offline'));
  await expect(ask()).rejects.toThrow('offline');
  await expect(check(arjun, '654321')).rejects.toThrow('Please ask for a new one');
  // A new confirmation replaces the doubtful one, so a wrong code is simply called wrong again.
  await ask();
  await expect(check(arjun, '654321')).rejects.toThrow(wrongCode);
  await check();
  expect(shop.user()).toMatchObject({ email: 'arjun@halvorn.example' });
});

test('a new number opens an account', async () => {
  const phone = { phone: '+919000000099', formated: '+919000000099' };
  await comeWith(phone.phone);
  expect(opened()).toMatchObject({ pageId: 'CustomSignUp' });
  expect(dataOfPage()).toMatchObject({ phone, phone_disabled: true, type: 'create-new-account' });

  const form = { type: 'create-new-account', first_name: 'Lila', last_name: 'Iyer', phone };
  // The first two addresses stop at the form check with one message each; only the third
  // registers.
  for (const email of ['', 'lila', 'lila@halvorn.example']) {
    pageState = { _formData: { ...form, email } };
    await run('OTP_CREATE_USER');
  }
  expect(shop.messages()).toEqual(['Please enter your email address', 'Please enter a valid email address']);
  expect(shop.user()).toMatchObject({ email: 'lila@halvorn.example', phone: phone.phone });
});

test('an account that was opened without an answer lets its owner in at the next try', async () => {
  const phone = { phone: '+919000000099', formated: '+919000000099' };
  const email = 'lila@halvorn.example';
  pageState = {
    _formData: { type: 'create-new-account', first_name: 'Lila', last_name: 'Iyer', email, phone },
  };
  shop.loseAnswers();
  await run('OTP_CREATE_USER');
  expect(shop.user()).toEqual({});
  // Logs in only if the password of the first try is used again, since the account already has it.
  await run('OTP_CREATE_USER');
  expect(shop.user()).toMatchObject({ email });
  expect(shop.messages()).toEqual(['Something went wrong']);
});

test('a number that several have given is linked to one of their addresses', async () => {
  const phone = '+919000000006';
  await comeWith(phone);
  expect(opened()).toMatchObject({ pageId: 'pickEmail', params: { pageData: { phone } } });

  const dev = { email: 'dev@halvorn.example', first_name: 'Dev', last_name: 'Shah' };
  const link = { phone: { phone, formated: phone }, phone_disabled: true, type: 'link-account' };
  // Another address leaves the field empty for typing, whereas a listed one brings its names
  // along.
  for (const [form, details] of [
    [{ user_email: 'custom_email', user_email_value: 'custom_email' }, { email: '' }],
    [{ user_email: dev.email, user_email_value: dev }, dev],
  ]) {
    // The handler takes the number from the block data that the page was opened with, not from the
    // form.
    pageState = { _formData: form, blockData: { phone } };
    await run('SET_USER_OTP_FIREBASE_EMAIL');
    expect(dataOfPage()).toMatchObject({ ...link, ...details });
  }

  // The first address already has an account, so the refusal is shown and nobody is logged in. The
  // second is linked, and its pass logs the shopper in.
  for (const email of ['arjun@halvorn.example', dev.email]) {
    pageState = { _formData: { ...link, ...dev, email } };
    await run('OTP_CREATE_USER');
  }
  expect(shop.messages()).toEqual(['There is an account with this e-mail address.']);
  expect(shop.user()).toMatchObject({ email: dev.email, phone });
});
