import { storage } from '@plovista/platform/storage';
import { createStore } from 'zustand/vanilla';
import { allStored, persist } from './persist';

test('a start that changes nothing leaves what is stored unwritten', async () => {
  await storage.set('pages', JSON.stringify({ state: { home: 'stored' } }));
  const set = jest.spyOn(storage, 'set');
  const store = createStore(() => ({ home: '' }));
  await persist(store, 'pages');
  await allStored();
  expect(store.getState().home).toBe('stored');
  expect(set).not.toHaveBeenCalled();

  store.setState({ home: 'new' });
  await allStored();
  expect(set).toHaveBeenCalledWith('pages', expect.stringContaining('new'));
});

test('what is stored replaces no function, and no record or list by something else', async () => {
  const build = () => ({
    pages: { a: 1 },
    ids: ['x'],
    name: '',
    choice: null as unknown,
    clear: () => 'cleared',
  });
  const state = {
    pages: null,
    ids: { 0: 'y' },
    name: 'stored',
    choice: { of: 'any kind' },
    clear: 1,
    more: 2,
  };
  await storage.set('damaged', JSON.stringify({ state }));
  const store = createStore(build);
  await persist(store, 'damaged');
  const { clear, ...data } = store.getState();
  expect(clear()).toBe('cleared');
  expect(data).toEqual({ pages: { a: 1 }, ids: ['x'], name: 'stored', choice: { of: 'any kind' }, more: 2 });

  await storage.set('damaged', JSON.stringify({ state: 'a text' }));
  const other = createStore(build);
  await persist(other, 'damaged');
  expect(Object.keys(other.getState())).toEqual(['pages', 'ids', 'name', 'choice', 'clear']);
});

test('what one store writes meanwhile leaves no doubt that the change of another one is stored', async () => {
  const stores = ['saved', 'others'].map((key) => ({ key, store: createStore(() => ({ count: 0 })) }));
  await Promise.all(stores.map(({ key, store }) => persist(store, key)));
  jest.spyOn(storage, 'set').mockImplementation(async (key) => {
    if (key === 'saved') stores[1]?.store.setState({ count: 2 });
    else await new Promise((resolve) => setTimeout(resolve, 5));
  });
  stores[0]?.store.setState({ count: 1 });
  expect(await allStored()).toBe(true);
});
