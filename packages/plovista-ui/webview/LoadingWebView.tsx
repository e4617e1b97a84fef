import { ReloadView } from '@plovista/app/ui/ReloadView';
import { WebView, type WebViewHandle, type WebViewProps } from '@plovista/platform/webView';
import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewPage } from './webViewAttributes';

interface LoadingWebViewProps extends Omit<WebViewProps, 'ref' | 'source' | 'children'> {
  ref?: Ref<WebViewHandle>;
  /** Nothing is shown until it has an address or markup. */
  page: WebViewPage;
  /** Fills the screen when absent. */
  height?: number | string;
  isBarVisible?: boolean;
  barColor?: string;
  /** Hears in place of the shopper that the page does not come, and that it has come after all. */
  onLate?: (isLate: boolean) => void;
  /** Lies over the page, but not over the word that it does not come. */
  children?: ReactNode;
}

/** Milliseconds until the shopper is told that a page does not come. It may still do so. */
const patience = 20_000;

/** Phones begin with a tenth. With more, something of the page shows, though its last picture may be long in coming. */
export const isInSight = (progress: number): boolean => progress > 0.2;

/** A web page that can do what it can in a browser, below a bar that tells how far it has loaded. */
export function LoadingWebView({
  ref,
  page,
  height,
  isBarVisible = true,
  barColor = '#ff8300',
  onLate,
  onLoadStart,
  onLoadProgress,
  onLoadEnd,
  onError,
  onHttpError,
  onMessage,
  children,
  ...webViewProps
}: LoadingWebViewProps) {
  const [progress, setProgress] = useState(0);
  const [hasLoaded, setHasLoaded] = useState(false);
  const [isLate, setLate] = useState(false);
  /** Whoever has a page loaded again after a failure waits for it anew. */
  const [starts, countStart] = useReducer((count: number) => count + 1, 0);
  /** What has come once is never covered again, nor what shows already while the rest is on its way. */
  const [hasCome, setHasCome] = useState(false);
  const view = useRef<WebViewHandle>(null);
  const hasPage = Boolean(page.uri || page.html);
  const tell = useEffectEvent((isNow: boolean) => {
    if (isNow === isLate) return;
    setLate(isNow);
    onLate?.(isNow);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each start has the whole time
  useEffect(() => {
    if (hasCome) return tell(false);
    if (!hasPage || isLate) return;
    const timer = setTimeout(() => tell(true), patience);
    return () => clearTimeout(timer);
  }, [hasPage, hasCome, isLate, starts]);
  const waitAnew = () => {
    setHasCome(false);
    setLate(false);
    countStart();
  };
  const reload = () => {
    waitAnew();
    view.current?.reload();
  };
  // The view may come later than this one.
  useImperativeHandle(ref, () => (view.current && { ...view.current, reload }) as WebViewHandle);
  return (
    <View style={height ? { height: Number.parseInt(String(height), 10) } : { flex: 1 }}>
      {hasLoaded || !isBarVisible ? null : (
        <View style={{ height: 3, width: `${progress * 100}%`, backgroundColor: barColor }} />
      )}
      {hasPage ? (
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
          // The library's own cover would lie over the page until its last picture has come.
          renderLoading={hasCome ? () => <></> : undefined}
          // Android draws a web view at full opacity over the screens that slide above it.
          style={{ opacity: 0.99 }}
          onLoadStart={(event) => {
            setHasLoaded(false);
            setLate(false);
            countStart();
            onLoadStart?.(event);
          }}
          onLoadProgress={(event) => {
            setProgress(event.nativeEvent.progress);
            if (isInSight(event.nativeEvent.progress)) setHasCome(true);
            onLoadProgress?.(event);
          }}
          onLoadEnd={(event) => {
            setHasLoaded(true);
            // It ends with an error, too, and has not come then.
            if (!('code' in event.nativeEvent)) setHasCome(true);
            onLoadEnd?.(event);
          }}
          // Whoever hears of a failure is not told that the page has come after all.
          onError={(event) => {
            setLate(false);
            // Android tells of the end before it tells that it was a failure.
            setHasCome(false);
            onError?.(event);
          }}
          onHttpError={(event) => {
            setLate(false);
            onHttpError?.(event);
          }}
          onContentProcessDidTerminate={waitAnew}
          // A browser tells of a page only once the last of its pictures has come.
          onMessage={(event) => {
            setHasCome(true);
            onMessage?.(event);
          }}
          renderError={() => (
            <View style={StyleSheet.absoluteFill}>
              <ReloadView onReload={reload} />
            </View>
          )}
          {...webViewProps}
        />
      ) : null}
      {children}
      {isLate && !onLate ? (
        <View style={styles.cover}>
          <ReloadView onReload={reload} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, backgroundColor: '#FFFFFF' },
});
