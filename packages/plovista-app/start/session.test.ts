/*
 * Walks one session along a fake clock and checks its id in memory and in storage.
 */
import { storage } from '@plovista/platform/storage';
import { AppState } from 'react-native';
import { getSessionId, initSession } from './session';

const minute = 60_000;

test('a session ends after half an hour without a return, not before', async () => {
  jest.useFakeTimers({ now: 0 });
  const listen = jest.spyOn(AppState, 'addEventListener');
  await initSession();
  const first = await getSessionId();
  expect(await storage.get('SESSION_ID')).toBe(first);

  // Calls the listener that `initSession` registered, as a return to the foreground would;
  // advancing by 0 ms lets its storage promises settle.
  const comeBackAt = async (time: number) => {
    jest.setSystemTime(time);
    listen.mock.calls[0]?.[1]('active');
    await jest.advanceTimersByTimeAsync(0);
    return getSessionId();
  };
  expect(await comeBackAt(29 * minute)).toBe(first);
  expect(await storage.get('LAST_ACTIVITY')).toBe(String(29 * minute));
  // Minute 59 is 30 minutes after the activity stored at minute 29.
  const second = await comeBackAt(59 * minute);
  expect(second).not.toBe(first);
  expect(await storage.get('SESSION_ID')).toBe(second);
});
