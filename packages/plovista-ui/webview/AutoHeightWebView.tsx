import { WebView, type WebViewHandle, type WebViewProps } from '@plovista/platform/webView';
import { type Ref, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

/** Tells the height of what the page holds, now and whenever it changes. */
const measure = `
(function () {
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, user-scalable=no';
  document.head.appendChild(viewport);
  var tell = function () {
    var height = document.documentElement.scrollHeight;
    // A page that is lower than its view is as high as that. Its body is not.
    if (height <= window.innerHeight) {
      var body = window.getComputedStyle(document.body);
      height = document.body.scrollHeight + parseFloat(body.marginTop) + parseFloat(body.marginBottom);
    }
    window.ReactNativeWebView.postMessage(String(Math.ceil(height)));
  };
  new ResizeObserver(tell).observe(document.body);
  tell();
})();
true;
`;

export interface AutoHeightWebViewProps extends WebViewProps {
  ref?: Ref<WebViewHandle>;
  /** By default that of the window. */
  width?: number;
  /** How high it is until the page has told its height. */
  defaultHeight?: number;
  /** False leaves it so. */
  autoHeight?: boolean;
}

/** A web view as high as its page. The page's messages tell its height, and nothing else. */
export function AutoHeightWebView({
  width,
  defaultHeight = 0,
  autoHeight = true,
  style,
  ...webView
}: AutoHeightWebViewProps) {
  const window = useWindowDimensions();
  const [told, setTold] = useState<number>();
  const height = (autoHeight && told) || defaultHeight;
  return (
    <View style={[{ width: width ?? window.width, height }, style]}>
      <WebView
        injectedJavaScript={measure}
        scrollEnabled={false}
        onMessage={({ nativeEvent }) => {
          const pageHeight = Number(nativeEvent.data);
          if (pageHeight > 0) setTold(pageHeight);
        }}
        {...webView}
      />
    </View>
  );
}
