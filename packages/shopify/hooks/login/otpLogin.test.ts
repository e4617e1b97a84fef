/*
 * Drives the phone and e-mail hooks for one-time codes against a scripted service. Filters stand
 * in for the service: they note each request in `asked` and reply with the next entry of
 * `answers`. Actions that the hooks dispatch end up in `done`, and `results` supplies what they
 * return. A test queues its answers in the order of the calls to come, runs the hook's methods,
 * and compares the state and both records. Behaviour that the two hooks share is tested once for
 * each through `it.each`.
 */
import { addFilterByName } from '@plovista/core/hooks/bus';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { act, renderHook } from '@testing-library/react-native';
import { useEmailOtpLogin } from './useEmailOtpLogin';
import { useOtpLogin } from './useOtpLogin';

jest.spyOn(console, 'error').mockImplementation();

/** What the service is asked, in order, and how it answers the next question; by itself it has nothing to say. */
const asked: [hook: string, request: UnknownRecord][] = [];
let answers: unknown[] = [];
// Fills six hooks, from `plovista-send-phone-otp` to `plovista-verify-email-otp`. Only the
// question is recorded, not the kind of address, so shared tests can expect the same for both.
for (const address of ['phone', 'email']) {
  for (const question of ['send', 're-send', 'verify']) {
    const hook = `plovista-${question}-${address}-otp`;
    addFilterByName(hook, 'test', async (request: UnknownRecord) => {
      asked.push([question, request]);
      // An entry may be a promise, which lets a test hold an answer back and settle it later. An
      // `Error` is thrown as if the service had failed, and an empty queue gives undefined, which
      // `askOtpService` rejects as no answer.
      const answer = await answers.shift();
      if (answer instanceof Error) throw answer;
      return answer;
    });
  }
}

const done: ActionRecord[] = [];
/** What the next actions give. */
let results: unknown[] = [];
const redirectAction = { action: 'OPEN_CART' };
const options = {
  redirectAction,
  // With nothing queued the result is undefined, which `checkAndLogIn` takes for a login that
  // worked: it looks only for the statuses "told" and "error".
  handleAction: async (action: ActionRecord) => {
    done.push(action);
    return results.shift() as undefined;
  },
};
const message = (title: unknown) => ({ action: 'SHOW_MESSAGE', params: { title } });
/**
 * The login action as `loginByPass` builds it, with `ignoreLoginRedirect` at its default.
 */
const pass = {
  action: 'LOGIN_USER_MULTIPASS',
  params: { multipassToken: 'pass', method: 'otp', redirectAction, ignoreLoginRedirect: false },
};

/**
 * After a typed code, `checkAndLogIn` adds `tellsRefusal`; a pass that comes with the answer to
 * sending has no such flag.
 */
const passOfCode = { ...pass, params: { ...pass.params, tellsRefusal: true } };

// `asked` and `done` are constants and are emptied in place; the two queues are simply replaced,
// since the handlers read the variables at the time of each call.
beforeEach(() => {
  results = [];
  asked.length = 0;
  done.length = 0;
  answers = [];
});

const openPhone = () => renderHook(() => useOtpLogin(options)).result;
const openEmail = () =>
  renderHook(() => useEmailOtpLogin({ ...options, initialData: { from: 'bag' } })).result;
/**
 * Waits until the hook's promise has settled and its state updates are applied. Calls that must
 * stay pending therefore use `act` directly.
 */
const run = (work: () => Promise<unknown>) => act(async () => void (await work()));

