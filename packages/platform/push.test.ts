/*
 * Follows notifications on an iPhone from launch to later openings, with the messaging SDK faked.
 * The steps depend on their order, because push keeps the launch notification and its listeners
 * between calls.
 */
import { getInitialNotification, onNotificationOpenedApp } from '@react-native-firebase/messaging';
import { push } from './push';

jest.unmock('@plovista/platform/push');
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  getInitialNotification: jest.fn(),
  onNotificationOpenedApp: jest.fn(),
}));

type PushMessage = NonNullable<Awaited<ReturnType<typeof getInitialNotification>>>;

test('an iPhone’s launch notification is there for all who ask at the start, and each later one is heard once', async () => {
  const launch = { messageId: '1' } as PushMessage;
  // The SDK gives the launch notification once and null afterwards, so the second equal answer
  // must come from the promise that push has kept.
  jest.mocked(getInitialNotification).mockResolvedValueOnce(launch).mockResolvedValue(null);
  expect([await push.getInitialNotification(), await push.getInitialNotification()]).toEqual([
    launch,
    launch,
  ]);
  const opened: unknown[] = [];
  const listen = () => push.onOpened(({ messageId }) => opened.push(messageId));
  const stop = listen();
  expect(await push.getInitialNotification()).toBeNull();

  // The handler that push gave to the SDK; calling it plays a tap on a notification.
  const [, tell] = jest.mocked(onNotificationOpenedApp).mock.lastCall ?? [];
  const open = (messageId: string) => tell?.({ ...launch, messageId } as PushMessage);
  jest.mocked(getInitialNotification).mockClear();
  open('2');
  // The SDK forgets it.
  expect(getInitialNotification).toHaveBeenCalledTimes(1);
  stop?.();
  open('3');
  listen();
  listen();
  // "3" was opened while nobody listened: it waits for the next listener, and the one after that
  // doesn't get it again.
  expect(opened).toEqual(['2', '3']);
});
