/*
 * Runs the account hooks against a test shop: profile changes, password changes, the details of a
 * new customer and the current user. The cases share one `shop`, whose backend can be told to
 * fail, to lose answers or to hold them back. They usually log in first, then act through a
 * rendered hook and compare the stored user, the messages shown and sometimes the requests sent.
 * Several concern timing, where an answer arrives after a logout or after another login.
 */
import { wordFor } from '@plovista/app/testing/actions';
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { StateMessage, UnknownRecord } from '@plovista/core/types';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { loginActions } from '../../actions/login/loginActions';
import { logoutUserLocally } from '../../data/shop/logoutUserLocally';
import { openShop } from '../../testing/openShop';
import { useAccountDetailUpdate } from './useAccountDetailUpdate';
import { useAccountDetailUpdateV2 } from './useAccountDetailUpdateV2';
import { useCurrentUser } from './useCurrentUser';
import { useUserProfile } from './useUserProfile';
import { useUserProfileV2 } from './useUserProfileV2';

const shop = openShop(loginActions);
jest.spyOn(console, 'error').mockImplementation();

const arjun = { username: 'arjun@halvorn.example', password: 'linen-and-tea' };
/**
 * An object passed here replaces the default one instead of being merged with it, so it needs both
 * the username and the password.
 */
const logIn = (params: object = arjun) =>
  shop.run({ action: 'LOGIN_USER', params: { headless: true, ...params } });

const props = {
  onAction: dispatchTo(shop.run),
  // Stands in for the app's dispatch: `storeCustomer` sends its result under the name 'user', and
  // storing it lets `shop.user()` see the change.
  coreDispatch: ({ name = '', value }: StateMessage) => storeAnyway({ [name]: value }),
};
const names = () => shop.dispatched.map(({ action }) => action);

describe('the profile', () => {
  it('is changed at the shop and in the app, which knows more than the shop answers', async () => {
    await logIn();
    // The shop answers with only part of what is stored, so this copy shows whether the remaining
    // fields survive the merge.
    const before = shop.user();
    // The login dispatches actions as well; emptying the log leaves only those of the update.
    shop.dispatched.length = 0;
    const { result } = renderHook(() => useUserProfile(props));
    act(() => result.current.setNewLastName('Rao-Iyer'));
    let answer: unknown;
    await act(async () => {
      answer = await result.current.updateProfile();
    });
    expect(answer).toMatchObject({ status: 'success' });
    expect(shop.user()).toMatchObject({ ...before, lastName: 'Rao-Iyer', displayName: /Rao-Iyer$/ });
    expect(shop.dispatched.map(wordFor)).toEqual(['Profile updated successfully', 'leavePage']);
  });

  it.each<[string, () => void, object | undefined, string]>([
    [
      'a refusal',
      () => {
        // Another customer's address, stored before the hook is rendered, so that the profile sent
        // collides with an existing account.
        const taken = shop.records.customers.find(({ email }) => email !== arjun.username)?.email ?? '';
        appStorageApi()
          .getState()
          .setkeyValue('user', { ...shop.user(), email: taken });
      },
      undefined,
      'There is an account with this e-mail address.',
    ],
    [
      'no answer',
      () => void shop.backend.faults.push({ match: 'graphql', status: 503 }),
      { status: 'fail', error: true, message: 'Something went wrong' },
      'Something went wrong, please try again.',
    ],
  ])('stays as it is, with its screen open, after %s', async (_case, prepare, expected, shown) => {
    await logIn();
    prepare();
    shop.dispatched.length = 0;
    const before = shop.user();
    // Both hooks run in turn on the same prepared state, which is why each message is expected
    // twice. The 503 fault has no `times`, so the second hook meets it too.
    for (const useProfile of [useUserProfile, useUserProfileV2]) {
      const { result } = renderHook(() => useProfile(props));
      await act(async () => expect(await result.current.updateProfile()).toEqual(expected));
      expect(result.current.isLoading).toBe(false);
    }
    expect(shop.user()).toEqual(before);
    expect(shop.messages()).toEqual([shown, shown]);
    expect(names()).not.toContain('GO_BACK');
  });

  it('logs nobody in again whose change is answered after the logout', async () => {
    await logIn();
    const { result } = renderHook(() => useUserProfile(props));
    await act(async () => {
      // Not awaited, so the logout happens while the request is under way. Without the
      // `isSameShopper` check in `changeCustomer`, the late answer would write the customer's
      // names back into the store.
      const change = result.current.updateProfile();
      logoutUserLocally();
      expect(await change).toBeUndefined();
    });
    expect(shop.user()).toBeNull();
  });

  it('as a form leaves the phone number alone', async () => {
    await logIn();
    const { result } = renderHook(() => useUserProfileV2(props));
    const { phone } = result.current;
    // The test registers the first name only, so the phone number has to survive a submission in
    // which it has no registered field.
    const field = result.current.control.register('firstName');
    await act(async () => void (await field.onChange({ target: { name: 'firstName', value: 'A.' } })));
    await act(async () => void (await result.current.updateProfile()));
    expect(shop.user()).toMatchObject({ firstName: 'A.', phone });
  });
});

