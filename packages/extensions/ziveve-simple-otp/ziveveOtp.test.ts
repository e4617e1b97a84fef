/*
 * Runs the plug-in against a local service and shop, first through the page actions and then
 * through the filters for the login hooks. The page is a plain object that the actions change by
 * dispatch, and its form is filled in by `type`. Faults and lost answers are queued just before
 * the request that should meet them. The code client keeps its memory at module level, so the last
 * code and the signing secret outlive a single step, and the order within a test matters.
 */
import { handleAction } from '@plovista/app/actions/handleAction';
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { runActions } from '@plovista/app/testing/actions';
import { addFilter, applyFiltersByName } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { type HttpResponse, http } from '@plovista/platform/http';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import type { SentCode } from '@plovista/shopify/hooks/login/otpService';
import type { Verification } from '@plovista/shopify/hooks/login/otpState';
import { openShop } from '@plovista/shopify/testing/openShop';
import { encode } from 'js-base64';
import { plugins } from '../../../shop/plugins';
import { ZIVEVE_VERIFY_EMAIL_OTP, ZIVEVE_VERIFY_MOBILE_OTP } from './actions/checkCode';
import { ZIVEVE_REQUEST_EMAIL_OTP, ZIVEVE_REQUEST_MOBILE_OTP } from './actions/requestCode';
import { ZIVEVE_UPDATE_USER } from './actions/updateUser';
import { zivevePlugin } from './zivevePlugin';

// Several tests bring about failures on purpose, and their logged errors would clutter the output.
jest.spyOn(console, 'error').mockImplementation();

/** The service has a clock of its own. */
const mockRightTime = Date.now;
// Jest lifts this call above the imports and lets its factory use outside variables whose names
// begin with `mock`, hence `mockRightTime`. It is read when a request comes in, by which time it
// has its value.
jest.mock('../../../local-backend/otp/requestToken', () => {
  const { isFromTheApp } = jest.requireActual('../../../local-backend/otp/requestToken');
  return {
    isFromTheApp(authorization: string) {
      const phoneTime = Date.now;
      // App and service share one process, so a slow phone would slow the service too. The right
      // clock is put in for the check alone, and `finally` brings the phone's back even if the
      // check throws.
      Date.now = mockRightTime;
      try {
        return isFromTheApp(authorization);
      } finally {
        Date.now = phoneTime;
      }
    },
  };
});

const id = 'ziveve-simple-otp';
zivevePlugin.activate({ id, settings: plugins[id] });

const shop = openShop({
  ...loginActions,
  CUSTOM_REQUEST_OTP: ZIVEVE_REQUEST_MOBILE_OTP,
  CUSTOM_VERIFY_OTP: ZIVEVE_VERIFY_MOBILE_OTP,
  ZIVEVE_REQUEST_EMAIL_OTP,
  ZIVEVE_VERIFY_EMAIL_OTP,
  ZIVEVE_UPDATE_USER,
});

/** The page in front. Opening one puts another in its place. */
let page: UnknownRecord = {};
// A new page starts with its id and data alone. The form and flags of the former page are dropped,
// as they would be on a real change of page.
runActions({
  OPEN_INAPP_PAGE: ({ pageId, params }) => {
    page = { pageId, blockData: params?.pageData };
  },
});
let screenInFront = 'login';
beforeEach(() => {
  page = {};
  screenInFront = 'login';
});
afterEach(() => {
  jest.useRealTimers();
  Date.now = mockRightTime;
});
// The key of the route in front is what tells an action whether its shopper is still there: `run`
// acts for the route 'login', so any other key means that they have left.
navigationRef.current = {
  getRootState: () => ({ index: 0, routes: [{ key: screenInFront }] }),
} as typeof navigationRef.current;

/**
 * Each run gets the page as it stands at the call. Dispatches put a new object in its place, so
 * two runs started together both see the same earlier state.
 */
const run = (action: ActionRecord) =>
  handleAction(action, {
    pageState: page,
    navigationRoute: { key: 'login' },
    // With a parent, the change is merged one level down: parent '_formData', name 'otp' and value
    // '' empty the code and keep the form's other fields.
    coreDispatch({ name = '', value, parent }) {
      const change = parent
        ? { [parent]: { ...(page[parent] as object), [name]: value } }
        : { [name]: value };
      page = { ...page, ...change };
    },
  });
/**
 * Replaces the whole form but leaves the page's data, where the id of the sent code is kept.
 */
const type = (form: UnknownRecord) => {
  page = { ...page, _formData: form };
};

