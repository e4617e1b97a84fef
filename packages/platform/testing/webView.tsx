import { act } from '@testing-library/react-native';
import { type Ref, useImperativeHandle, useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import type { WebViewProps } from '../webView';

type NativeProps = Pick<WebViewProps, 'source'> & Record<string, unknown>;

let shown: NativeProps | undefined;

const asked = {
  goBack: jest.fn(),
  reload: jest.fn(),
  stopLoading: jest.fn(),
  injectJavaScript: jest.fn(),
  postMessage: jest.fn(),
};

/** Stands in for the native view below the library, in all tests. */
function NativeView({ ref, ...props }: NativeProps & { ref?: Ref<object> }) {
  useImperativeHandle(ref, () => ({}), []);
  useLayoutEffect(() => {
    shown = props;
    return () => {
      shown = undefined;
    };
  });
  return null;
}

const commands = Object.entries(asked).map(([name, ask]) => [
  name,
  (_view: object, ...given: unknown[]) => ask(...given),
]);
export const nativeView = { __esModule: true, default: NativeView, Commands: Object.fromEntries(commands) };

let mayLoad: boolean | undefined;
export const nativeModule = {
  __esModule: true,
  default: {
    isFileUploadSupported: async () => true,
    shouldStartLoadWithLockIdentifier(isAllowed: boolean) {
      mayLoad = isAllowed;
    },
  },
};

const isAndroid = () => Platform.OS === 'android';

/** Runs the library as the phone has it that the test plays. */
export const library = {
  WebView(props: object) {
    const { default: Library } = isAndroid()
      ? require('react-native-webview/lib/WebView.android')
      : require('react-native-webview/lib/WebView.ios');
    return <Library {...props} />;
  },
};

/** Where the page stands that the test plays. */
const place = { url: '', title: '', canGoBack: false, canGoForward: false };

function tell(name: string, event: object = {}): void {
  const nativeEvent = { ...place, loading: false, ...event };
  const handler = webPage.props[name] as ((event: object) => void) | undefined;
  act(() => handler?.({ nativeEvent, persist() {}, isDefaultPrevented: () => false }));
}

/** The page in the web view that shows, for a test to play. It tells what the library's native side does, in that order. */
export const webPage = {
  /** What the app wanted of the view: `expect(webPage.asked.goBack).toHaveBeenCalled()`. */
  asked,

  get isShown(): boolean {
    return shown !== undefined;
  },

  /** What the library gave the native view. */
  get props(): NativeProps {
    if (!shown) throw new Error('No web view shows.');
    return shown;
  },

  /** Wants to load an address, and tells whether the app lets it. */
  load(url: string, event: { canGoBack?: boolean; isTopFrame?: boolean; navigationType?: string } = {}) {
    mayLoad = undefined;
    tell('onShouldStartLoadWithRequest', { url, isTopFrame: true, lockIdentifier: 1, ...event });
    return mayLoad;
  },

  /** Begins to load an address: on an iPhone before the server is asked, on Android when it has answered. */
  start: (url = 'https://shop.example/') => tell('onLoadingStart', { url, loading: true }),

  /** Has loaded so much of itself, of 1. */
  progress: (progress: number) => tell('onLoadingProgress', { progress }),

  /** Has loaded all of itself. */
  finish: (url = 'https://shop.example/') => tell('onLoadingFinish', { url }),

  /** Has changed its address without loading. */
  visit: (url: string, canGoBack = false) =>
    tell(isAndroid() ? 'onLoadingStart' : 'onLoadingFinish', { url, canGoBack }),

  /** Can't be loaded. Android tells of an end first, and then loads a page of its own that says so. */
  fail(url = 'https://shop.example/', description = 'No answer') {
    if (isAndroid()) tell('onLoadingFinish', { url });
    tell('onLoadingError', { url, code: -2, description });
    if (!isAndroid()) return;
    tell('onLoadingStart', { url });
    webPage.progress(1);
  },

  /** Is loaded, and says that the server has refused what was asked for. Android tells of that before the start. */
  refuse(url: string, statusCode = 502) {
    if (!isAndroid()) webPage.start(url);
    tell('onHttpError', { url, statusCode });
    if (isAndroid()) webPage.start(url);
    webPage.finish(url);
  },

  /** Loses its process, which the phone has ended. */
  endProcess: () => tell(isAndroid() ? 'onRenderProcessGone' : 'onContentProcessDidTerminate'),

  /** Sends the app a message, a record as JSON. */
  say: (message: unknown, url = 'https://shop.example/') =>
    tell('onMessage', { data: typeof message === 'string' ? message : JSON.stringify(message), url }),
};
