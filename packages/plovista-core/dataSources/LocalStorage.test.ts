/*
 * Checks that overlapping edits of one stored record lose nothing, and that the count follows
 * them.
 */
import { appStorageApi } from '../state/appStorage';
import { LocalStorage } from './LocalStorage';

const count = () => appStorageApi().getState().saved_items_count;

test('keeps items by id and their number in the app storage, also when they come at the same time', async () => {
  // Each call gets its own instance, so no order kept inside an instance could help.
  const saved = () => new LocalStorage({ key: 'saved' });
  await Promise.all([
    saved().saveItem({ id: 'a', item: { node: 'A' } }),
    saved().saveItem({ id: 'b', item: { node: 'B' } }),
    saved().removeItem({ id: 'a' }),
    saved().saveItem({ id: 'c', item: { node: 'C' } }),
  ]);
  // Three items saved and one removed leave b and c.
  expect(count()).toBe(2);
  expect(await saved().allItems()).toEqual([{ node: 'B' }, { node: 'C' }]);
  expect(await saved().removeItem({ id: 'b' })).toEqual({ c: { node: 'C' } });

  await saved().deleteAllItems();
  expect(count()).toBe(0);
  expect(await saved().allItems()).toEqual([]);
});
