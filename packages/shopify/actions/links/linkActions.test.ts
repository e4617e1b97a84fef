/*
 * Checks how links and push notifications get into the app: the one that started it, those that
 * arrive while it runs, and those that wait for a login. Platform modules are mocked, and the
 * tests play the phone by calling the listeners that the handlers registered on them.
 * `handleAction` only records what would be opened. The tests share the state of the loaded
 * modules and run in order: later ones use listeners that earlier ones registered. `endStartWork`
 * begins a new start in the same process, while isolated modules stand for a new process that has
 * only what was stored.
 */
import { navigationRef } from '@plovista/app/navigation/navigationRef';
import { endStartWork } from '@plovista/app/start/oncePerStart';
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { allStored } from '@plovista/core/state/persist';
import { isFromStranger } from '@plovista/core/template/outside';
import type { ActionDeps, ActionHandler, ActionRecord, HandleAction } from '@plovista/core/types';
import { getLaunchLink, onLink } from '@plovista/platform/launchLink';
import { type PushNotification, push } from '@plovista/platform/push';
import { linkActions } from './linkActions';
import { openAgainAfterLogin } from './openInside';

// Jest lifts these mocks above the imports, so `linkActions` already gets them when it loads.
jest.mock('@plovista/platform/launchLink', () => ({ getLaunchLink: jest.fn(), onLink: jest.fn() }));
jest.mock('@plovista/platform/push', () => ({
  push: {
    requestPermission: jest.fn(async () => 1),
    getInitialNotification: jest.fn(),
    onOpened: jest.fn(),
    onReceived: jest.fn(),
  },
}));

const shop = 'https://halvorn.example';
const report = jest.spyOn(analytics, 'trackSystemEvents').mockImplementation();
/**
 * Returns the name of the action, which lets a test check the result that a handler passes on.
 */
const handleAction = jest.fn(async (action: ActionRecord, _deps?: Partial<ActionDeps>) => action.action);
const handlers: Record<string, ActionHandler | undefined> = linkActions;
const names = () => handleAction.mock.calls.map(([{ action }]) => action);
/**
 * A timer of zero fires after the pending promise callbacks, so work that a handler left running
 * gets its turn.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
/**
 * The params are copied, so a handler cannot change the object of a test; `deps` comes last and
 * can override `handleAction`. The wait at the end lets work finish that the handler did not wait
 * for.
 */
const run = async (name: string, params: object = {}, deps = {}) => {
  const result = await handlers[name]?.(
    { action: name, params: { ...params } },
    { handleAction: handleAction as HandleAction, ...deps },
  );
  await settle();
  return result;
};

beforeAll(() => appStorageRestored);

const customer = { id: 'gid://shopify/Customer/7', accessToken: 'token' };

// Tests begin with a customer logged in. Only these two mocks are cleared: the recorded calls of
// `onLink` and `onOpened` have to stay, because later tests fetch the listeners from them.
beforeEach(() => {
  appStorageApi().setState({ user: customer });
  handleAction.mockClear();
  report.mockClear();
});

test('the link that opened the app opens once, and later links once each, however often home is shown', async () => {
  jest.mocked(getLaunchLink).mockResolvedValue(`${shop}/products/linen?token=secret`);
  // The deps say guest while the storage holds a customer, which shows further down which of the
  // two a later link goes by.
  const guest = { appStorageState: { user: {} } };
  await run('DEEPLINK_ACTION', {}, guest);
  await run('DEEPLINK_ACTION', {}, guest);
  await run('DEEPLINK_ACTION', {}, { ...guest, pageState: { pageId: 'home' } });
  expect(names()).toEqual(['OPEN_PRODUCT']);
  const event = { url: `${shop}/products/linen?token=***`, type: 'intial_url' };
  expect(report).toHaveBeenCalledWith('deep_link_handle', event);
  // Three runs add a single listener, or one link would open three times.
  expect(onLink).toHaveBeenCalledTimes(1);

  jest.mocked(onLink).mock.lastCall?.[0](`${shop}/account`);
  await settle();
  expect(names()).toEqual(['OPEN_PRODUCT', 'OPEN_MY_ACCOUNT']);
  // The page comes from the latest run, the user from the storage at the moment the link arrives
  // and not from the guest in the deps.
  expect(handleAction.mock.lastCall?.[1]).toMatchObject({
    pageState: { pageId: 'home' },
    appStorageState: { user: customer },
  });

  addFilter('deeplink-url-handle', 'test', (isTaken, { url }) => (url.includes('/taken') ? true : isTaken));
  // A filter that answers true has taken the link, so the count of opened actions stays at two.
  jest.mocked(onLink).mock.lastCall?.[0](`${shop}/taken`);
  await settle();
  expect(handleAction).toHaveBeenCalledTimes(2);
});