describe('by phone', () => {
  it('logs in with the code of the last message, and begins anew after a moment', async () => {
    // Fake timers let the test stop just before the hook begins anew: at 499 ms the step is still
    // "done", and one more millisecond brings it back to "send".
    jest.useFakeTimers();
    const login = openPhone();
    expect(login.current).toMatchObject({ otpDigitCount: 4, phoneDigitCount: 10, autoSubmitPhone: true });
    answers = [{ data: 'first' }, { data: 'second' }, { multipassToken: 'pass' }];
    await run(() => login.current.sendCode('+919000000001', '9000000001'));
    expect(login.current).toMatchObject({ currentStep: 'verify', sendStatus: 'success', canResend: true });
    await run(() => login.current.resendCode('+919000000001'));
    expect(login.current).toMatchObject({ resendCount: 1, otpCode: '' });

    let verified = Promise.resolve();
    await act(async () => {
      verified = login.current.verifyCode('1234');
      await jest.advanceTimersByTimeAsync(499);
    });
    expect(login.current).toMatchObject({ currentStep: 'done', verifyStatus: 'success' });
    await act(async () => {
      await jest.advanceTimersByTimeAsync(1);
      await verified;
    });
    expect(login.current).toMatchObject({ currentStep: 'send', phone: undefined, resendCount: 0 });
    jest.useRealTimers();

    const phone = '+919000000001';
    // The check carries "second", so the answer to sending again has replaced "first". The number
    // goes out in its full form, as given in the first argument.
    expect(asked).toEqual([
      ['send', { phone }],
      ['re-send', { phone }],
      ['verify', { phone, otpResponse: 'second', otpCode: '1234', redirectAction }],
    ]);
    expect(done).toEqual([passOfCode]);
  });

  it.each<[string, unknown, unknown[]]>([
    ['a text', { error: 'Too late' }, [message('Too late')]],
    ['a record', { error: { message: 'Wrong code' } }, [message('Wrong code')]],
    ['a record without words', { error: { code: 4 } }, [message('Unable to verify otp!')]],
    ['nothing but a status', { status: 'fail' }, [message('Unable to verify otp!')]],
  ])('counts a code that is refused by %s', async (_case, refusal, shown) => {
    // No code is sent first, as checking does not depend on it. Refusing twice shows that the
    // count goes up by one each time and that the message is shown each time, before `reset`
    // brings the count back to 0.
    const login = openPhone();
    answers = [refusal, refusal];
    await run(() => login.current.verifyCode('1234'));
    await run(() => login.current.verifyCode('1234'));
    expect(login.current).toMatchObject({ failedAttemptCount: 2, verifyStatus: 'error', otpCode: '' });
    expect(done).toEqual([...shown, ...shown]);
    act(() => login.current.reset());
    expect(login.current).toMatchObject({ failedAttemptCount: 0, verifyErrorMessage: undefined });
  });

  it('keeps the answer for the number that was typed last', async () => {
    const login = openPhone();
    let answerFirst = (_answer: object) => {};
    // The first answer stays open until `answerFirst` is called, while the second is ready at
    // once.
    answers = [new Promise((resolve) => (answerFirst = resolve)), { data: 'new' }];
    let first = Promise.resolve();
    // A synchronous `act` starts the request without waiting for it; the number is still one digit
    // short, as if the shopper were typing on.
    act(() => {
      first = login.current.sendCode('+91900000000');
    });
    await run(() => login.current.sendCode('+919000000001'));
    // The older request fails after the newer one has succeeded. Its error must neither replace
    // "new" nor turn the status to "error".
    await run(async () => {
      answerFirst({ error: 'No such number' });
      await first;
    });
    expect(login.current).toMatchObject({ sendStatus: 'success', otpResponse: 'new' });
  });

  it('keeps a failed message to itself, and asks for a number', async () => {
    const login = openPhone();
    // An empty number leaves the step at "send" and asks for a valid one. That is the only message
    // expected in the end: "No credit" appears in the state, not as an action.
    await run(() => login.current.sendCode(''));
    expect(login.current.currentStep).toBe('send');
    answers = [{ error: 'No credit' }];
    await run(() => login.current.sendCode('+919000000001'));
    expect(login.current).toMatchObject({ sendStatus: 'error', sendErrorMessage: 'No credit' });
    expect(done).toEqual([message('Please enter valid mobile number')]);
  });
});

it.each(['<html>Down for repairs</html>', undefined])('takes %j for no answer', async (answer) => {
  const login = openPhone();
  // Used for the first sending and for the check, with a proper answer between them, so that there
  // is a sent code to check. Neither a page of text nor undefined is a record, so both calls end
  // in an error.
  answers = [answer, { data: 'sent' }, answer];
  await run(() => login.current.sendCode('+919000000001'));
  expect(login.current.sendStatus).toBe('error');
  await run(() => login.current.sendCode('+919000000001'));
  await run(() => login.current.verifyCode('1234'));
  expect(login.current).toMatchObject({ sendStatus: 'success', verifyStatus: 'error' });
});

