import { emitEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storage } from '@plovista/platform/storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { forgetAtLogout } from '../account/forgetAtLogout';
import { searchHistory, withSearch } from './searchHistory';
import { useRecentSearch } from './useRecentSearch';

const ten = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i', 'j'];
const stored = async () => JSON.parse((await storage.get('search.history')) ?? 'null');

it.each([
  ['the first one', [], 'Linen', ['Linen']],
  ['a known one in other letters', ['tie', 'Linen'], 'LINEN', ['Linen', 'tie']],
  ['one too many', ten, 'k', ['k', ...ten.slice(0, 9)]],
])('remembers %s', (_name, history, text, expected) => {
  expect(withSearch(history, text)).toEqual(expected);
});

it('remembers searches from the first screen on that shows them, each once', async () => {
  emitEvent('product.search', 'too early');
  const { result } = renderHook(useRecentSearch);
  renderHook(useRecentSearch);
  for (const text of ['tie', '', 'Linen', ' ', 'polo']) emitEvent('product.search', text);
  await waitFor(async () => expect(await stored()).toEqual(['polo', 'Linen', 'tie']));
  expect(result.current.queries).toEqual([]);

  const next = renderHook(useRecentSearch).result;
  await waitFor(() => expect(next.current.queries).toEqual(['polo', 'Linen', 'tie']));
  await act(() => next.current.removeQuery('linen'));
  await act(() => next.current.removeQuery('tie'));
  expect(next.current.queries).toEqual(['polo', 'Linen']);
  expect(await next.current.getQueries()).toEqual(['polo', 'Linen']);

  await act(() => next.current.clearQueries());
  expect(next.current.queries).toEqual([]);
  expect(await stored()).toBeNull();
});

it('leaves the phone with its customer, like the postal codes that he has looked up', async () => {
  forgetAtLogout();
  await searchHistory.add('a ring for Leela');
  await storage.set('pincode', '"400001"');
  appStorageApi().setState({ delivery_pincode: '400001' });
  emitEvent('user.logout', {});
  await waitFor(async () => expect(await stored()).toBeNull());
  expect(await storage.get('pincode')).toBeNull();
  expect(appStorageApi().getState().delivery_pincode).toBeNull();
});

it.each(['{"not":"a list"}', 'not json'])('leaves alone what it cannot read: %s', async (text) => {
  jest.spyOn(console, 'error').mockImplementation();
  await storage.set('search.history', text);
  await searchHistory.add('linen');
  expect(await storage.get('search.history')).toBe(text);
  expect(await searchHistory.read()).toEqual([]);
});
