/*
 * Runs the account methods against a test shop that keeps its customers, its letters and the
 * requests sent to it. A test follows a customer through several calls, where a later step uses
 * what an earlier one produced, such as a token from a login or a link from a letter. Refusals are
 * checked as closely as successes, because they arrive in different ways: as a list of errors in
 * the answer, as an `error` text or as a rejection.
 */
import { shop as settings } from '@plovista/platform/shop';
import { openShop } from '../../testing/openShop';
import { fetchUser } from './fetchUser';

const shop = openShop();
const { client, login, takeSent } = shop;

it('opens an account, and changes only what is given', async () => {
  const account = {
    email: 'ira@halvorn.example',
    password: 'needle-and-thread',
    firstName: 'Ira',
    phone: '',
  };
  const created = await client().customerCreate(account);
  expect(created.data.data?.customerCreate).toMatchObject({
    customer: { displayName: 'Ira' },
    customerUserErrors: [],
  });
  const again = await client().customerCreate(account);
  expect(again.data.data?.customerCreate?.customerUserErrors).toMatchObject([{ code: 'TAKEN' }]);

  const accessToken = await login(account.email, account.password);
  // The empty email and password must not reach the shop, or they would stand beside `lastName` in
  // the variables below.
  await client().customerUpdate({ accessToken, lastName: 'Bose', email: '', password: '' });
  expect(takeSent()[0]?.variables).toEqual({
    customer: { lastName: 'Bose' },
    customerAccessToken: accessToken,
  });
  const info = await client().getCustomerInfo({ accessToken });
  expect(info.data.data?.customer).toMatchObject({ email: account.email, displayName: 'Ira Bose' });
});

it('lets a customer choose a new password by letter, and log in with it', async () => {
  await client().customerRecover({ email: 'kabir@halvorn.example' });
  // The link in the newest letter holds the customer's number and the reset token. Without a match
  // both are undefined and the reset below fails.
  const [, number, resetToken] = /reset\/(\d+)\/(\w+)/.exec(shop.records.outbox.at(-1)?.path ?? '') ?? [];
  // The link has the bare number, while the API wants the global id built around it.
  const reset = { id: `gid://shopify/Customer/${number}`, resetToken, password: 'second-fitting' };
  const answer = await client().resetPassword(reset);
  expect(answer.data.data?.customerReset?.customerAccessToken?.accessToken).toBeTruthy();
  await expect(login('kabir@halvorn.example', 'first-fitting')).rejects.toThrow('UNIDENTIFIED_CUSTOMER');

  const accessToken = await login('kabir@halvorn.example', 'second-fitting');
  const renewed = await client().customerAccessTokenRenew({ accessToken });
  expect(renewed.data.data?.customerAccessTokenRenew?.customerAccessToken?.accessToken).toBeTruthy();
  // A missing token does not reject here; the refusal is in `userErrors`.
  const refused = await client().customerAccessTokenRenew();
  expect(refused.data.data?.customerAccessTokenRenew?.userErrors).toHaveLength(1);
});

it('logs in with the shop’s own account where the caller names none', async () => {
  const fallback = { email: 'arjun@halvorn.example', password: 'linen-and-tea' };
  jest.replaceProperty(settings, 'fallbackLogin', fallback);
  await expect(login('', '')).resolves.toBeTruthy();
  // An email without a password is not completed from the fallback, so nobody gets into the shop's
  // own account by a half-filled form.
  await expect(login('kabir@halvorn.example', '')).rejects.toThrow('UNIDENTIFIED_CUSTOMER');
  // This takes the fallback away again, so the same empty login now fails.
  jest.restoreAllMocks();
  await expect(login('', '')).rejects.toThrow('UNIDENTIFIED_CUSTOMER');
});

it('writes notes about a customer that hold any text', async () => {
  const customerAccessToken = await login();
  // Quotes, braces, a hash, a line break and a backslash all have a meaning in GraphQL source, and
  // this method passes its arguments without `variable`.
  const value = 'a"}) { id } } #\n\\';
  const metafields = [{ namespace: 'custom', key: 'cart_id', value }];
  await client().updateCustomerViaMicroservice({ customerAccessToken, metafields, tags: [], note: '' });
  const user = await fetchUser({ metafields: [{ namespace: 'custom', key: 'cart_id' }] });
  // The tag is still there because the empty `tags` above was dropped and not sent as a new, empty
  // list.
  expect(user).toMatchObject({ tags: ['Member'], metafields: [{ value }] });
});

it('deletes an account only for who is logged in to it', async () => {
  const accessToken = await login();
  const log = jest.spyOn(console, 'error').mockImplementation();
  const ask = (email?: string, token?: string) => client().deleteUserAccount({ email, accessToken: token });
  // `toBe` fits because the rejection is the bare string, not an Error.
  await expect(ask()).rejects.toBe('Email or Access Token is required');
  // One of the two is enough to pass the first check, but `deleteAccount` needs both.
  await expect(ask('arjun@halvorn.example')).resolves.toEqual({ error: 'Invalid input' });
  // The token belongs to another customer than the email, so the request is refused and the
  // failure logged.
  await expect(ask('kabir@halvorn.example', accessToken)).resolves.toEqual({ error: 'Something went wrong' });
  log.mockRestore();
  await expect(ask('arjun@halvorn.example', accessToken)).resolves.toMatchObject({ status: 200 });
  expect(shop.records.customers.map(({ email }) => email)).not.toContain('arjun@halvorn.example');
});
