import { useRef } from 'react';
import { Platform } from 'react-native';
import type { WebViewProps } from 'react-native-webview';

type LoadEvents = Pick<WebViewProps, 'onLoadStart' | 'onLoadEnd' | 'onHttpError'>;
type HttpError = Parameters<NonNullable<WebViewProps['onHttpError']>>[0];

/**
 * Tells of a page's load on Android as iPhones do. Android tells of a start also when a page has only changed its address,
 * or shows a failure, and of no end then. It tells of a server's refusal before the start of the page that says so.
 */
export function useLoadEvents({ onLoadStart, onLoadEnd, onHttpError }: LoadEvents): LoadEvents {
  const refusal = useRef<HttpError>(undefined);
  if (Platform.OS !== 'android') return { onLoadStart, onLoadEnd, onHttpError };
  const tellRefusal = () => {
    const event = refusal.current;
    refusal.current = undefined;
    if (event) onHttpError?.(event);
  };
  return {
    onLoadStart(event) {
      if (event.nativeEvent.loading) onLoadStart?.(event);
      tellRefusal();
    },
    onLoadEnd(event) {
      tellRefusal();
      onLoadEnd?.(event);
    },
    onHttpError(event) {
      event.persist();
      refusal.current = event;
    },
  };
}
