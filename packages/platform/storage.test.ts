/*
 * Checks which read failures the storage turns into null and which it passes on.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { storage } from './storage';

test('a text that Android can never read back counts as none, while any other failure is told', async () => {
  const failure = jest.spyOn(AsyncStorage, 'getItem');
  for (const message of [
    'Row too big to fit into CursorWindow requiredPos=0, totalPos=1',
    "Couldn't read row 0, col 0 from CursorWindow.  Make sure the Cursor is initialized correctly",
  ]) {
    failure.mockRejectedValueOnce(new Error(message));
    expect(await storage.get('long')).toBeNull();
  }
  // Null here would make a key that can't be read for the moment look empty, and
  // simpleLocalStore.change() would then write over its value.
  failure.mockRejectedValueOnce(new Error('Database Error'));
  await expect(storage.get('long')).rejects.toThrow('Database Error');
});
