import * as sdk from 'expo-location';
import { currentPosition } from './location';

jest.mock('expo-location', () => ({
  Accuracy: {},
  requestForegroundPermissionsAsync: jest.fn(async () => ({ granted: true })),
  hasServicesEnabledAsync: jest.fn(async () => true),
  enableNetworkProviderAsync: jest.fn(async () => {}),
  getCurrentPositionAsync: jest.fn(async () => ({
    coords: { latitude: 18.5, longitude: 73.9, accuracy: 4 },
  })),
}));
const { requestForegroundPermissionsAsync, hasServicesEnabledAsync, enableNetworkProviderAsync } =
  jest.mocked(sdk);

test('the phone tells where it is, and asks the shopper to switch that on where it is off', async () => {
  const here = { latitude: 18.5, longitude: 73.9 };
  expect(await currentPosition()).toEqual(here);
  expect(enableNetworkProviderAsync).not.toHaveBeenCalled();
  hasServicesEnabledAsync.mockResolvedValue(false);
  expect(await currentPosition()).toEqual(here);
  enableNetworkProviderAsync.mockRejectedValueOnce(new Error('refused'));
  await expect(currentPosition()).rejects.toThrow('refused');
  requestForegroundPermissionsAsync.mockResolvedValueOnce({ granted: false } as never);
  await expect(currentPosition()).rejects.toThrow();
});

test('nobody waits longer than twenty seconds', async () => {
  jest.useFakeTimers();
  jest.mocked(sdk.getCurrentPositionAsync).mockReturnValueOnce(new Promise(() => {}));
  const failure = currentPosition().catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(await failure).toContain('20000 ms');
  jest.useRealTimers();
});
