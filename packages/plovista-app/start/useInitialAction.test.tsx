/*
 * Renders the hook with fake timers and reads which actions reach a mocked `handleAction`. The
 * table varies the page, the home flag and the shop's settings, and the last test leaves the page
 * before the delay ends.
 */
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { ActionRecord } from '@plovista/core/types';
import { renderHook } from '@testing-library/react-native';
import { useInitialAction } from './useInitialAction';

const shop = (settings: object) =>
  appPluginStoreApi().setState({ plugins: { shopify: { id: 'shopify', settings: { ...settings } } } });
/**
 * With these settings the start page is "diwali", so "home" by itself no longer starts anything.
 */
const own = { show_custom_home_page: '1', custom_home_page_id: 'diwali' };

test.each<[string, boolean, object, boolean]>([
  ['home', false, {}, true],
  ['productDetail', false, {}, false],
  ['diwali', false, own, true],
  ['home', false, own, false],
  // The tab page names another page than the settings do.
  ['home', true, own, true],
  ['autumn', true, {}, true],
  // There is no home screen before the login, and a link to a new password leads to one.
  ['Onboarding', false, {}, true],
])(
  'the page "%s" (first on the home screen: %s), with %j, follows links and notifications: %s',
  (pageId, isHome, settings, does) => {
    jest.useFakeTimers();
    shop(settings);
    // It has to return a promise, since the hook attaches `catch` to each result.
    const handleAction = jest.fn(async (_action: ActionRecord) => undefined);
    renderHook(() => useInitialAction({ pageId, isHome, handleAction }));
    jest.advanceTimersByTime(1000);
    const names = handleAction.mock.calls.map(([{ action }]) => action);
    for (const name of ['DEEPLINK_ACTION', 'OPEN_PUSH_NOTIFICATION_ACTION'])
      expect(names.includes(name)).toBe(does);
  },
);

test('who leaves the onboarding page at once has the home page follow what the app was started for', () => {
  jest.useFakeTimers();
  const handleAction = jest.fn(async () => undefined);
  // Unmounting clears the onboarding timer, so even after the full second no action has run.
  renderHook(() => useInitialAction({ pageId: 'Onboarding', handleAction })).unmount();
  jest.advanceTimersByTime(1000);
  expect(handleAction).not.toHaveBeenCalled();
});