// The rule of once per start holds for the link that the phone reports, not for an address given
// in the params.
test('a link that an action brings opens every time', async () => {
  await run('DEEPLINK_ACTION', { url: `${shop}/cart` });
  await run('DEEPLINK_ACTION', { url: `${shop}/cart` });
  expect(await run('HANDLE_DEEPLINK_URL', { url: `${shop}/cart` })).toBe('OPEN_CART');
  expect(await run('HANDLE_DEEPLINK_URL')).toBeUndefined();
  expect(names()).toEqual(['OPEN_CART', 'OPEN_CART', 'OPEN_CART']);
});

test('a dynamic link is left to the plug-in that knows it', async () => {
  const resolve = jest.fn();
  addFilter('handle-dynamic-links', 'test', resolve);
  expect(await run('DYNAMIC_LINKS_ACTION')).toBeNull();
  expect(resolve).toHaveBeenCalledWith(expect.stringMatching(/^https:/), handleAction);
});

test('an opened notification runs its action and then its link, once; one that only arrives runs nothing', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  // A notification's data holds its action as JSON text, which has to be parsed before it can run.
  const action = JSON.stringify({ action: 'OPEN_WEBVIEW', params: { url: 'https://quiz.example' } });
  const launch: PushNotification = { messageId: '1', data: { action, url: `${shop}/cart` } };
  jest.mocked(push.getInitialNotification).mockResolvedValue(launch);
  await run('OPEN_PUSH_NOTIFICATION_ACTION');
  await run('OPEN_PUSH_NOTIFICATION_ACTION');
  expect(names()).toEqual(['OPEN_WEBVIEW', 'OPEN_CART']);
  // What a notification brings is marked as coming from a stranger before it is handled.
  expect(isFromStranger(handleAction.mock.calls[0]?.[0])).toBe(true);
  expect(report).toHaveBeenCalledWith('notification_opened', expect.anything(), {
    notification: launch,
    appState: 'quit',
  });

  const open = jest.mocked(push.onOpened).mock.lastCall?.[0];
  // Message 1 has been opened as the launch notification, so its id keeps it from opening again;
  // message 2 is new and leads home.
  open?.(launch);
  open?.({ messageId: '2', data: { url: `${shop}/discount` } });
  await settle();
  expect(names()).toEqual(['OPEN_WEBVIEW', 'OPEN_CART', 'GO_TO_HOME']);

  // An action that cannot be parsed is logged once and stops its link too. Message 4 has only
  // arrived, so it is reported but opens nothing. The count therefore stays at three.
  open?.({ messageId: '3', data: { action: 'no JSON', url: `${shop}/cart` } });
  jest.mocked(push.onReceived).mock.lastCall?.[0]({ messageId: '4', data: { url: `${shop}/cart` } });
  await settle();
  expect(handleAction).toHaveBeenCalledTimes(3);
  expect(logged).toHaveBeenCalledTimes(1);
  expect(report).toHaveBeenLastCalledWith('notification_received', expect.anything(), {
    notification: { messageId: '4', data: { url: `${shop}/cart` } },
    appState: 'foreground',
  });
});

test('who has logged out comes in by no link or notification; the last one waits for the next login', async () => {
  appStorageApi().setState({ user: {} });
  const follow = jest.mocked(onLink).mock.lastCall?.[0];
  jest.mocked(push.onOpened).mock.lastCall?.[0]({ messageId: '9', data: { url: `${shop}/cart` } });
  // The first three addresses carry the text of a password link in the fragment, in the query or
  // behind a product path, and must wait like any other. The plain product link comes last and
  // replaces what waited before it, the cart of the notification included.
  for (const trick of ['#account/reset/', '?x=/account/reset/7/token', '/account/reset/7/token', ''])
    follow?.(`${shop}/products/linen${trick}`);
  await settle();
  expect(names()).toEqual([]);
  // Others know addresses by what stands anywhere in them.
  addFilter('deeplink-url-custom-action', 'test', (action, { url }) =>
    url.includes('/pages/about') ? { action: 'OPEN_INAPP_PAGE' } : action,
  );
  // A password link opens without a login, and the filter above is not asked although
  // `/pages/about` stands in the query.
  follow?.(`${shop}/account/reset/7/token?x=/pages/about`);
  await settle();
  follow?.(`${shop}/account/activate/7/token`);
  await settle();
  expect(names()).toEqual(['OPEN_RESET_PASSWORD', 'OPEN_WEBVIEW']);

  appStorageApi().setState({ user: customer });
  // The first run after the login opens what waited, and the second finds nothing left.
  await run('DEEPLINK_ACTION');
  await run('DEEPLINK_ACTION');
  expect(names().slice(2)).toEqual(['OPEN_PRODUCT']);

  // The shop says that the login has run out, after the link was opened.
  appStorageApi().setState({ user: {} });
  // Puts the way in that was opened last back in wait, so the next login opens the product a
  // second time.
  openAgainAfterLogin();
  appStorageApi().setState({ user: customer });
  await run('DEEPLINK_ACTION');
  expect(names().slice(2)).toEqual(['OPEN_PRODUCT', 'OPEN_PRODUCT']);
});