it.each([
  ['by phone', useOtpLogin],
  ['by e-mail', useEmailOtpLogin],
])(
  'a code %s that nobody could judge costs no attempt; the next one may be on its way',
  async (_case, useLogin) => {
    const login = renderHook(() => useLogin(options)).result;
    const undecided = { status: 'fail', error: { message: 'Another one is on its way' }, nextCode: 'new' };
    // The four entries serve one sending and three checks. The second check fails on the way, so
    // "old" is kept and sent once more; the third entry brings `nextCode`, so the last check goes
    // out with "new".
    answers = [{ data: 'old' }, new Error('offline'), undecided, { multipassToken: 'pass' }];
    await run(() => login.current.sendCode('me'));
    await run(() => login.current.verifyCode('1234'));
    expect(login.current.verifyErrorMessage).toEqual({ message: 'Something went wrong' });
    await run(() => login.current.verifyCode('1234'));
    expect(login.current).toMatchObject({ verifyErrorMessage: undecided.error, failedAttemptCount: 0 });
    await run(() => login.current.verifyCode('5678'));
    expect(asked.map(([, { otpResponse }]) => otpResponse)).toEqual([undefined, 'old', 'old', 'new']);
    // Neither undecided check shows a message; the only action is the login at the end.
    expect(done).toEqual([passOfCode]);
  },
);

it.each([
  ['by phone', useOtpLogin],
  ['by e-mail', useEmailOtpLogin],
])('a code %s whose pass the shop refuses is followed by another one at once', async (_case, useLogin) => {
  const login = renderHook(() => useLogin(options)).result;
  const undecided = { status: 'fail', error: { message: 'Another one is on its way' }, nextCode: 'new' };
  answers = [{ data: 'old' }, { multipassToken: 'pass' }, undecided];
  // The shop turns the pass down with "error", which makes `checkAndLogIn` ask the service again
  // with `isPassRefused`. That answer counts as refused and holds no pass, so no second login
  // follows, and its `nextCode` becomes the new `otpResponse`.
  results = [{ status: 'error', response: [] }];
  await run(() => login.current.sendCode('me'));
  await run(() => login.current.verifyCode('1234'));
  expect(login.current).toMatchObject({
    verifyErrorMessage: undecided.error,
    failedAttemptCount: 0,
    otpResponse: 'new',
  });
  expect(asked.at(-1)).toMatchObject(['verify', { otpCode: '1234', isPassRefused: true }]);
  expect(done).toEqual([passOfCode]);
});

it.each([
  ['by phone', useOtpLogin],
  ['by e-mail', useEmailOtpLogin],
])('a right code %s that led to no login can be sent again', async (_case, useLogin) => {
  const login = renderHook(() => useLogin(options)).result;
  answers = [{ data: 'sent' }, { multipassToken: 'pass' }];
  // For "told", `checkAndLogIn` throws instead of asking the service again. The step stays at
  // "verify", no attempt is counted and "sent" is kept, so the same code can be tried once more.
  results = [{ status: 'told' }];
  await run(() => login.current.sendCode('me'));
  await run(() => login.current.verifyCode('1234'));
  expect(login.current).toMatchObject({
    currentStep: 'verify',
    verifyStatus: 'error',
    failedAttemptCount: 0,
    otpResponse: 'sent',
  });
});

