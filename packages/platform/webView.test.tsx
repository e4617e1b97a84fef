import { render } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { Linking } from 'react-native';
import type { WebViewProps } from './webView';

const mockDecide = jest.fn();
jest.mock('react-native-webview/lib/RNCWebViewNativeComponent', () => ({
  __esModule: true,
  default: 'RNCWebView',
}));
jest.mock('react-native-webview/lib/NativeRNCWebViewModule', () => ({
  __esModule: true,
  default: { shouldStartLoadWithLockIdentifier: (mayLoad: boolean) => mockDecide(mayLoad) },
}));

const { WebView } = jest.requireActual<{ WebView: ComponentType<WebViewProps> }>('./webView');
const opened = jest.spyOn(Linking, 'openURL');

beforeEach(() => {
  jest.clearAllMocks();
  opened.mockRejectedValue(new Error('No app takes it'));
});

/** What the native view is told, when its page wants to load an address. */
function ask(url: string, request: object = {}, props: WebViewProps = {}): boolean {
  const view = render(<WebView originWhitelist={['*']} {...props} />);
  const native = view.UNSAFE_getByType('RNCWebView' as never) as {
    props: Record<string, (e: object) => void>;
  };
  native.props.onShouldStartLoadWithRequest?.({ nativeEvent: { url, lockIdentifier: 1, ...request } });
  return mockDecide.mock.lastCall?.[0];
}

const ad = { isTopFrame: false, navigationType: 'other' };

test.each<[string, object, boolean, string | undefined]>([
  ['bankapp://confirm?tx=1', {}, false, 'bankapp://confirm?tx=1'],
  ['bankapp://confirm', { isTopFrame: true, navigationType: 'other' }, false, 'bankapp://confirm'],
  ['bankapp://confirm', { isTopFrame: false, navigationType: 'click' }, false, 'bankapp://confirm'],
  ['intent://confirm#Intent;scheme=bankapp;end', {}, false, 'bankapp://confirm'],
  // What the phone refuses loses no page either.
  ['content://a/b', {}, false, undefined],
  ['bankapp://install', ad, true, undefined],
  ['https://bank.example/', {}, true, undefined],
  ['about:srcdoc', ad, true, undefined],
  ['data:text/html,a', {}, true, undefined],
  ['blob:https://bank.example/1', {}, true, undefined],
])('%s, asked for with %j', (url, request, isLoaded, isOpened) => {
  expect(ask(url, request)).toBe(isLoaded);
  expect(opened.mock.calls).toEqual(isOpened ? [[isOpened]] : []);
});

test('whoever shows the view may keep an address from both', () => {
  expect(ask('upi://pay', {}, { onShouldStartLoadWithRequest: () => false })).toBe(false);
  expect(opened).not.toHaveBeenCalled();
});
