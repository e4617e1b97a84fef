import { secureStore } from '@plovista/platform/secureStore';
import { storage } from '@plovista/platform/storage';
import { phoneLock } from '@plovista/platform/testing/phoneLock';

/** A fresh process over what an earlier one left on the phone. */
function startProcess(currentState: 'active' | 'background') {
  jest.resetModules();
  jest.doMock('@plovista/platform/storage', () => ({ storage }));
  jest.doMock('@plovista/platform/secureStore', () => ({ secureStore }));
  const { AppState } = require('react-native') as typeof import('react-native');
  AppState.currentState = currentState;
  const { appStorageApi, appStorageRestored } = require('./appStorage') as typeof import('./appStorage');
  const { allStored } = require('./persist') as typeof import('./persist');
  return { AppState, store: appStorageApi(), restored: appStorageRestored, allStored };
}

const ada = { id: 'ada', accessToken: '__secured' };
const kept = JSON.stringify({ state: { user: ada, language: 'fr', bagLink: 'kept' }, version: 0 });
const readStored = async () => JSON.parse((await storage.get('app-Storage')) ?? '').state;

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await storage.set('app-Storage', kept);
  await secureStore.set('shopper-access-token', 'secret');
  jest.useFakeTimers({ doNotFake: ['queueMicrotask'] });
});

afterEach(() => {
  phoneLock.isLocked = false;
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a start behind a locked screen waits for the record, and makes its changes on that', async () => {
  phoneLock.isLocked = true;
  const { AppState, store, restored, allStored } = startProcess('background');
  store.getState().setkeyValue('country', 'IN');
  await jest.advanceTimersByTimeAsync(600_000);
  expect(await allStored()).toBe(false);

  phoneLock.isLocked = false;
  AppState.currentState = 'active';
  await jest.advanceTimersByTimeAsync(1000);
  await restored;
  expect(store.getState()).toMatchObject({ user: { id: 'ada', accessToken: 'secret' }, country: 'IN' });
  expect(await allStored()).toBe(true);
  expect(await readStored()).toMatchObject({ user: ada, language: 'fr', bagLink: 'kept', country: 'IN' });
  expect(await secureStore.get('shopper-access-token')).toBe('secret');
});

test('storage that fails before the eyes of the shopper keeps neither them waiting, nor anything of theirs from the next start', async () => {
  phoneLock.isLocked = true;
  const { store, restored, allStored } = startProcess('active');
  await jest.advanceTimersByTimeAsync(5000);
  await restored;
  phoneLock.isLocked = false;
  store.getState().setkeyValue('language', 'ar');
  expect(store.getState()).toMatchObject({ user: {}, language: 'ar' });
  expect(await allStored()).toBe(false);
  expect(await storage.get('app-Storage')).toBe(kept);
});

test('a login whose token the phone does not give is over for this start only, unless another one follows', async () => {
  const get = jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('The keystore is busy'));
  const first = startProcess('active');
  await jest.advanceTimersByTimeAsync(5000);
  await first.restored;
  expect(first.store.getState()).toMatchObject({ user: {}, formerCustomerId: 'ada', language: 'fr' });
  first.store.getState().setkeyValue('country', 'IN');
  expect(await first.allStored()).toBe(true);

  get.mockRestore();
  const second = startProcess('active');
  await second.restored;
  const state = { user: { id: 'ada', accessToken: 'secret' }, country: 'IN', formerCustomerId: null };
  expect(second.store.getState()).toMatchObject(state);

  first.store.setState({ user: { accessToken: 'other' }, formerCustomerId: null });
  await first.allStored();
  first.store.setState({ user: {}, formerCustomerId: 'ada' });
  await first.allStored();
  expect((await readStored()).user).toEqual({});
  expect(await secureStore.get('shopper-access-token')).toBeNull();
});

test('a customer whose token the phone does not take gets no former one’s at the next start', async () => {
  const refusal = new Error('The keystore is busy');
  jest.spyOn(secureStore, 'get').mockRejectedValue(refusal);
  jest.spyOn(secureStore, 'set').mockRejectedValue(refusal);
  const first = startProcess('active');
  await jest.advanceTimersByTimeAsync(5000);
  await first.restored;
  first.store.setState({ user: { id: 'ben', accessToken: 'other' }, formerCustomerId: null });
  await first.allStored();

  jest.restoreAllMocks();
  const second = startProcess('active');
  await second.restored;
  expect(second.store.getState().user).toEqual({});
  expect(second.store.getState()).toMatchObject({ formerCustomerId: 'ben', language: 'fr' });
});

const renewed = { id: 'ada', accessToken: 'renewed' };
const next = { id: 'ben', accessToken: 'other' };

test.each([
  ['a renewed token that the keychain refuses leaves the earlier one', 'keychain', renewed, 'secret'],
  ['a full storage gives no customer the token of the next one', 'storage', next, undefined],
])('%s', async (_, refusing, user, accessToken) => {
  const first = startProcess('active');
  await first.restored;
  await first.allStored();
  const refusal = new Error('There is no room');
  jest.spyOn(refusing === 'keychain' ? secureStore : storage, 'set').mockRejectedValue(refusal);
  first.store.setState({ user });
  await first.allStored();

  jest.restoreAllMocks();
  const second = startProcess('active');
  await second.restored;
  expect(second.store.getState().user).toEqual(accessToken ? { id: 'ada', accessToken } : {});
});
