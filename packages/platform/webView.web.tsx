import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { randomUuid } from './uuid';
import type { WebViewHandle, WebViewProps } from './webView';

/**
 * In a frame, this is what the native view gives every page to talk to the app with. The key tells markup of the app
 * from a page that it has led to.
 */
const channel = (key: string) =>
  `window.ReactNativeWebView = { postMessage: (message) => parent.postMessage({ key: '${key}', message }, '*') };`;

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

/** One that names no site would have a browser show this app within itself. */
const siteAddress = (uri = '') => (/^[a-z][a-z\d+.-]*:/i.test(uri) ? uri : undefined);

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
export function WebView({ ref, ...props }: WebViewProps & { ref?: Ref<WebViewHandle> }) {
  const { source, injectedJavaScript = '', geolocationEnabled, style } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  const [key] = useState(randomUuid);
  const uri = source && 'uri' in source ? siteAddress(source.uri) : undefined;
  const html = source && 'html' in source ? source.html : undefined;
  const isMarkup = html !== undefined;

  const content = uri ?? html;
  /** The content that the app has been told the address of. */
  const placed = useRef<string>(undefined);
  const place = (event: object) => {
    placed.current = content;
    props.onNavigationStateChange?.(event as never);
  };

  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    const message = isMarkup ? data?.key === key && data.message : data;
    if (sender !== frame.current?.contentWindow || typeof message !== 'string') return;
    const address = addressIn(message, origin);
    if (address) place(placeAt(address));
    const url = origin === 'null' || isMarkup ? 'about:blank' : `${origin}/`;
    (props.onMessage as Handler | undefined)?.({ nativeEvent: { data: message, url } });
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  useImperativeHandle(ref, () => ({
    goBack: () => {},
    reload: () => frame.current?.setAttribute('src', frame.current.src),
    stopLoading: () => {},
    injectJavaScript: () => {},
    postMessage: (message) => frame.current?.contentWindow?.postMessage(message, '*'),
  }));

  return (
    <View style={[styles.view, style]}>
      <iframe
        ref={frame}
        title="Web page"
        style={frameStyle}
        allow={geolocationEnabled ? 'geolocation' : undefined}
        // Markup of the app runs apart from the app's own origin.
        sandbox={`allow-scripts allow-forms allow-popups${isMarkup ? '' : ' allow-same-origin'}`}
        src={uri}
        srcDoc={
          isMarkup
            ? `<script>${channel(key)}</script>${html}<script>${injectedJavaScript}</script>`
            : undefined
        }
        onLoad={() => {
          if (placed.current !== content) place(placeAt(uri));
          (props.onLoadEnd as Handler | undefined)?.({ nativeEvent: placeAt(uri) });
        }}
      />
    </View>
  );
}

/** A frame loads a browser's or a server's page about the failure like any other. */
export const hearsOfFailures = false;

const styles = StyleSheet.create({ view: { flex: 1, overflow: 'hidden' } });
