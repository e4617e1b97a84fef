import { handleAction } from '@plovista/app/actions/handleAction';
import { trustOf } from '@plovista/app/webview/trust';
import { openUrl } from '@plovista/platform/links';
import { shop } from '@plovista/platform/shop';
import { LoadingWebView } from '@plovista/ui/webview/LoadingWebView';
import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { settings } from '../settings';
import { CustomiserLoadingTips, type LoadingConfig } from './CustomiserLoadingTips';
import type { CustomiserEvent } from './customiserMessage';

export interface CustomiserWebViewProps {
  uri: string;
  onMessage?: (event: CustomiserEvent) => void;
  loadingConfig?: LoadingConfig;
  /** Tells whether the page stands there and can be left by its own controls. */
  onReady?: (isReady: boolean) => void;
  onFail?: (description: unknown) => void;
}

const chat = /^(https:\/\/(wa\.me|api\.whatsapp\.com)\/|whatsapp:)/i;
const storesPage = `${shop.retailer.webOrigin}/pages/stores`;

/** Leaves to the app and to other apps what is theirs. */
function mayLoad({ url }: { url: string }): boolean {
  if (chat.test(url)) {
    openUrl(url).catch((error) => console.log('Failed to open URL:', error));
    return false;
  }
  if (url.startsWith(storesPage)) {
    void handleAction({ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' });
    return false;
  }
  return true;
}

/** The retailer's customiser page. What other pages post that it has led to does not count. */
export function CustomiserWebView({
  uri,
  onMessage,
  loadingConfig,
  onReady,
  onFail,
}: CustomiserWebViewProps) {
  const [isLoading, setLoading] = useState(true);
  const address = useRef(uri);
  const hasFailed = useRef(false);
  // The next page starts to load once this one has gone.
  useEffect(() => () => onReady?.(false), [onReady]);

  const receive = (event: CustomiserEvent) => {
    if (trustOf(event.nativeEvent.url, { uri }, address.current) === 'nothing') return;
    // It can be used before its last picture is there.
    onReady?.(true);
    onMessage?.(event);
  };
  const start = () => {
    hasFailed.current = false;
    setLoading(true);
    onReady?.(false);
  };
  const fail = (description: unknown) => {
    hasFailed.current = true;
    console.log('WebView error: ', description);
    onReady?.(false);
    onFail?.(description);
  };
  const end = () => {
    setLoading(false);
    onReady?.(!hasFailed.current);
  };

  // The one shows for the first page alone, the other at each that the shopper comes to.
  const isFirstOnly = settings.custom_picario_animation_enable === true;
  const [hasLoaded, setLoaded] = useState(false);
  const tips = <CustomiserLoadingTips loadingConfig={loadingConfig} />;
  return (
    <View style={{ flex: 1 }}>
      <LoadingWebView
        page={{ uri }}
        barColor="#3B78E7"
        allowsInlineMediaPlayback
        allowsFullscreenVideo
        mediaPlaybackRequiresUserAction={false}
        onShouldStartLoadWithRequest={mayLoad}
        onNavigationStateChange={({ url }) => {
          address.current = url;
        }}
        onMessage={receive}
        onLoadStart={start}
        onLoadEnd={() => {
          end();
          setLoaded(true);
        }}
        onError={({ nativeEvent }) => fail(nativeEvent.description)}
        onHttpError={({ nativeEvent }) => fail(nativeEvent.statusCode)}
      >
        {isFirstOnly ? !hasLoaded && loadingConfig && tips : isLoading && tips}
      </LoadingWebView>
    </View>
  );
}
