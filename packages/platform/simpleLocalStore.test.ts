/*
 * Checks that unreadable JSON under a key neither fails a read nor blocks later writes.
 */
import { simpleLocalStore } from './simpleLocalStore';
import { storage } from './storage';

test('a key whose text was cut off holds nothing, and can be written again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // Written past the store, hence with its prefix, to leave JSON that breaks off inside a string.
  await storage.set('store:saved', '{"a":{"title":"Silk kn');
  expect(await simpleLocalStore.get('saved')).toBeNull();
  await simpleLocalStore.change<object>('saved', (stored) => ({ ...stored, b: 1 }));
  expect(await simpleLocalStore.get('saved')).toEqual({ b: 1 });
});