async function lastCode(): Promise<string> {
  const { data } = await http.get<{ code: string }[]>(`${serviceUrl('otp')}/codes`);
  return data[0]?.code ?? '';
}
/**
 * Differs from the real code whatever that is: '111111' serves unless it happens to be right, and
 * then '222222' does.
 */
const wrong = (code: string) => (code === '111111' ? '222222' : '111111');
const asked = (action: string) => shop.backend.requests.filter(({ headers }) => headers.action === action);
/**
 * The HTTP status stays 200, so the client does not throw on it. The body carries the status that
 * the service itself reports.
 */
const answerNext = (body: object) =>
  shop.backend.faults.push({ match: 'v6/otp', status: 200, body, times: 1 });

const idle = { loadingButton: false, resendOTPLoading: false };
const arjun = 'arjun@halvorn.example';

describe('on pages', () => {
  it('logs in by e-mail, with one check however often the code is sent off', async () => {
    type({ email: arjun });
    await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
    expect(page).toMatchObject({ pageId: 'ZiveveEmailOtpVerify', blockData: { email: arjun } });

    shop.backend.faults.push({ match: 'v6/otp', status: 503, times: 1 });
    type({ otp: await lastCode() });
    // Set by hand, so that the check for idle flags below proves that the failure has cleared it.
    page.loadingButton = true;
    const failed = run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
    // The shopper has already been told by a message, so the error that stops the action carries
    // an empty text.
    await expect(failed).rejects.toMatchObject({ message: '' });
    expect(shop.messages()).toEqual(['Something went wrong']);
    expect(page).toMatchObject({ ...idle, _formData: { otp: await lastCode() } });

    await Promise.all([1, 2].map(() => run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' })));
    // One request is the one that failed with 503. The two runs started together share the other.
    expect(asked('verifyOTP')).toHaveLength(2);
    expect(shop.user()).toMatchObject({ email: arjun });
    expect(page).toMatchObject(idle);
  });

  it.each([{}, { status: 500, error: 'Out of order' }])(
    'costs no attempt when the service answers %j, and takes the code again',
    async (answer) => {
      type({ email: arjun });
      await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
      type({ otp: await lastCode() });
      answerNext(answer);
      // `{}` has no status, error or message, and 500 is a failure of the service, so `verifyOtp`
      // throws in both cases. The code stays in memory without an answer and may be sent again.
      await expect(run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' })).rejects.toMatchObject({ message: '' });
      expect(shop.messages()).toEqual(['Something went wrong']);
      expect(page.otpRetry).toBeUndefined();
      await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
      expect(shop.user()).toMatchObject({ email: arjun });
    },
  );

  it('leads back after three wrong codes', async () => {
    type({ email: arjun });
    await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
    const otp = wrong(await lastCode());
    for (const left of [2, 1, 0]) {
      type({ otp });
      await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
      // Traced through: with 2 left the count is 3 - 2 = 1, with 1 left it is 2, and with 0 left
      // `&&` gives 0, so the count starts afresh.
      expect(page).toMatchObject({ otpRetry: left && 3 - left, _formData: { otp: '' } });
    }
    expect(shop.messages()).toEqual([
      'Incorrect OTP please try again, 2 attempts left',
      'Incorrect OTP please try again, 1 attempt left',
      'Incorrect OTP please try again',
    ]);
    expect(shop.dispatched.filter(({ action }) => action === 'GO_BACK')).toHaveLength(1);
  });

  it('takes a right code again from whom the shop did not let in', async () => {
    type({ email: arjun });
    await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
    type({ otp: await lastCode() });
    shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
    await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
    expect(shop.user()).toEqual({});
    // The service took the code the first time and would not do so twice. This run gets in by the
    // remembered answer, whose pass the shop has not used yet.
    await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
    expect(shop.user()).toMatchObject({ email: arjun });
    expect(shop.messages()).toEqual(['Something went wrong']);
  });

  it.each([
    ['the code', ''],
    ['its pass', 'WithMultipass'],
  ])('sends a new code when nobody knows what came of %s', async (_case, request) => {
    type({ email: arjun });
    await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
    type({ otp: await lastCode() });
    // The rejection is swallowed, since what counts here is what the shopper was told and whether
    // they are in.
    const check = () => run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' }).catch(() => undefined);
    // The request reaches its goal and takes effect, but the answer is lost. In the first case the
    // code may be used up, in the second the pass.
    shop.loseAnswers(1, request);
    await check();
    expect(shop.user()).toEqual({});
    await check();
    expect(shop.messages()).toEqual([
      'Something went wrong',
      'This code can’t be checked. We have sent you a new one.',
    ]);
    expect(page).toMatchObject({ _formData: { otp: '' } });
    expect(page.otpRetry).toBeUndefined();

    // From here on, attempts count as ever.
    type({ otp: wrong(await lastCode()) });
    await check();
    expect(shop.messages().at(-1)).toBe('Incorrect OTP please try again, 2 attempts left');
    type({ otp: await lastCode() });
    await check();
    expect(shop.user()).toMatchObject({ email: arjun });
  });

  it('sends a new code for one that came without the service’s answer', async () => {
    type({ email: arjun });
    await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
    shop.loseAnswers();
    // The resent code has arrived, but its id was lost with the answer. The page still holds the
    // former id, so even the right code is refused, and `isIdUnknown` has it replaced instead of
    // counted as wrong.
    await expect(run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP', fromResend: true })).rejects.toThrow();
    type({ otp: await lastCode() });
    await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
    expect(shop.messages()).toEqual([
      'Something went wrong',
      'This code can’t be checked. We have sent you a new one.',
    ]);
    expect(page.otpRetry).toBeUndefined();
    type({ otp: await lastCode() });
    await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
    expect(shop.user()).toMatchObject({ email: arjun });
  });

  it.each([15, 24 * 60])('logs in on a phone whose clock is %d minutes slow', async (minutes) => {
    // A token holds for 10 minutes, so one signed 15 minutes in the past ran out 5 minutes ago and
    // gets a 401. The client then signs once more by the time in the service's answer.
    Date.now = () => mockRightTime() - minutes * 60_000;
    type({ email: arjun });
    await run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' });
    type({ otp: await lastCode() });
    await run({ action: 'ZIVEVE_VERIFY_EMAIL_OTP' });
    expect(shop.user()).toMatchObject({ email: arjun });
  });

  it('leaves shoppers alone who have gone elsewhere while the service was busy', async () => {
    type({ phone: { formated: '+919000000001' } });
    screenInFront = 'elsewhere';
    await run({ action: 'CUSTOM_REQUEST_OTP' });
    expect(page.pageId).toBeUndefined();
    // No page was opened, so the id is put where the check looks for it. Two attempts are already
    // spent, and a third wrong code would lead back if the shopper were still there.
    page = { blockData: { phone: '+919000000001', otpId: page.otpId }, otpRetry: 2 };
    type({ phoneotp: wrong(await lastCode()) });
    await run({ action: 'CUSTOM_VERIFY_OTP' });
    expect(shop.dispatched.map(({ action }) => action)).toEqual(['CUSTOM_REQUEST_OTP', 'CUSTOM_VERIFY_OTP']);
  });

  it('gives up on a service that does not answer', async () => {
    // These three stay real so that promises and the backend's own steps go on while the timers
    // stand still.
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
    shop.backend.faults.push({ match: 'v6/otp', delay: 40_000, times: 1 });
    type({ email: arjun });
    // The messages come out of the catch, so a request that went through after all would fail the
    // comparison below.
    const failed = run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' }).catch(() => shop.messages());
    // The client gives up after 30 seconds, 10 before the delayed answer would come.
    await jest.advanceTimersByTimeAsync(30_000);
    expect(await failed).toEqual(['Something went wrong']);
  });

  it('opens an account for a new number, and checks the code that was sent last', async () => {
    const phone = '+919000000088';
    type({ phone: { phone: '9000000088', formated: phone } });
    await run({ action: 'CUSTOM_REQUEST_OTP' });
    // The second code has another id, and the check further down passes only if the page has taken
    // that one over.
    await run({ action: 'CUSTOM_REQUEST_OTP', fromResend: true });
    expect(shop.messages()).toEqual(['OTP Sent Successfully']);
    type({ phoneotp: await lastCode() });
    await run({ action: 'CUSTOM_VERIFY_OTP' });
    expect(page).toMatchObject({
      pageId: 'AccountDetails',
      blockData: { phone, phone_disabled: true, email_disabled: false },
    });

    const details = { first_name: 'Lila', last_name: 'Iyer', phone };
    // One address after the other: an empty one, one that has an account, and a free one. The form
    // stays open after the first two, and the proven code still counts for the third.
    for (const email of ['', arjun, 'lila@halvorn.example']) {
      type({ ...details, email });
      await run({ action: 'ZIVEVE_UPDATE_USER' });
    }
    expect(shop.messages().slice(1)).toEqual([
      'All fields are mandatory',
      'There is an account with this e-mail address.',
    ]);
    expect(shop.user()).toMatchObject({ email: 'lila@halvorn.example', phone });
  });

  it.each([
    [{ action: 'CUSTOM_REQUEST_OTP' }, {}, 'Please enter your phone number to continue'],
    [
      { action: 'CUSTOM_REQUEST_OTP' },
      { phone: { formated: '+91900000000' } },
      'Please enter a valid mobile number',
    ],
    [
      { action: 'CUSTOM_REQUEST_OTP' },
      { phone: { formated: '+911234567890' } },
      'Please enter a valid mobile number',
    ],
    [{ action: 'ZIVEVE_REQUEST_EMAIL_OTP' }, {}, 'Please enter your email to continue'],
    [{ action: 'ZIVEVE_REQUEST_EMAIL_OTP' }, { email: 'ada@halvorn' }, 'Please enter a valid email'],
    [{ action: 'CUSTOM_VERIFY_OTP' }, {}, 'Please enter OTP'],
  ])('asks for what is missing or wrong: %j with %j', async (action, form, message) => {
    // The first bad number passes this pattern but has nine digits after +91 instead of ten. The
    // second has ten, but begins with 1 and fails here.
    addFilter('otp-phone-validator', 'test', () => (number) => /^\+91[6-9]/.test(number));
    type(form);
    await run(action);
    expect(shop.messages()).toEqual([message]);
    expect(shop.backend.requests).toEqual([]);
  });
});

describe('for the login hooks', () => {
  // Goes straight to the filters, with no page or messages between, so the raw results can be
  // compared.
  const ask = (filter: string, request: object) => applyFiltersByName<unknown>(filter, request);

  it('takes a right code again, and sends another for one that got no answer', async () => {
    const sendCode = async () => {
      const sent = (await ask('plovista-send-email-otp', { email: arjun })) as SentCode;
      return { email: arjun, otpResponse: sent.data, otpCode: await lastCode() };
    };
    const verify = (code: object) => ask('plovista-verify-email-otp', code);
    const code = await sendCode();
    const first = await verify(code);
    expect(first).toMatchObject({ multipassToken: expect.any(String) });
    // The second answer comes from memory, since the code, its id and the shopper are the same.
    // Asking the service again would bring a refusal.
    expect(await verify(code)).toEqual(first);

    const lost = await sendCode();
    shop.loseAnswers();
    await expect(verify(lost)).rejects.toThrow();
    const { nextCode } = (await verify(lost)) as Verification;
    const next = { email: arjun, otpResponse: nextCode, otpCode: await lastCode() };
    expect(await verify(next)).toMatchObject({ status: 'success' });
  });

  it('keeps to the code that was sent last, though a former request is answered later', async () => {
    const resend = () => ask('plovista-re-send-email-otp', { email: arjun }) as Promise<SentCode>;
    const { data: first } = await resend();
    let answerLate = (_answer: HttpResponse) => {};
    // The next request hangs until `answerLate` is called, so a later one can overtake it.
    jest.spyOn(http, 'post').mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
    const late = resend();
    const check = { email: arjun, otpResponse: first, otpCode: '000000' };
    // While the resend hangs, the id of the last code is unknown. The refused check therefore
    // sends another code, which becomes the last one.
    const { nextCode } = (await ask('plovista-verify-email-otp', check)) as Verification;
    expect(nextCode).toBeDefined();
    answerLate({ status: 200, headers: {}, data: { status: 200, data: { otpId: 'late' } } });
    // The late answer finds a newer code for the same address and hands back that one's answer, so
    // the caller never gets the outdated id 'late'.
    expect((await late).data).toEqual(nextCode);
  });

  it('counts a wrong code after the service refused to send another', async () => {
    const { data: otpResponse } = (await ask('plovista-send-email-otp', { email: arjun })) as SentCode;
    // A 429 means that no code went out. The client then goes back to the code before, whose id it
    // knows, and a wrong entry is simply wrong.
    shop.backend.faults.push({ match: 'v6/otp', status: 429, times: 1 });
    await expect(ask('plovista-re-send-email-otp', { email: arjun })).rejects.toThrow();
    const check = { email: arjun, otpResponse, otpCode: wrong(await lastCode()) };
    expect(await ask('plovista-verify-email-otp', check)).not.toHaveProperty('nextCode');
  });

  it('has the service judge a code whose sender has been in and has left', async () => {
    answerNext({ status: 200, data: { redirect_url } });
    const code = { phone: '+919000000001', otpCode: '123456', otpResponse: { data: { otpId: 'left' } } };
    expect(await ask('plovista-verify-phone-otp', code)).toMatchObject({ status: 'success' });
    // Somebody logs in and leaves again, which ends the memory of the right code. The next check
    // goes to the service, which does not know this made-up one.
    for (const user of [{ id: 'zoë' }, null]) appStorageApi().setState({ user });
    expect(await ask('plovista-verify-phone-otp', code)).toMatchObject({ status: 'fail' });
  });

  it('tells when no code was sent', async () => {
    answerNext({ status: 429, error: 'Too many codes' });
    expect(await ask('plovista-send-phone-otp', { phone: '+919000000001' })).toEqual({
      error: 'Too many codes',
    });
    for (const answer of [{ status: 500 }, { status: 200, data: {} }]) {
      // The first answer reports a failure, and the second claims success without an id to check a
      // code by. Both count as not sent.
      answerNext(answer);
      expect(await ask('plovista-re-send-email-otp', { email: arjun })).toEqual({
        error: 'Something went wrong, Please try again',
      });
    }
  });

  // The name and password go beyond plain ASCII, so a decoder that took bytes for characters would
  // garble them. `true` asks for the form of base64 that fits into an address.
  const token = `e30.${encode(JSON.stringify({ jti: 'zoë@halvorn.example', iss: 'ÿ?>secret' }), true)}.`;
  // The parameter after the token shows that reading stops at the `&`. Tests further up can use
  // this constant, because their bodies run after the whole `describe` body.
  const redirect_url = `https://shop.example/login?logintoken=${token}&from=app`;
  const multipass_url = 'https://shop.example/multipass/abc';
  const password = { username: 'zoë@halvorn.example', password: 'ÿ?>secret' };

  it.each([
    ['phone', { multipass_url }, { nextStep: 'done', multipassToken: 'abc' }],
    ['phone', { multipass_url, redirect_url }, { customAction: { action: 'LOGIN_USER', params: password } }],
    [
      'email',
      { redirect_url },
      { customAction: { params: { pageData: { email: arjun, email_disabled: true } } } },
    ],
  ])('a right code by %s with %j leads on', async (kind, data, expected) => {
    answerNext({ status: 200, data });
    // Each case gets an id made from its own data. With a shared one, the remembered answer of an
    // earlier case could be given for the same code.
    const otpId = JSON.stringify(data);
    const request = { [kind]: arjun, otpCode: '123456', otpResponse: { data: { otpId } } };
    const result = await ask(`plovista-verify-${kind}-otp`, request);
    expect(result).toMatchObject({ status: 'success', ...expected });
    expect(JSON.parse(shop.backend.requests[0]?.body ?? '')).toMatchObject({ otp: '123456', otp_id: otpId });
  });

  it('submits the details of an account, and says what the service has against them', async () => {
    const email = 'new@halvorn.example';
    const { data: otpResponse } = (await ask('plovista-send-email-otp', { email })) as {
      data: UnknownRecord;
    };
    // The code has to be proved first, since the account is opened on the strength of its id,
    // which `extraData` passes on.
    await ask('plovista-verify-email-otp', { email, otpCode: await lastCode(), otpResponse });
    const submit = (phone: string) =>
      ask('plovista-submit-account-details', {
        onAction: run,
        extraData: otpResponse.data,
        firstName: 'Nila',
        lastName: 'Bose',
        email,
        phone,
      });
    await submit('9000000001');
    expect(shop.messages()).toEqual(['There is an account with this phone number.']);
    // The space is no obstacle: '90000 00089' ends up in the account as +919000000089.
    await submit('90000 00089');
    expect(shop.user()).toMatchObject({ email, phone: '+919000000089', firstName: 'Nila' });
  });
});

test('the service refuses who does not know the shop’s secret', async () => {
  // Nothing activates the plug-in with the right settings again, so a test added below this one
  // would sign with the wrong secret as well.
  zivevePlugin.activate({ id, settings: { ...plugins[id], api_secret: 'c29tZXRoaW5nIGVsc2U=' } });
  type({ email: arjun });
  await expect(run({ action: 'ZIVEVE_REQUEST_EMAIL_OTP' })).rejects.toThrow();
  // There is one request and no second try, because the clocks agree and a refusal then has
  // nothing to do with the time.
  expect(shop.backend.requests.map(({ status }) => status)).toEqual([401]);
});
