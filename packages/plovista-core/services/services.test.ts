import { addFilter } from '../hooks/bus';
import { getImageSize, imageSizeHelper } from './images';
import { NavigationAction } from './navigationActions';
import { goodFor, queryClient } from './queryClient';
import { resourceStore } from './resourceStore';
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
