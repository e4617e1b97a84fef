import { Linking } from 'react-native';
import { getLaunchLink } from './launchLink';
import { restartApp } from './restart';

const mockReload = jest.fn();
jest.mock('expo', () => ({ reloadAppAsync: () => mockReload() }));

test('an app that restarts itself does not follow its last link again, but each later one', async () => {
  const last = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('https://halvorn.example/products/tie');
  expect(await getLaunchLink()).toBe('https://halvorn.example/products/tie');
  await restartApp();
  expect(mockReload).toHaveBeenCalledTimes(1);
  expect(await getLaunchLink()).toBeNull();
  expect(await getLaunchLink()).toBe('https://halvorn.example/products/tie');
  await restartApp();
  last.mockResolvedValue('https://halvorn.example/cart');
  expect(await getLaunchLink()).toBe('https://halvorn.example/cart');
});
