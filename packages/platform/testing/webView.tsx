import { act } from '@testing-library/react-native';
import { type Ref, useImperativeHandle, useLayoutEffect } from 'react';
import type { WebViewHandle, WebViewProps } from '../webView';

let shown: WebViewProps | undefined;

const asked = {
  goBack: jest.fn(),
  reload: jest.fn(),
  stopLoading: jest.fn(),
  injectJavaScript: jest.fn(),
  postMessage: jest.fn(),
};

/** Stands in for the web view in all tests. */
export function WebView({ ref, ...props }: WebViewProps & { ref?: Ref<WebViewHandle> }) {
  useImperativeHandle(ref, () => asked, []);
  useLayoutEffect(() => {
    shown = props;
    return () => {
      shown = undefined;
    };
  });
  return null;
}

export const hearsOfFailures = true;

type Handler = ((event: never) => unknown) | undefined;

/** Tells the app of something, and gives what its handler answers. */
function tell(handler: Handler, event: object): unknown {
  let answer: unknown;
  act(() => {
    answer = handler?.(event as never);
  });
  return answer;
}

/** The page in the web view that shows, for a test to play. */
export const webPage = {
  /** What the app wanted of the view: `expect(webPage.asked.goBack).toHaveBeenCalled()`. */
  asked,

  get isShown(): boolean {
    return shown !== undefined;
  },

  /** What the app gave the view. */
  get props(): WebViewProps {
    if (!shown) throw new Error('No web view shows.');
    return shown;
  },

  /** Wants to load an address, and tells whether the app lets it. */
  load: (url: string, event: { canGoBack?: boolean; isTopFrame?: boolean } = {}) =>
    tell(webPage.props.onShouldStartLoadWithRequest, { url, canGoBack: false, isTopFrame: true, ...event }),

  /** Has come to an address. */
  visit: (url: string, canGoBack = false) => tell(webPage.props.onNavigationStateChange, { url, canGoBack }),

  /** Sends the app a message, a record as JSON. */
  say: (message: unknown, url = 'https://shop.example/') =>
    tell(webPage.props.onMessage, {
      nativeEvent: { data: typeof message === 'string' ? message : JSON.stringify(message), url },
    }),
};
