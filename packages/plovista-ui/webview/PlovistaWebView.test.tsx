import { leavePage } from '@plovista/app/actions/leavePage';
import { registerViews, renderPage } from '@plovista/app/testing/page';
import { onEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { markFromOutside } from '@plovista/core/template/outside';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { backButton } from '@plovista/platform/testing/backButton';
import { webPage } from '@plovista/platform/testing/webView';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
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

test('a page that could not be loaded can be asked for again', async () => {
  await open({ source: { uri: address } });
  const failure = webPage.props.renderError?.(undefined, -2, 'net::ERR_INTERNET_DISCONNECTED');
  render(failure as ReactElement);
  fireEvent.press(screen.getByText('Reload'));
  expect(webPage.asked.reload).toHaveBeenCalledTimes(1);
});

test('a page that does not come can be asked for again, and shows if it comes after all', () => {
  jest.useFakeTimers();
  render(<LoadingWebView page={{ uri: address }} />);
  act(() => jest.advanceTimersByTime(20_000));
  fireEvent.press(screen.getByText('Reload'));
  expect(screen.queryByText('Reload')).toBeNull();
  act(() => jest.advanceTimersByTime(20_000));
  screen.getByText('Reload');
  act(() => webPage.props.onLoadEnd?.({ nativeEvent: {} } as never));
  expect(screen.queryByText('Reload')).toBeNull();
});

test('a late page that then fails is not said to have come', () => {
  jest.useFakeTimers();
  const onLate = jest.fn();
  render(<LoadingWebView page={{ uri: address }} onLate={onLate} />);
  act(() => jest.advanceTimersByTime(20_000));
  const failure = { nativeEvent: { code: -8 } } as never;
  act(() => webPage.props.onError?.(failure));
  act(() => webPage.props.onLoadEnd?.(failure));
  expect(onLate.mock.calls).toEqual([[true]]);
});

test('a page that is asked for again after a failure has the whole time to come, and is used once it says anything', () => {
  jest.useFakeTimers();
  render(<LoadingWebView page={{ uri: address }} />);
  const failure = { nativeEvent: { code: -8 } } as never;
  act(() => webPage.props.onError?.(failure));
  act(() => webPage.props.onLoadEnd?.(failure));
  act(() => jest.advanceTimersByTime(18_000));
  act(() => webPage.props.onLoadStart?.({ nativeEvent: {} } as never));
  act(() => jest.advanceTimersByTime(18_000));
  expect(screen.queryByText('Reload')).toBeNull();
  webPage.say({ type: 'urlChange' });
  act(() => jest.advanceTimersByTime(18_000));
  expect(screen.queryByText('Reload')).toBeNull();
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
  expect(webPage.load('bankapp://confirm')).toBe(true);
  expect(webPage.load('shop-app://paid', { isTopFrame: false })).toBe(true);
  expect(onAction).not.toHaveBeenCalled();
  expect(webPage.load('shop-app://paid')).toBe(false);
  expect(onAction.mock.calls).toEqual([[leavePage]]);
  unmount();
});

test('a link into another app does not help a page to pass for markup of this one', async () => {
  const { unmount } = await open({ source: { html: `<a href="${address}">` } });
  webPage.visit(address);
  webPage.load('bankapp://confirm');
  webPage.say({ plovistaAction: { action: 'OPEN_CART' } }, 'null');
  expect(onAction).not.toHaveBeenCalled();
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
