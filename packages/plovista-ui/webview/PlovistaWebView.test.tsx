import { leavePage } from '@plovista/app/actions/leavePage';
import { registerViews, renderPage } from '@plovista/app/testing/page';
import { onEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { markFromOutside } from '@plovista/core/template/outside';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { backButton } from '@plovista/platform/testing/backButton';
import { onPhones } from '@plovista/platform/testing/onPhones';
import { webPage } from '@plovista/platform/testing/webView';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ActivityIndicator } from 'react-native';
import { LoadingWebView } from './LoadingWebView';
import { PlovistaWebView } from './PlovistaWebView';
import type { WebViewBackContext } from './webViewAttributes';

registerViews({ 'plovista/webview': PlovistaWebView });

/** What the page's actions give; an error fails them. */
let answer: unknown;
const onAction = jest.fn(async (_action: ActionRecord) => {
  if (answer instanceof Error) throw answer;
  return answer;
});

async function open(attributes: UnknownRecord) {
  const page = renderPage([{ name: 'plovista/webview', attributes }], { onAction: dispatchTo(onAction) });
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  return page;
}

afterEach(() => void jest.useRealTimers());

beforeEach(() => {
  jest.clearAllMocks();
  answer = undefined;
});

const address = 'https://quiz.example/';
const find = { redirectURL: true, redirectAction: { action: 'FIND' } };

const isOffered = () => screen.queryByText('Reload') !== null;
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

onPhones((os) => {
  beforeEach(() => void jest.useFakeTimers());

  test('a page that could not be loaded can be asked for again, and then has the whole time to come', () => {
    render(<LoadingWebView page={{ uri: address }} />);
    webPage.fail();
    wait(18);
    fireEvent.press(screen.getByText('Reload'));
    expect(webPage.asked.reload).toHaveBeenCalledTimes(1);
    wait(18);
    expect(isOffered()).toBe(false);
    wait(2);
    expect(isOffered()).toBe(true);
  });

  test('a page that does not come can be asked for again, and shows if it comes after all', () => {
    render(<LoadingWebView page={{ uri: address }} />);
    wait(20);
    fireEvent.press(screen.getByText('Reload'));
    expect(isOffered()).toBe(false);
    wait(20);
    expect(isOffered()).toBe(true);
    webPage.finish();
    expect(isOffered()).toBe(false);
  });

  test('a page that is late and then fails is late no more when it is asked for again', () => {
    const onLate = jest.fn();
    render(<LoadingWebView page={{ uri: address }} onLate={onLate} />);
    wait(20);
    webPage.fail();
    fireEvent.press(screen.getByText('Reload'));
    wait(19);
    expect(onLate.mock.lastCall).toEqual([os === 'ios']);
    wait(1);
    expect(onLate.mock.lastCall).toEqual([true]);
  });

  test('a page that shows is not covered until its last picture has come', () => {
    render(<LoadingWebView page={{ uri: address }} />);
    const isCovered = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0;
    webPage.start();
    webPage.progress(0.1);
    expect(isCovered()).toBe(true);
    webPage.progress(0.8);
    expect(isCovered()).toBe(false);
    wait(60);
    expect(isOffered()).toBe(false);
  });

  test('a page that says anything is there', () => {
    render(<LoadingWebView page={{ uri: address }} onMessage={() => {}} />);
    webPage.say({ type: 'urlChange' });
    wait(20);
    expect(isOffered()).toBe(false);
  });

  test('a page that has lost its process has the whole time to come back', () => {
    render(<LoadingWebView page={{ uri: address }} />);
    webPage.load(address);
    webPage.start(address);
    webPage.finish(address);
    webPage.endProcess();
    wait(19);
    expect(isOffered()).toBe(false);
    wait(1);
    expect(isOffered()).toBe(true);
  });
});

describe('the page that is shown', () => {
  test.each<[string, UnknownRecord, unknown, UnknownRecord | undefined]>([
    [
      'a record as it is',
      { source: { uri: address, method: 'POST' } },
      null,
      { uri: address, method: 'POST' },
    ],
    ['the address in another attribute', { source: 'uri', uri: address }, null, { uri: address }],
    [
      'markup between its wrappers',
      { source: 'html', preHtml: '<b>', html: 'a', postHtml: '</b>' },
      null,
      { html: '<b>a</b>' },
    ],
    [
      'what an action finds',
      { ...find, source: { uri: address } },
      'https://x.example',
      { uri: 'https://x.example' },
    ],
    ['none while an action finds none', { ...find, source: { uri: address } }, undefined, undefined],
    [
      'the source after an action has failed',
      { ...find, source: { uri: address } },
      new Error('no'),
      { uri: address },
    ],
  ])('%s', async (_, attributes, found, expected) => {
    answer = found;
    await open(attributes);
    expect(webPage.isShown && webPage.props.source).toEqual(expected ?? false);
  });

  test('an action that finds it runs once, however often the block is drawn', async () => {
    const { show } = await open({ ...find, source: { uri: address } });
    show({
      blocks: [{ name: 'plovista/webview', attributes: { ...find, source: { uri: address }, height: 9 } }],
    });
    expect(onAction).toHaveBeenCalledTimes(1);
  });
});