const followLink = () => jest.mocked(onLink).mock.lastCall?.[0](`${shop}/products/linen`);
/**
 * This notification has no `messageId`, so waiting must work without one.
 */
const openNotification = () =>
  jest.mocked(push.onOpened).mock.lastCall?.[0]({ data: { url: `${shop}/cart` } });

// The number is how many minutes ago the link came: 50 is within the hour and opens after the
// login, 70 is past it and opens nothing.
test.each([
  ['link', followLink, 50, ['OPEN_PRODUCT']],
  ['notification', openNotification, 50, ['OPEN_CART']],
  ['link', followLink, 70, []],
])('a %s that waits for the login outlasts a restart, for an hour', async (_, follow, minutes, opened) => {
  endStartWork();
  jest.mocked(getLaunchLink).mockResolvedValue(null);
  jest.mocked(push.getInitialNotification).mockResolvedValue(null);
  appStorageApi().setState({ user: {} });
  await run('DEEPLINK_ACTION');
  // Clears the recorded calls only, so the next check sees whether this one run asks a guest for
  // permission.
  jest.mocked(push.requestPermission).mockClear();
  await run('OPEN_PUSH_NOTIFICATION_ACTION');
  expect(push.requestPermission).not.toHaveBeenCalled();
  // The clock is set back just while the link arrives, so its noted time lies 50 or 70 minutes in
  // the past when the app starts again.
  const begun = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - minutes * 60_000);
  follow();
  begun.mockRestore();
  await allStored();
  // Fresh modules have empty memory, as after a restart. What waited can come only from the
  // storage, which is why `allStored` is awaited first.
  await jest.isolateModulesAsync(async () => {
    const state: typeof import('@plovista/core/state/appStorage') = require('@plovista/core/state/appStorage');
    await state.appStorageRestored;
    const { DEEPLINK_ACTION }: typeof handlers = require('./linkActions').linkActions;
    const showHome = () => DEEPLINK_ACTION?.({ action: '' }, { handleAction: handleAction as HandleAction });
    await showHome();
    expect(names()).toEqual([]);
    // The login has to go into the store of the fresh modules; the outer `appStorageApi` belongs
    // to the old ones.
    state.appStorageApi().setState({ user: customer });
    await showHome();
    await showHome();
    await settle();
  });
  expect(names()).toEqual(opened);
});

test('a link that has waited, and is the one that starts the app again, opens once', async () => {
  endStartWork();
  const url = `${shop}/products/linen`;
  jest.mocked(getLaunchLink).mockResolvedValue(url);
  // The same address both waits and is the launch link, and the two together must open one page.
  appStorageApi().setState({ waitingWayIn: { way: { url, mayBeOld: false }, time: Date.now() } });
  await run('DEEPLINK_ACTION');
  expect(names()).toEqual(['OPEN_PRODUCT']);
});

test('a notification that a plug-in opens as a link comes back whole after a login that was over', async () => {
  endStartWork();
  const launch: PushNotification = { messageId: '41', data: { url: `${shop}/cart` } };
  // The plug-in turns the notification into a link action. Nothing reaches `handleAction` at
  // first, but after the login has ended and come back, the notification's own link opens the
  // cart.
  const asLink = () => ({ action: '', type: 'DEEPLINK_ACTION' });
  addFilter('push-ios-notification-data', 'test', asLink);
  jest.mocked(getLaunchLink).mockResolvedValue(null);
  jest.mocked(push.getInitialNotification).mockResolvedValue(launch);
  await run('OPEN_PUSH_NOTIFICATION_ACTION');
  expect(names()).toEqual([]);
  appStorageApi().setState({ user: {} });
  openAgainAfterLogin();
  appStorageApi().setState({ user: customer });
  await run('DEEPLINK_ACTION');
  defaultHooks.removeFilter('push-ios-notification-data', 'test');
  expect(names()).toEqual(['OPEN_CART']);
});

