import { HttpError } from '@plovista/platform/http';
import { focusManager, QueryObserver } from '@tanstack/react-query';
import { addFilter } from '../hooks/bus';
import { getImageSize, imageSizeHelper } from './images';
import { NavigationAction } from './navigationActions';
import { goodFor, queryClient, retryUpTo } from './queryClient';
import { resourceStore } from './resourceStore';
import { onSecondChance } from './secondChance';
import { readOnce } from './sharedReads';

test('resources are found by their key and by a second one', () => {
  const product = { type: 'product' };
  const handle = (mapKey: string) => ({ ...product, maping_key: 'handle', mapKey });
  expect(resourceStore.getMapedObject(handle('shirt'))).toBe(false);
  resourceStore.setItem({ ...product, key: '1', value: { id: 1 } });
  resourceStore.setItem({ ...product, key: '0', value: 0 });
  resourceStore.setMaping({ ...handle('shirt'), targetObjectId: '1' });
  resourceStore.setMaping({ ...handle('gone'), targetObjectId: null });
  expect(resourceStore.getMapedObject(handle('shirt'))).toEqual({ id: 1 });
  expect(resourceStore.getMapedObject(handle('gone'))).toBeNull();
  expect(resourceStore.getMapedObject(handle('never seen'))).toBe(false);
  expect(resourceStore.getItem({ ...product, key: '0', defaultValue: 'none' })).toBe('none');
  resourceStore.clear();
  expect(resourceStore.getMapedObject(handle('shirt'))).toBe(false);
});

test('plug-ins choose the size of an image where the caller does not', () => {
  expect(imageSizeHelper('a.jpg')).toBe('a.jpg');
  expect(getImageSize({ type: 'card' })).toBeNull();
  addFilter('plovista-image-sizes', 'test', () => ({ width: 450 }));
  expect(getImageSize({ type: 'card', customSize: {} })).toEqual({ width: 450 });
  expect(getImageSize({ type: 'card', customSize: { width: 9 } })).toEqual({ width: 9 });
});

test('the extra data of a page action comes after its page id', () => {
  expect(NavigationAction.openInAppPage({ pageId: 'a', extraData: { pageId: 'b', x: 1 } })).toEqual({
    action: 'OPEN_INAPP_PAGE',
    params: { pageId: 'b', x: 1 },
  });
});

test('a clock that is set back keeps no answer for longer', async () => {
  const read = jest.fn(async () => 'page');
  const clock = jest.spyOn(Date, 'now');
  const fetch = () =>
    queryClient.fetchQuery({ queryKey: ['page'], queryFn: read, staleTime: goodFor(60_000) });
  const fetchAnew = () => queryClient.fetchQuery({ queryKey: ['bag'], queryFn: read });
  for (const ask of [() => readOnce({ key: 'page', read }), fetch, fetchAnew]) {
    read.mockClear();
    clock.mockReturnValue(Date.parse('2026-01-09'));
    await ask();
    clock.mockReturnValue(Date.parse('2026-01-08'));
    await ask();
    expect(read).toHaveBeenCalledTimes(2);
  }
  clock.mockRestore();
  queryClient.clear();
});

test('what is no answer serves only those who are waiting for it', async () => {
  const read = jest.fn(async () => ({ data: 'shirts' }));
  read.mockResolvedValueOnce(JSON.parse('null'));
  const ask = () => readOnce({ key: 'shirts', read, isGood: ({ data }) => data !== '' });
  expect(await Promise.all([ask(), ask()])).toEqual([null, null]);
  expect([await ask(), await ask()]).toEqual([{ data: 'shirts' }, { data: 'shirts' }]);
  expect(read).toHaveBeenCalledTimes(2);
});

test.each<[string, Error, view: number, handler: number]>([
  ['broke off', new Error('Network request failed'), 3, 1],
  ['nobody has answered', new HttpError('No answer in time', undefined, true), 1, 1],
])(
  'what %s is asked for again by a view only, and never after a long wait',
  async (_, error, view, handler) => {
    const queryFn = jest.fn(() => Promise.reject(error));
    const options = { queryKey: ['again'], queryFn, retry: retryUpTo(2), retryDelay: 1 };
    await new QueryObserver(queryClient, options).refetch();
    expect(queryFn).toHaveBeenCalledTimes(view);
    queryClient.clear();
    queryFn.mockClear();
    await queryClient.fetchQuery({ queryKey: ['again'], queryFn, retryDelay: 1 }).catch(() => {});
    expect(queryFn).toHaveBeenCalledTimes(handler);
    queryClient.clear();
  },
);

test('a silence is waited for once by all parts of a screen, and then asked about again', async () => {
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  const read = jest.fn(() => Promise.reject(new HttpError('No answer in time', undefined, true)));
  const askAt = async (time: number) => {
    clock.mockReturnValue(time);
    await expect(readOnce({ key: 'silent', read })).rejects.toThrow('in time');
    return read.mock.calls.length;
  };
  expect([await askAt(0), await askAt(900), await askAt(1100)]).toEqual([1, 1, 2]);
  // Whoever comes back to the app has what failed while it slept asked for at once.
  const stop = onSecondChance(() => {});
  for (const isFocused of [false, true]) focusManager.setFocused(isFocused);
  stop();
  expect([await askAt(1200), await askAt(1300)]).toEqual([3, 3]);
  clock.mockRestore();
});
