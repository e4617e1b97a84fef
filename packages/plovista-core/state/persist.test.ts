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