it('changes the password, and goes on with the new access token', async () => {
  await logIn();
  const token = shop.user()?.accessToken;
  shop.dispatched.length = 0;
  const { result } = renderHook(() => useUserProfile(props));
  act(() => result.current.setNewPassword('silk-and-coffee'));
  // The repeated password is still empty here, so `changePassword` reports the mismatch before it
  // sends anything.
  await act(async () => expect(await result.current.changePassword()).toMatchObject({ status: 'fail' }));
  expect(shop.messages()).toEqual(['Passwords do not match please try again']);

  act(() => result.current.setConfirmPassword('silk-and-coffee'));
  // `times: 1` lets the fault hit a single request. The message is the plain failure, without the
  // doubt about the new password, and the same call then succeeds.
  shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
  await act(async () => expect(await result.current.changePassword()).toMatchObject({ status: 'fail' }));
  expect(shop.messages().at(-1)).toBe('Something went wrong please try again');
  await act(async () => expect(await result.current.changePassword()).toMatchObject({ status: 'success' }));
  expect(shop.messages()).toContain('Password Changed Successfully');
  // A new password brings a new access token, which `storeCustomer` must put in place of the old
  // one.
  expect(shop.user()?.accessToken).not.toBe(token);
  expect(await logIn({ ...arjun, password: 'silk-and-coffee' })).toMatchObject({ status: 'success' });
});

// With one answer lost, the change itself goes unanswered, but `logInAgain` gets through with the
// new password and the first tap succeeds. With two lost, that login goes unanswered too: the
// shopper reads the doubtful message and `doubtedLogin` keeps the token. The second tap finds the
// same token and tries the login before any further change.
it.each([
  [1, ['Password Changed Successfully']],
  // The connection is back at the second tap.
  [
    2,
    [
      'Something went wrong please try again. Your new password may hold already.',
      'Password Changed Successfully',
    ],
  ],
])('keeps who changes the password logged in, though %d answers get lost', async (lost, messages) => {
  await logIn();
  const { result } = renderHook(() => useUserProfile(props));
  act(() => result.current.setNewPassword('silk-and-coffee'));
  act(() => result.current.setConfirmPassword('silk-and-coffee'));
  shop.loseAnswers(lost);
  // One tap for each message expected.
  for (const _ of messages) await act(async () => void (await result.current.changePassword()));
  expect(shop.messages()).toEqual(messages);
  // Asks the shop with the stored token, as a success message alone wouldn't prove that the app
  // still holds a valid one.
  expect(await shop.client().getCustomerInfo({ accessToken: shop.user()?.accessToken })).toMatchObject({
    data: { data: { customer: { email: arjun.username } } },
  });
});

