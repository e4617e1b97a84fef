import { secureStore } from '@plovista/platform/secureStore';
import { storage } from '@plovista/platform/storage';
import type { appStorageApi } from './appStorage';

/** A fresh process over what an earlier one left in storage. */
async function startProcess() {
  jest.resetModules();
  jest.doMock('@plovista/platform/storage', () => ({ storage }));
  jest.doMock('@plovista/platform/secureStore', () => ({ secureStore }));
  const module = require('./appStorage') as typeof import('./appStorage');
  return { store: module.appStorageApi(), restored: module.appStorageRestored };
}

/** Compiled, and never run. */
export function mistakes({ getState, setState }: ReturnType<typeof appStorageApi>): void {
  // @ts-expect-error: a misspelt key, read
  getState().langauge;
  // @ts-expect-error: a misspelt key, written
  getState().setkeyValue('langauge', 'ar');
  // @ts-expect-error: a value of the wrong kind
  getState().setkeyValue('language', 7);
  // @ts-expect-error: the same, several at once
  setState({ saved_items_count: 'many' });
  // @ts-expect-error: a customer's field that the shop doesn't know
  getState().user?.surname;
}

const storedText = async () => (await storage.get('app-Storage')) ?? '';
const written = () => new Promise((resolve) => setTimeout(resolve, 5));

test('shopper and bag survive a restart, also when the start writes before they are read back', async () => {
  const first = await startProcess();
  await first.restored;
  first.store.getState().setState((draft) => {
    draft.user = { email: 'ada@example.com', accessToken: 'secret-token' };
    draft.settings = { home_nav_type: 'normal', disable_user_currency_in_cart: true };
    Object.assign(draft, { shopifyCart: { id: 'cart-1' } });
  });
  await written();

  const second = await startProcess();
  expect(second.store.getState().user).toEqual({});
  second.store.getState().setSettings('home_nav_type', 'tab');
  second.store.setState({ saved_items_count: 3 });
  await second.restored;
  expect(second.store.getState()).toMatchObject({
    user: { email: 'ada@example.com', accessToken: 'secret-token' },
    shopifyCart: { id: 'cart-1' },
    settings: { home_nav_type: 'tab', disable_user_currency_in_cart: true },
    saved_items_count: 3,
  });
  await written();
  expect(JSON.parse(await storedText()).state.settings.home_nav_type).toBe('tab');
});

test('the access token is never stored in the clear, and a logout takes it out of the secure store', async () => {
  await storage.set('app-Storage', JSON.stringify({ state: { user: { id: 1, accessToken: 'old-token' } } }));
  const { store, restored } = await startProcess();
  await restored;
  await written();
  expect(store.getState().user).toEqual({ id: 1, accessToken: 'old-token' });
  expect(await storedText()).not.toContain('old-token');

  store.setState({ user: {} });
  await written();
  expect(await secureStore.get('shopper-access-token')).toBeNull();
});

test('a secret that outlived the app is not given to a new shopper', async () => {
  await secureStore.set('shopper-access-token', 'left-behind');
  await storage.set('app-Storage', JSON.stringify({ state: { user: { id: 2 } } }));
  const { store, restored } = await startProcess();
  await restored;
  expect(store.getState().user).toEqual({ id: 2 });
});

test('a login whose token is gone has ended, and the bag stays, for its customer only', async () => {
  await secureStore.remove('shopper-access-token');
  const state = { user: { id: 'three', accessToken: '__secured' }, shopifyCart: { id: 'cart-3' } };
  await storage.set('app-Storage', JSON.stringify({ state }));
  const { store, restored } = await startProcess();
  await restored;
  expect(store.getState()).toMatchObject({ formerCustomerId: 'three', shopifyCart: { id: 'cart-3' } });
  expect(store.getState().user).toEqual({});
});

test('a record that cannot be read counts as an empty one', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await storage.set('app-Storage', 'not json');
  const { store, restored } = await startProcess();
  await restored;
  expect(store.getState()).toMatchObject({ user: {}, checkout: {}, language: null });
});

const noLists = { attributes: [], discountCodes: [], discountAllocations: [], appliedGiftCards: [] };
const line = { quantity: 2, merchandise: { product: { variants: { edges: [] } } }, attributes: [] };

test.each<[string, unknown, unknown]>([
  [
    'a bag whose lines are no list',
    { id: 'c', lines: { nodes: { 0: {} } } },
    { id: 'c', lines: { nodes: [] }, ...noLists },
  ],
  ['a bag without lines', { id: 'c' }, { id: 'c', lines: { nodes: [] }, ...noLists }],
  [
    'lines that are none',
    { ...noLists, lines: { nodes: [null, 'x', line, { ...line, merchandise: {} }, { quantity: 1 }] } },
    { ...noLists, lines: { nodes: [line] } },
  ],
  [
    'a bag with odd codes',
    { ...noLists, discountCodes: [null, { code: 'A' }], attributes: 'x' },
    { ...noLists, discountCodes: [{ code: 'A' }], lines: { nodes: [] } },
  ],
  ['a text for a bag', 'c', null],
])('%s comes back sound', async (_, shopifyCart, expected) => {
  const checkout = { id: 'old', lineItems: { edges: 'none' } };
  await storage.set('app-Storage', JSON.stringify({ state: { shopifyCart, checkout } }));
  const { store, restored } = await startProcess();
  await restored;
  expect(store.getState().shopifyCart).toEqual(expected);
  expect(store.getState().checkout).toEqual({ id: 'old', lineItems: { edges: [] } });
});

test('stored values that would fail their readers are left out, and the others stay', async () => {
  const sound = { language: 'pt-BR', delivery_pincode: '411004', own: { of: ['a plug-in'] } };
  const state = {
    ...sound,
    user: { accessToken: 7 },
    country: { is: 'IN' },
    saved_items: 'x',
    saved_items_count: [],
    bagAddress: { copyId: 7 },
    cutVariants: [{}],
  };
  await storage.set('app-Storage', JSON.stringify({ state }));
  const first = await startProcess();
  await first.restored;
  expect(first.store.getState()).toMatchObject({ ...sound, user: {}, country: null });
  expect(first.store.getState().user).toEqual({});
  for (const key of ['saved_items', 'bagAddress', 'cutVariants'])
    expect(first.store.getState()).not.toHaveProperty(key);

  for (const language of [7, { is: 'en' }, 'en\r\nHost: x']) {
    await written();
    await storage.set('app-Storage', JSON.stringify({ state: { language } }));
    const { store, restored } = await startProcess();
    await restored;
    expect(store.getState().language).toBeNull();
  }
});
