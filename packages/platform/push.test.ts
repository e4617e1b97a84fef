import { getInitialNotification } from '@react-native-firebase/messaging';
import { push } from './push';

jest.unmock('@plovista/platform/push');
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: jest.fn(),
  getInitialNotification: jest.fn(),
  onNotificationOpenedApp: jest.fn(),
}));

test('an iPhone’s launch notification is there for all who ask at the start, and for no later root of the app', async () => {
  const launch = { messageId: '1' } as Awaited<ReturnType<typeof getInitialNotification>>;
  jest.mocked(getInitialNotification).mockResolvedValueOnce(launch).mockResolvedValue(null);
  expect([await push.getInitialNotification(), await push.getInitialNotification()]).toEqual([
    launch,
    launch,
  ]);
  push.onOpened(() => {});
  expect(await push.getInitialNotification()).toBeNull();
});