// The page belongs to the customer whose login ended: the same id brings it back once, another id
// not at all.
test.each([
  ['the customer comes back to', customer.id, 1],
  ['another one does not see', 'gid://shopify/Customer/8', 0],
])('%s the page on which a login has ended', async (_case, id, times) => {
  const dispatch = jest.fn();
  const action = { action: 'OPEN_INAPP_PAGE', pageId: 'OrderList', params: { pageData: customer } };
  // The last route is the page on which the login ended, and its params hold the action to go back
  // to.
  const routes = [{ name: 'Home' }, { name: 'BlockScreen', params: { action } }];
  navigationRef.current = { getRootState: () => ({ routes }) } as typeof navigationRef.current;
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(dispatch);
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 60_000);

  appStorageApi().setState({ user: null });
  openAgainAfterLogin(customer.id);
  const user = { id, accessToken: 'next' };
  appStorageApi().setState({ user });
  await run('DEEPLINK_ACTION');
  await run('DEEPLINK_ACTION');
  // Two runs follow the login, but the page is brought back by the first alone.
  expect(dispatch).toHaveBeenCalledTimes(times);
  // With the login of now.
  if (times) expect(dispatch.mock.lastCall?.[0].payload.params.action.params.pageData).toEqual(user);
});

test('an app that Android starts anew in the same process opens what that start was for, and nothing twice', async () => {
  const running = jest.fn();
  const stop = jest.fn();
  const pushed = (id: string): PushNotification => ({ messageId: id, data: { url: `${shop}/discount` } });
  // Plays one new start. `mockReset` also drops notifications still queued from the start before;
  // then each call hands out one of the given ones, and `null` once they are used up.
  const start = async (link: string | null, ...notifications: PushNotification[]) => {
    endStartWork();
    jest.mocked(getLaunchLink).mockResolvedValue(link);
    jest.mocked(push.getInitialNotification).mockReset().mockResolvedValue(null);
    for (const one of notifications) jest.mocked(push.getInitialNotification).mockResolvedValueOnce(one);
    handleAction.mockClear();
    for (const name of ['DEEPLINK_ACTION', 'OPEN_PUSH_NOTIFICATION_ACTION', 'DEEPLINK_ACTION'])
      await run(name);
    return names();
  };
  jest.mocked(onLink).mockImplementation((listener) => {
    running(listener);
    return stop;
  });
  expect(await start(`${shop}/products/linen`)).toEqual(['OPEN_PRODUCT']);
  expect(await start(`${shop}/products/linen`)).toEqual(['OPEN_PRODUCT']);
  expect(await start(null)).toEqual([]);
  // Each new start stops the listener of the one before, and the latest is still at work: three
  // listeners make two stops.
  expect(stop).toHaveBeenCalledTimes(running.mock.calls.length - 1);

  expect(await start(null, pushed('21'))).toEqual(['GO_TO_HOME']);
  jest.mocked(push.onOpened).mock.lastCall?.[0](pushed('22'));
  await settle();
  // The phone still holds the one that was opened while the app ran.
  expect(await start(null, pushed('22'), pushed('23'))).toEqual(['GO_TO_HOME']);
  // Message 23 was opened in the start before, so handing it out again opens nothing.
  expect(await start(null, pushed('23'))).toEqual([]);
});

test('a notification stays opened when the app restarts itself, though Android hands it out once more', async () => {
  const opened: PushNotification = { messageId: '31', data: { url: `${shop}/discount` } };
  jest.mocked(push.onOpened).mock.lastCall?.[0](opened);
  await settle();
  expect(names()).toEqual(['GO_TO_HOME']);
  // The note that message 31 was opened has to reach the storage, because the fresh modules below
  // know nothing else of it.
  await allStored();
  await jest.isolateModulesAsync(async () => {
    await require('@plovista/core/state/appStorage').appStorageRestored;
    // The fresh modules get their own copy of the mock, so the answer must be set on this one and
    // not on the imported `push`.
    const phone = require('@plovista/platform/push').push;
    phone.getInitialNotification.mockResolvedValue(opened);
    require('./linkActions').linkActions.OPEN_PUSH_NOTIFICATION_ACTION({}, { handleAction });
    await settle();
    // Proves that the handler got as far as adding its listener, so the unchanged list below does
    // not come from a handler that stopped early.
    expect(phone.onOpened).toHaveBeenCalled();
  });
  expect(names()).toEqual(['GO_TO_HOME']);
});
