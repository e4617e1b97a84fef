import { ReloadView } from '@plovista/app/ui/ReloadView';
import { WebView, type WebViewHandle, type WebViewProps } from '@plovista/platform/webView';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewPage } from './webViewAttributes';

interface LoadingWebViewProps extends Omit<WebViewProps, 'ref' | 'source'> {
  ref?: Ref<WebViewHandle>;
  /** Nothing is shown until it has an address or markup. */
  page: WebViewPage;
  /** Fills the screen when absent. */
  height?: number | string;
  isBarVisible?: boolean;
  barColor?: string;
}

/** A web page that can do what it can in a browser, below a bar that tells how far it has loaded. */
export function LoadingWebView({
  ref,
  page,
  height,
  isBarVisible = true,
  barColor = '#ff8300',
  ...webViewProps
}: LoadingWebViewProps) {
  const [progress, setProgress] = useState(0);
  const [hasLoaded, setHasLoaded] = useState(false);
  const view = useRef<WebViewHandle>(null);
  // The view may come later than this one.
  useImperativeHandle(ref, () => view.current as WebViewHandle);
  return (
    <View style={height ? { height: Number.parseInt(String(height), 10) } : { flex: 1 }}>
      {hasLoaded || !isBarVisible ? null : (
        <View style={{ height: 3, width: `${progress * 100}%`, backgroundColor: barColor }} />
      )}
      {page.uri || page.html ? (
        <WebView
          ref={view}
          source={page as WebViewProps['source']}
          originWhitelist={['*']}
          javaScriptEnabled
          domStorageEnabled
          cacheEnabled
          sharedCookiesEnabled
          allowsInlineMediaPlayback
          automaticallyAdjustContentInsets
          showsVerticalScrollIndicator={false}
          startInLoadingState
          // Android draws a web view at full opacity over the screens that slide above it.
          style={{ opacity: 0.99 }}
          onLoadStart={() => setHasLoaded(false)}
          onLoadProgress={({ nativeEvent }) => setProgress(nativeEvent.progress)}
          onLoadEnd={() => setHasLoaded(true)}
          renderError={() => (
            <View style={StyleSheet.absoluteFill}>
              <ReloadView onReload={() => view.current?.reload()} />
            </View>
          )}
          {...webViewProps}
        />
      ) : null}
    </View>
  );
}