test('the shop’s settings and the page’s needs decide on permissions and on acceleration', async () => {
  const asked = jest.fn();
  onEvent('ensure-permissions', asked);
  appPluginStoreApi()
    .getState()
    .setPlugins({
      'app-permissions': { id: 'app-permissions', settings: { permissions: [{ permission: 'location' }] } },
      'app-settings': { id: 'app-settings', settings: { disable_webview_hardaware_accelaration: 1 } },
    });
  const permissionsRequired = [{ value: 'location' }, { value: 'camera' }];
  await open({ source: { uri: address }, permissionsRequired });
  expect(asked.mock.calls).toEqual([[permissionsRequired, { url: address }]]);
  expect(webPage.props).toMatchObject({ androidLayerType: 'software' });

  const rights = () => [webPage.props.geolocationEnabled, webPage.props.mediaCapturePermissionGrantType];
  expect(rights()).toEqual([true, 'prompt']);
  webPage.visit(`${address}call`);
  expect(rights()).toEqual([true, 'prompt']);
  webPage.visit('https://elsewhere.example/');
  expect(rights()).toEqual([false, 'deny']);

  const asPlainNames = { source: { uri: address }, permissionsRequired: ['microphone'] };
  await open(asPlainNames);
  expect(rights()).toEqual([false, 'prompt']);
  await open(markFromOutside(asPlainNames));
  expect(rights()).toEqual([false, 'deny']);
});

test('an address of the exit list leaves the screen once, and a listener hears of each new address', async () => {
  const heard: string[] = [];
  const urlListener = async (url: string) => void heard.push(url);
  const { unmount } = await open({
    source: { uri: address },
    exitFrameRegexList: ['(', '/done'],
    urlListener,
  });
  for (const path of ['a', 'done', 'done', 'done?again']) webPage.visit(address + path);
  expect(onAction.mock.calls).toEqual([[leavePage]]);
  expect(heard).toEqual(['', `${address}a`, `${address}done`, `${address}done?again`]);
  unmount();
});

test('so does one that only an app could open, as soon as the page leads there', async () => {
  const { unmount } = await open({ source: { uri: address }, exitFrameRegexList: ['^shop-app://paid'] });
  expect(webPage.load('bankapp://confirm')).toBe(false);
  expect(webPage.load('shop-app://paid', { isTopFrame: false })).toBe(true);
  expect(onAction).not.toHaveBeenCalled();
  expect(webPage.load('shop-app://paid')).toBe(false);
  expect(onAction.mock.calls).toEqual([[leavePage]]);
  unmount();
});

test.each<[string, () => void]>([
  ['a link into another app', () => webPage.load('bankapp://confirm')],
  // An iPhone tells of a load that has not begun yet, and the page can call it off.
  ['a blank page that it never loads', () => webPage.start('about:blank')],
  ['a page that it has made up', () => webPage.visit('blob:https://quiz.example/1')],
])('%s does not help a page to pass for markup of this app', async (_, pretend) => {
  const { unmount } = await open({ source: { html: `<a href="${address}">` } });
  const ask = () => webPage.say({ plovistaAction: { action: 'OPEN_CART' } }, 'about:blank');
  webPage.visit(address);
  pretend();
  ask();
  expect(onAction).not.toHaveBeenCalled();
  webPage.finish('about:blank');
  ask();
  expect(onAction).toHaveBeenCalledTimes(1);
  unmount();
});

test('the phone’s back button leads through the page’s history, or where the page description says', async () => {
  const press = backButton();
  const { unmount } = await open({ source: { uri: address } });
  expect(press()).toBe(false);
  webPage.visit(address, true);
  expect(press()).toBe(true);
  expect(webPage.asked.goBack).toHaveBeenCalledTimes(1);
  unmount();

  const getOnBackButtonPressFunction = (context: WebViewBackContext) => () => context.currentUrl === address;
  await open({ source: { uri: address }, getOnBackButtonPressFunction });
  expect(press()).toBe(false);
  webPage.visit(address, true);
  expect(press()).toBe(true);
  expect(webPage.asked.goBack).toHaveBeenCalledTimes(1);
});