describe('by e-mail', () => {
  const email = 'mira@halvorn.example';

  it('goes on where the service says, and stays there', async () => {
    const login = openEmail();
    const customAction = { action: 'OPEN_INAPP_PAGE' };
    // The answer has no pass, so no login is tried: the hook takes over `nextStep` and dispatches
    // the action that came along.
    answers = [{ data: 'sent' }, { nextStep: 'custom_action', customAction }];
    await run(() => login.current.sendCode(email));
    await run(() => login.current.verifyCode('1234'));
    expect(login.current).toMatchObject({ currentStep: 'custom_action', verifyStatus: 'success', email });
    // The `initialData` given to the hook reaches the service as `data`.
    expect(asked[0]).toEqual(['send', { email, data: { from: 'bag' } }]);
    expect(done).toEqual([customAction]);
  });

  it('logs in at once whom the service knows already', async () => {
    const login = openEmail();
    answers = [{ data: { multipassToken: 'pass' } }];
    await run(() => login.current.sendCode(email));
    // The pass came with the answer to sending, so no code is on its way and the status does not
    // move on to "success".
    expect(login.current.sendStatus).toBe('loading');
    expect(done).toEqual([pass]);
  });

  // A text is shown as it is and a record without a message as JSON. For a raised error a fixed
  // text is shown, so the `response` attached to it, with its token, does not reach the shopper.
  it.each<[unknown, string]>([
    [{ error: 'No such address' }, 'No such address'],
    [{ error: { code: 4 } }, '{"code":4}'],
    [Object.assign(new Error('offline'), { response: { token: 'x' } }), 'Unable to send otp'],
  ])('says why no code was sent (%#)', async (answer, shown) => {
    const login = openEmail();
    // Queued twice, since sending and sending again must both report the same reason.
    answers = [answer, answer];
    await run(() => login.current.sendCode(email));
    await run(() => login.current.resendCode(email));
    expect(login.current).toMatchObject({ sendStatus: 'error', resendStatus: 'error' });
    expect(done).toEqual([message(shown), message(shown)]);
  });

  it('shows the service’s words for a refused code, else its own', async () => {
    const login = openEmail();
    // An empty record is still truthy, so the code counts as refused, but it has no words to show
    // and the hook's own text steps in.
    answers = [{ error: 'Wrong code' }, { error: {} }];
    await run(() => login.current.verifyCode('1234'));
    await run(() => login.current.verifyCode('1234'));
    expect(done).toEqual([message('Wrong code'), message('Unable to verify otp')]);
    expect(login.current.failedAttemptCount).toBe(2);
  });
});

it.each([
  ['by phone', useOtpLogin],
  ['by e-mail', useEmailOtpLogin],
])('a late second code %s leaves the answer for a corrected address in place', async (_case, useLogin) => {
  const login = renderHook(() => useLogin(options)).result;
  let answerLate = (_answer: object) => {};
  // The entries serve the first sending, the second code for the same address and the sending to
  // the corrected one, in that order.
  answers = [{ data: 'old' }, new Promise((resolve) => (answerLate = resolve)), { data: 'new' }];
  await run(() => login.current.sendCode('wrong'));
  let again = Promise.resolve();
  act(() => {
    again = login.current.resendCode('wrong');
  });
  act(() => login.current.reset());
  await run(() => login.current.sendCode('right'));
  // The late answer arrives when another address is in use. It may settle `resendStatus`, but
  // "late" must not replace "new", or the next check would go out with the wrong address's answer.
  await run(async () => {
    answerLate({ data: 'late' });
    await again;
  });
  expect(login.current).toMatchObject({ otpResponse: 'new', resendStatus: 'success' });
});

it.each([
  ['by phone', useOtpLogin],
  ['by e-mail', useEmailOtpLogin],
])('a code %s that is refused late counts for no other address', async (_case, useLogin) => {
  const login = renderHook(() => useLogin(options)).result;
  let refuseLate = (_answer: object) => {};
  answers = [{ data: 'old' }, new Promise((resolve) => (refuseLate = resolve)), { data: 'new' }];
  await run(() => login.current.sendCode('wrong'));
  let check = Promise.resolve();
  act(() => {
    check = login.current.verifyCode('1234');
  });
  // Resetting while the check is open means that its refusal belongs to an address that was given
  // up: it must add no failed attempt and show no message.
  act(() => login.current.reset());
  await run(async () => {
    refuseLate({ error: 'Wrong code' });
    await check;
  });
  await run(() => login.current.sendCode('right'));
  expect(login.current).toMatchObject({ failedAttemptCount: 0, verifyErrorMessage: undefined });
  expect(done).toEqual([]);
});

it.each([
  ['by phone', useOtpLogin, 'loading'],
  ['by e-mail', useEmailOtpLogin, 'error'],
])('a refused code %s: while its message shows, the state is "%s"', async (_case, useLogin, status) => {
  // The handler's promise stays pending, as if the message were still on screen. The phone hook is
  // then still "loading", while the e-mail hook has already set "error".
  const { result } = renderHook(() => useLogin({ handleAction: () => new Promise(() => {}) }));
  answers = [{ error: 'Wrong code' }];
  // The promise of `verifyCode` is not awaited, since for a handler that does not finish `run`
  // could wait forever.
  await act(async () => void result.current.verifyCode('1234'));
  expect(result.current.verifyStatus).toBe(status);
});
