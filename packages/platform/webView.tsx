import { forwardRef } from 'react';
import { WebView as NativeWebView, type WebViewProps } from 'react-native-webview';

export type { WebViewProps } from 'react-native-webview';

/** What a screen can ask of a web view that it shows. */
export interface WebViewHandle {
  goBack(): void;
  reload(): void;
  stopLoading(): void;
  injectJavaScript(script: string): void;
  postMessage(message: string): void;
}

/**
 * Shows a web page; `injectedJavaScript` runs in it after each load. It learns neither where the shopper is nor gets
 * camera and microphone, unless `geolocationEnabled` and `mediaCapturePermissionGrantType` say so. Android obeys the
 * second because of `native/patchWebView.js`; an iPhone asks the shopper for the place itself.
 */
export const WebView = forwardRef<WebViewHandle, WebViewProps>((props, ref) => (
  <NativeWebView
    geolocationEnabled={false}
    mediaCapturePermissionGrantType="deny"
    {...props}
    ref={ref as React.Ref<NativeWebView>}
  />
));

/** Whether the app hears that a page could not be loaded. */
export const hearsOfFailures = true;
