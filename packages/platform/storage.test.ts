import AsyncStorage from '@react-native-async-storage/async-storage';
import { storage } from './storage';

test('a text that Android can never read back counts as none, while any other failure is told', async () => {
  const failure = jest.spyOn(AsyncStorage, 'getItem');
  failure.mockRejectedValueOnce(new Error('Row too big to fit into CursorWindow requiredPos=0, totalPos=1'));
  expect(await storage.get('long')).toBeNull();
  failure.mockRejectedValueOnce(new Error('Database Error'));
  await expect(storage.get('long')).rejects.toThrow('Database Error');
});
