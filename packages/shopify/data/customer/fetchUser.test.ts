/*
 * Checks what `fetchUser` returns and how many requests it takes to do so, with the login held in
 * the app's storage.
 */
import { appStorageApi } from '@plovista/core/state/appStorage';
import { openShop } from '../../testing/openShop';
import { fetchUser } from './fetchUser';

const { login, takeSent } = openShop();

const key = { namespace: 'custom', key: 'enigma_customer_key' };
const unknown = { namespace: 'custom', key: 'unknown' };

it('asks nothing while nobody is logged in', async () => {
  appStorageApi().setState({ user: null as never });
  await expect(fetchUser()).resolves.toBeUndefined();
  expect(takeSent()).toEqual([]);
});

it('gives each caller the metafields it asked for, and shares a request that asks the same', async () => {
  await login();
  const answers = await Promise.all([
    fetchUser(),
    fetchUser({ metafields: [unknown, key] }),
    fetchUser({ metafields: [unknown, key] }),
    fetchUser({ metafields: [] }),
  ]);
  // Four calls make three requests, since the two with equal lists share one.
  expect(takeSent()).toHaveLength(3);
  // Results keep the order asked for, with null for a metafield that does not exist.
  const found = [null, { ...key, value: 'demo-customer-key-1' }];
  expect(answers.map((user) => user?.metafields)).toEqual([undefined, found, found, []]);
  expect(answers[0]).toMatchObject({ email: 'arjun@halvorn.example', defaultAddress: { city: 'Mumbai' } });

  // Sharing ends once the answer is in, so a later call asks again.
  await fetchUser();
  expect(takeSent()).toHaveLength(1);
});

it('tells an expired login from a failed request', async () => {
  appStorageApi().setState({ user: { accessToken: 'expired' } });
  await expect(fetchUser()).resolves.toEqual({});
  const log = jest.spyOn(console, 'error').mockImplementation();
  // The missing `key` makes the request itself fail, which gives undefined, while an expired login
  // gives an empty object.
  await expect(fetchUser({ metafields: [{ namespace: 'custom' } as typeof key] })).resolves.toBeUndefined();
  expect(log).toHaveBeenCalled();
  log.mockRestore();
});
