import { forwardRef, useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { WebViewHandle, WebViewProps } from './webView';

/** In a frame, this is what the native view gives every page to talk to the app with. */
const channel = `window.ReactNativeWebView = { postMessage: (message) => parent.postMessage(message, '*') };`;

const frameStyle = { border: 0, width: '100%', height: '100%' };

type Handler = (event: { nativeEvent: object }) => void;

/** Where a page says that it has come to, which it can tell of its own origin only. */
function addressIn(message: string, origin: string): string | undefined {
  try {
    const { type, url } = JSON.parse(message) as { type?: unknown; url?: unknown };
    return type === 'urlChange' && new URL(String(url)).origin === origin ? String(url) : undefined;
  } catch {
    return undefined;
  }
}

const placeAt = (url = 'about:blank') => ({
  url,
  canGoBack: false,
  canGoForward: false,
  loading: false,
  title: '',
});

/**
 * A framed page. The browser lets nobody look into a page of another origin: its messages arrive with the origin it
 * has at that moment, but scripts run only in markup that the app supplies. Once the page has gone on, only its own
 * message of the type "urlChange" tells where to.
 */
export const WebView = forwardRef<WebViewHandle, WebViewProps>(function WebView(props, ref) {
  const { source, injectedJavaScript = '', style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const latest = useRef(props);
  useEffect(() => {
    latest.current = props;
  });

  const uri = source && 'uri' in source ? source.uri : undefined;
  const html = source && 'html' in source ? source.html : undefined;
  const tell = (name: 'onLoadStart' | 'onLoadEnd' | 'onNavigationStateChange', event: object) =>
    name === 'onNavigationStateChange'
      ? latest.current.onNavigationStateChange?.(event as never)
      : (latest.current[name] as Handler | undefined)?.({ nativeEvent: event });

  const content = uri ?? html;
  /** The content that the app has been told the address of. */
  const placed = useRef<string>(undefined);

  useEffect(() => {
    const onMessage = ({ source: sender, origin, data }: MessageEvent) => {
      if (sender !== frame.current?.contentWindow || typeof data !== 'string') return;
      const address = addressIn(data, origin);
      if (address) {
        placed.current = content;
        latest.current.onNavigationStateChange?.(placeAt(address) as never);
      }
      const url = origin === 'null' || html !== undefined ? 'about:blank' : `${origin}/`;
      (latest.current.onMessage as Handler | undefined)?.({ nativeEvent: { data, url } });
    };
    window.addEventListener('message', onMessage);
    return () => window.removeEventListener('message', onMessage);
  }, [content, html]);

  const post = (message: string) => frame.current?.contentWindow?.postMessage(message, '*');
  useImperativeHandle(ref, () => ({
    goBack: () => {},
    reload: () => frame.current?.setAttribute('src', frame.current.src),
    injectJavaScript: () => {},
    postMessage: post,
  }));

  return (
    <View style={[styles.view, style]}>
      <iframe
        ref={frame}
        title="Web page"
        style={frameStyle}
        // Markup of the app runs apart from the app's own origin.
        sandbox={`allow-scripts allow-forms allow-popups${html === undefined ? ' allow-same-origin' : ''}`}
        src={uri}
        srcDoc={
          html === undefined
            ? undefined
            : `<script>${channel}</script>${html}<script>${injectedJavaScript}</script>`
        }
        onLoad={() => {
          if (placed.current !== content) tell('onNavigationStateChange', placeAt(uri));
          placed.current = content;
          tell('onLoadEnd', placeAt(uri));
        }}
      />
    </View>
  );
});

const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
