/*
 * Runs the hook against the storage module, checking both the text that is stored and the value
 * that is shown.
 */
import { storage } from '@plovista/platform/storage';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useAsyncStorage } from './useAsyncStorage';

/**
 * Waits for the first read, since until then the initial value shows whatever is stored. `value`
 * looks at `result.current` anew on each call because every render replaces it.
 */
async function use(key: string, initial: number) {
  const { result } = renderHook(() => useAsyncStorage<number>(key, initial));
  await waitFor(() => expect(result.current[2]).toBe(true));
  return {
    value: () => result.current[0],
    set: (next: Parameters<(typeof result.current)[1]>[0]) => act(() => result.current[1](next)),
  };
}

test('a value is stored, read back, and gives way to the initial one when it is removed', async () => {
  const kept = await use('size', 5);
  expect(kept.value()).toBe(5);

  await kept.set(7);
  expect(await storage.get('size')).toBe('7');
  await kept.set((current) => current + 1);
  expect(kept.value()).toBe(8);

  await kept.set(null);
  expect(await storage.get('size')).toBeNull();
  expect(kept.value()).toBe(5);
});

// "0" parses well, but it is false-like and so gives way to 5.
test.each(['not JSON', 'null', '0'])('the initial value stands for a stored %s', async (text) => {
  await storage.set('odd', text);
  expect((await use('odd', 5)).value()).toBe(5);
});