it('tries no password at the account of who has logged in since', async () => {
  await logIn();
  const { result } = renderHook(() => useUserProfile(props));
  // The new password is deliberately the one that the second shopper logs in with. A stray
  // `logInAgain` would read that shopper's address from the store and could succeed.
  const next = { username: 'vikram@halvorn.example', password: 'one-of-each' };
  act(() => result.current.setNewPassword(next.password));
  act(() => result.current.setConfirmPassword(next.password));
  // Keeps the change unanswered until `fail` is called, so the other login can complete in
  // between.
  const fail = shop.holdBack('graphql', 'customerUpdate', 503);
  await act(async () => {
    const change = result.current.changePassword();
    await logIn(next);
    // Empties the record of requests, the second login's among them, so that the final check sees
    // only what the failed change sends.
    shop.takeSent();
    fail();
    await change;
  });
  expect([shop.takeSent(), shop.messages()]).toEqual([[], []]);
});

describe('the details of a new customer', () => {
  // `email_disabled` has to come out as `isEmailDisabled`, and `otpId`, which no form field shows,
  // has to reach the plug-in within `extraData`.
  const known = { email: 'mira@halvorn.example', email_disabled: true, otpId: 7 };
  const values = { email: known.email, first_name: 'Mira', last_name: 'Shah', phone: '+919000000044' };
  const redirectAction = { action: 'OPEN_CART' };
  const block = { onAction: props.onAction, blockData: known };
  // Each call renders a fresh hook, but the shop's messages add up, so the lists expected below
  // grow from one call to the next.
  const submit = async () => {
    const options = { defaultValues: values, redirectAction, props: block };
    const { result } = renderHook(() => useAccountDetailUpdateV2(options));
    expect(result.current).toMatchObject({ isEmailDisabled: true, isPhoneDisabled: false });
    await act(async () => void (await result.current.handleSubmit()));
    return shop.messages();
  };

  it('are not called registered unless a plug-in says so', async () => {
    // With no filter registered, `applyFilters` gives the submission itself back, which
    // `submitAccountDetails` treats as no answer.
    expect(await submit()).toEqual([]);
    const requests: UnknownRecord[] = [];
    // Used up one per submission: no answer shows nothing, an error shows its text, and only the
    // status 200 reports a registration. A fourth request gets undefined again.
    const answers = [undefined, { error: 'Too late' }, { status: 200 }];
    addFilter('plovista-submit-account-details', 'test', async (request) => {
      requests.push(request);
      return answers.shift();
    });
    expect(await submit()).toEqual([]);
    expect(await submit()).toEqual(['Too late']);
    expect(await submit()).toEqual(['Too late', 'User has been registered successfully']);
    expect(requests[0]).toEqual({ ...values, onAction: props.onAction, redirectAction, extraData: known });

    // The older hook takes the same page data, but passes on the details under the names its
    // caller chose, here `firstName` rather than `first_name`.
    const { result } = renderHook(() => useAccountDetailUpdate(block));
    expect(result.current).toMatchObject({ email: known.email, firstName: '', isEmailDisabled: true });
    await result.current.updateAccountDetails({ firstName: 'Mira' });
    expect(requests.at(-1)).toMatchObject({ firstName: 'Mira', extraData: known });
  });
});

it('follows who is logged in', async () => {
  const { result } = renderHookOnPage(() => useCurrentUser());
  // Being logged out counts as a successful answer with no customer. Waiting for it first makes
  // sure that the hook is already mounted when the login changes the user.
  await waitFor(() => expect(result.current).toMatchObject({ isSuccess: true, data: { customer: null } }));
  await act(async () => void (await logIn()));
  await waitFor(() => expect(result.current.email).toBe(arjun.username));
  expect(result.current).toMatchObject({ tags: expect.any(Array), metafields: [] });
});
