/*
 * Runs the hooks for login, registration and forgotten passwords on a rendered page, with the real
 * login and session actions working against the one `shop` that `openShop` sets up. The tests
 * submit a form inside `act`, then read the hook's state and what the shop holds: its user and the
 * messages shown. Failures of the backend are put into `shop.backend.faults` before the submit.
 * The last test replaces the action handler instead, to see which actions `useUser` sends.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter } from '@plovista/core/hooks/bus';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import { act } from '@testing-library/react-native';
import { loginActions } from '../../actions/login/loginActions';
import { sessionActions } from '../../actions/session/sessionActions';
import { openShop } from '../../testing/openShop';
import { useForgotPassword } from './useForgotPassword';
import { useLogin } from './useLogin';
import { useRegister } from './useRegister';
import { useUser } from './useUser';

const shop = openShop({ ...loginActions, ...sessionActions });
jest.spyOn(console, 'error').mockImplementation();

/**
 * The address counts as one with an account: it can log in, is refused as taken in a registration,
 * and gets a letter for a new password.
 */
const ofArjun = { email: 'arjun@halvorn.example', password: 'linen-and-tea' };

it('logs in by e-mail address and password', async () => {
  const google = { name: 'google-login', component: () => null };
  addFilter('social-login-buttons', 'test', (buttons) => [...buttons, google]);
  const { result } = renderHookOnPage(() => useLogin({ defaultValues: ofArjun }));
  expect(result.current.socialButtons).toEqual([google]);

  // The promise is kept rather than awaited in the first `act`, because `isLoading` has to be read
  // while the login is still under way; the second `act` waits for its end.
  let sent: Promise<unknown> = Promise.resolve();
  await act(async () => {
    sent = result.current.submitLogin();
  });
  expect(result.current.isLoading).toBe(true);
  await act(async () => void (await sent));
  expect(result.current.isLoading).toBe(false);
  expect(shop.user()).toMatchObject({ email: ofArjun.email });
});

const newcomer = {
  first_name: 'Mira',
  last_name: 'Shah',
  email: 'mira@halvorn.example',
  password: 'needle-and-thread',
  repeat_password: 'needle-and-thread',
  agree_terms: true,
};

// `fields` are laid over `newcomer`, `status` is what the backend fails with, `mark` is the error
// expected at the e-mail field and `messages` are those shown. What a row leaves out is expected
// to be absent: the taken phone number has no `mark`, so the e-mail field must stay without an
// error.
it.each<[string, { fields?: object; status?: number; mark?: string; messages?: string[] }]>([
  ['registers', {}],
  [
    'marks an address that is taken',
    {
      fields: { email: ofArjun.email },
      mark: 'This email is already registered',
      messages: ['There is an account with this e-mail address.'],
    },
  ],
  [
    'does not blame the address for a phone number that is taken',
    { fields: { phone: '+919000000001' }, messages: ['There is an account with this phone number.'] },
  ],
  ['does not blame the address when there is no answer', { status: 503, messages: ['Something went wrong'] }],
  [
    'sends nothing while a field is wrong',
    { fields: { email: 'mira@' }, mark: 'Please enter a valid email address' },
  ],
])('%s', async (_case, { fields, status, mark, messages = [] }) => {
  if (status) shop.backend.faults.push({ match: 'graphql', status });
  const { result } = renderHookOnPage(() => {
    const form = useRegister({ defaultValues: { ...newcomer, ...fields } });
    return { ...form, errors: form.formState.errors };
  });
  await act(async () => void (await result.current.submitRegister()));
  expect(result.current.errors.email?.message).toBe(mark);
  expect(result.current.isLoading).toBe(false);
  expect(shop.messages()).toEqual(messages);
});

it('confirms the letter for a new password only when it is on its way', async () => {
  const open = (email: string) =>
    renderHookOnPage(() => useForgotPassword({ defaultValues: { email } })).result;
  const known = open(ofArjun.email);
  await act(async () => void (await known.current.submit()));
  expect(known.current.isSuccess).toBe(true);
  // The same form succeeded just before, so this also proves that a failed second try takes the
  // earlier success back.
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  await act(async () => void (await known.current.submit()));
  expect(known.current.isSuccess).toBe(false);

  const unknown = open('nobody@halvorn.example');
  await act(async () => void (await unknown.current.submit()));
  expect(unknown.current.isSuccess).toBe(false);
});

it('gives screens with a form of their own the actions and their results', async () => {
  const onAction = jest.fn(async () => 'done');
  const { result } = renderHookOnPage(() => useUser({ onAction: dispatchTo(onAction) }));
  expect(result.current).toMatchObject({ isLoggedin: false, isShowTermsAndService: false });
  await act(async () => {
    const { login, register, resetPassword, openRegisterPage } = result.current;
    // The three calls run side by side, and each must hand back what the action handler returned,
    // here "done".
    expect(await Promise.all([login('a', 'b'), register({ email: 'a' }), resetPassword('a')])).toEqual(
      Array(3).fill('done'),
    );
    openRegisterPage();
  });
  // The shapes differ by action: login and reset put their values under `params`, with the login
  // name as `username`, while registration passes its form as `customFormData`.
  expect(onAction.mock.calls).toEqual([
    [{ action: 'LOGIN_USER', params: { username: 'a', password: 'b' } }],
    [{ action: 'REGISTER_USER', customFormData: { email: 'a' } }],
    [{ action: 'FORGOT_PASSWORD', params: { email: 'a' } }],
    [{ action: 'OPEN_REGISTER' }],
  ]);
  expect(result.current).toMatchObject({ loginLoadingStatus: false, resetLoadingStatus: false });
});
