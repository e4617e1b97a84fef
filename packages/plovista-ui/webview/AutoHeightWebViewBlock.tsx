import { WebView, type WebViewProps } from '@plovista/platform/webView';
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import type { WebViewPage } from './webViewAttributes';

/** Tells the height of what the page holds, now and whenever it changes. */
const measure = `
(function () {
  var viewport = document.createElement('meta');
  viewport.name = 'viewport';
  viewport.content = 'width=device-width, user-scalable=no';
  document.head.appendChild(viewport);
  var tell = function () {
    window.ReactNativeWebView.postMessage(String(document.documentElement.scrollHeight));
  };
  new ResizeObserver(tell).observe(document.body);
  tell();
})();
true;
`;

/** A web view as high as its page. The page's messages tell its height, and nothing else. */
export function AutoHeightWebViewBlock({ attributes }: { attributes: { source?: WebViewPage } }) {
  const { width } = useWindowDimensions();
  const [height, setHeight] = useState(0);
  const { source } = attributes;
  if (!source?.uri && !source?.html) return null;
  return (
    <View style={{ width: width - 15, marginTop: 35, height }}>
      <WebView
        source={source as WebViewProps['source']}
        injectedJavaScript={measure}
        scrollEnabled={false}
        scalesPageToFit
        onMessage={({ nativeEvent }) => {
          const told = Number(nativeEvent.data);
          if (told > 0) setHeight(told);
        }}
      />
    </View>
  );
}
