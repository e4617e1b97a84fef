import { applyFilters } from '@plovista/core/hooks/bus';
import { actions } from '@plovista/core/registries/actions';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionRecord, InAppPageRecord } from '@plovista/core/types';
import * as shop from '@plovista/shopify/data/requests/runShopifyMethod';
import { decode, encode } from 'js-base64';
import { modeKey } from './developerActions';
import { developerMode } from './developerMode';

const copied: unknown[] = [];
const handleAction = async (action: ActionRecord) => void copied.push(action.text);
const run = (name: string) => actions.getAllActions()[name]?.({ action: name }, { handleAction });

const activate = () => developerMode.activate({ id: developerMode.id, settings: {} });
const store = (key: string, value: unknown) => appStorageApi().getState().setkeyValue(key, value);

test('what is copied holds no login, but for the code that carries one to another phone', async () => {
  activate();
  store('user', { email: 'ada@halvorn.example', accessToken: 'secret' });
  store('checkout', { id: 'c1' });
  for (const name of ['COPY_USER_DATA', 'COPY_APP_STORAGE_DATA', 'COPY_CHECKOUT_AND_LOGIN']) await run(name);
  const [user, storage, code] = copied.map(String);
  expect(user).toBe('{"email":"ada@halvorn.example"}');
  expect(storage).toContain('ada@halvorn.example');
  expect(storage).not.toContain('secret');
  expect(JSON.parse(decode(code ?? ''))).toEqual({ accessToken: 'secret', checkoutId: 'c1' });
});

test('a code that can’t be read changes nothing', async () => {
  const user = { email: 'ada@halvorn.example' };
  store('user', user);
  const setLogin = actions.getAllActions().SET_CHECKOUT_AND_LOGIN;
  await setLogin?.({}, { handleAction, pageState: { checkoutUserId: '"no code"' } });
  expect(appStorageApi().getState().user).toEqual(user);
});

test('a code brings the login and the checkout, each also without the other', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const ask = jest.spyOn(shop, 'runShopifyMethod');
  const code = encode(JSON.stringify({ accessToken: 'secret', checkoutId: 'c2' }));
  const setLogin = () =>
    actions
      .getAllActions()
      .SET_CHECKOUT_AND_LOGIN?.({}, { handleAction, pageState: { checkoutUserId: `"${code}"` } });
  ask.mockResolvedValueOnce({ customer: { email: 'bo@halvorn.example' } });
  ask.mockResolvedValueOnce({ node: { id: 'c2' } });
  await setLogin();
  const user = { email: 'bo@halvorn.example', accessToken: 'secret' };
  expect(appStorageApi().getState()).toMatchObject({ user, checkout: { id: 'c2' } });

  ask.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ node: { id: 'c2' } });
  await setLogin();
  expect(appStorageApi().getState()).toMatchObject({ user: null, checkout: { id: 'c2' } });
});

test('while the mode is on, each page has the tool once', () => {
  const read = (page: InAppPageRecord) => applyFilters<InAppPageRecord>('inapp-page-data-response', page);
  expect(read({ blocks: [] }).stickyFooter).toBeUndefined();
  store(modeKey, true);
  activate();
  const once = read({ blocks: [] });
  expect(once.stickyFooter?.blocks).toHaveLength(1);
  expect(read(once).stickyFooter?.blocks).toHaveLength(1);
});
