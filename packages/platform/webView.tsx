import type { Ref } from 'react';
import type { WebViewProps } from 'react-native-webview';
import { LastingWebView } from './lastingWebView';
import { leadsIntoThisApp, leavesWeb, openUrl } from './links';
import { quietly } from './quietly';

export type { WebViewProps } from 'react-native-webview';

/** What a screen can ask of a web view that it shows. */
export interface WebViewHandle {
  goBack(): void;
  reload(): void;
  stopLoading(): void;
  injectJavaScript(script: string): void;
  postMessage(message: string): void;
}

type PageRequest = Parameters<NonNullable<WebViewProps['onShouldStartLoadWithRequest']>>[0];

/**
 * An advertisement, say, may want to open an app that nobody has asked for. The view may try to load that: it costs the
 * page nothing. Only iPhones tell of frames, and ask again for what is to have a window of its own.
 */
const isUntappedFrame = ({ isTopFrame, navigationType }: PageRequest): boolean =>
  isTopFrame === false && navigationType !== 'click';

/**
 * Leaves a link into another app, such as a bank's, to the phone. Without that app, nothing happens, nor with a link into this
 * one: by that, any page could have done without a tap what only trusted ones may ask for.
 */
function leavesToPhone(request: PageRequest): boolean {
  if (!leavesWeb(request.url) || isUntappedFrame(request)) return false;
  if (!leadsIntoThisApp(request.url)) quietly(() => openUrl(request.url));
  return true;
}

/**
 * Shows a web page; `injectedJavaScript` runs in it after each load. It learns neither where the shopper is nor gets
 * camera and microphone, unless `geolocationEnabled` and `mediaCapturePermissionGrantType` say so. Android obeys the
 * second because of `native/patches/webView.js`; an iPhone asks the shopper for the place itself.
 */
export const WebView = (props: WebViewProps & { ref?: Ref<WebViewHandle> }) => (
  <LastingWebView
    // Android would load a page's new window where nobody sees it. An iPhone takes the same view for it.
    setSupportMultipleWindows={false}
    geolocationEnabled={false}
    mediaCapturePermissionGrantType="deny"
    {...props}
    onShouldStartLoadWithRequest={(request) =>
      (props.onShouldStartLoadWithRequest?.(request) ?? true) && !leavesToPhone(request)
    }
  />
);

/** Whether the app hears that a page could not be loaded. */
export const hearsOfFailures = true;
