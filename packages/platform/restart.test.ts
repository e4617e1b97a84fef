import { I18nManager, Linking, Platform } from 'react-native';
import { getLaunchLink } from './launchLink';
import { restartApp } from './restart';
import { textDirection } from './textDirection';

const mockReload = jest.fn();
jest.mock('expo', () => ({ reloadAppAsync: () => mockReload() }));

const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
const turn = async () => {
  textDirection.set(!I18nManager.isRTL);
  await settle();
};

test('an app that restarts itself does not follow its last link again, but each later one', async () => {
  // Which starts anew in the same process.
  jest.replaceProperty(Platform, 'OS', 'android');
  const last = jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('https://halvorn.example/products/tie');
  // An app in the phone's language may have to lay itself out anew before it opens anything.
  await turn();
  expect(await getLaunchLink()).toBe('https://halvorn.example/products/tie');
  await turn();
  expect(mockReload).toHaveBeenCalledTimes(2);
  expect(await getLaunchLink()).toBeNull();
  expect(await getLaunchLink()).toBe('https://halvorn.example/products/tie');
  await restartApp();
  last.mockResolvedValue('https://halvorn.example/cart');
  expect(await getLaunchLink()).toBe('https://halvorn.example/cart');
});
