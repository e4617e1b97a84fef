import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { ReloadView } from '@plovista/app/ui/ReloadView';
import { webViewHandleOnMessage } from '@plovista/app/webview/messages';
import { webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { valueAt } from '@plovista/core/dataSources/values';
import { useFresh } from '@plovista/core/hooks/drawing';
import { isLoggedIn } from '@plovista/core/services/user';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { hearsOfFailures, type WebViewHandle, type WebViewProps } from '@plovista/platform/webView';
import { bridgeScript } from '@plovista/ui/webview/bridgeScript';
import { isInSight, LoadingWebView } from '@plovista/ui/webview/LoadingWebView';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { checkoutScript } from './checkoutScript';
import { isHomePage } from './isHomePage';
import { checkoutAddress } from './merchantInfo';
import { holder } from './settings';
import { useCheckoutRequests } from './useCheckoutRequests';
import { useMerchantInfo } from './useMerchantInfo';
import { usePageSignals } from './usePageSignals';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The service's own login, which a page or a plug-in from elsewhere stores. */
    kwikpass_core_token?: string;
  }
}

const noAction: OnAction = async () => undefined;

const pathOf = (url: string) => url.split('?')[0];

/** The one-click checkout, a web page that reports to the app what the shopper does in it. */
export function GoKwikCheckout({ blockData, onAction = noAction }: BlockViewProps) {
  const webview = useRef<WebViewHandle>(null);
  const canGoBack = useRef(false);
  /** Where the page says that it is. */
  const address = useRef<string>(undefined);
  const [loading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);
  const navigation = useContext(NavigationContext);
  const isInFront = () => navigation?.isFocused() !== false;
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();

  const cartId = String(valueAt(blockData, 'cartId') ?? '');
  const { orderCompleted, isHeard, request } = useCheckoutRequests({ cartId, onAction, isInFront });

  /** The page has its own way back, so a phone's screen has a header only in its absence. */
  const showFailure = (isShown: boolean) => {
    if (isShown) isHeard.current = false;
    setFailed(isShown);
    navigation?.setOptions({ headerShown: isShown || !hearsOfFailures });
  };

  const info = useMerchantInfo(cartId, showFailure);
  const environment = useFresh(() => holder.settings?.environment);
  const coreToken = useAppStorage((state) => isLoggedIn(state) && state.kwikpass_core_token);
  const uri = checkoutAddress(info, environment, coreToken);
  usePageSignals({ webview, isHeard, orderCompleted, canGoBack, isInFront, onAction });

  const leaveAtHome = (url: string) => {
    const isDone = holder.settings?.disable_opening_home !== true && isHomePage(url);
    if (isDone && isInFront()) void onAction({ action: 'GO_TO_HOME' });
  };
  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = (page) => {
    // iPhones ask for every frame within the page too.
    const isPage = page.isTopFrame !== false;
    if (isPage) leaveAtHome(page.url);
    if (webViewCanHandleCurrentUrl(page, onAction, {}, { webViewRef: webview })) return false;
    if (isPage) canGoBack.current = page.canGoBack;
    return true;
  };

  const reload = () => {
    showFailure(false);
    setLoading(true);
    webview.current?.reload();
  };

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <LoadingWebView
        ref={webview}
        page={{ uri }}
        isBarVisible={false}
        startInLoadingState={false}
        injectedJavaScript={bridgeScript + checkoutScript}
        onShouldStartLoadWithRequest={mayLoad}
        onNavigationStateChange={(page) => {
          address.current = page.url;
          canGoBack.current = page.canGoBack;
          leaveAtHome(page.url);
        }}
        onMessage={(event) =>
          webViewHandleOnMessage(event, { onAction: request, url: address.current, source: { uri } })
        }
        onLoadStart={() => {
          isHeard.current = false;
          setLoading(true);
          if (hasFailed) showFailure(false);
        }}
        onLoadProgress={({ nativeEvent }) => {
          if (isInSight(nativeEvent.progress)) setLoading(false);
        }}
        onLoadEnd={() => setLoading(false)}
        // What is shown below covers the page, and is the only word of a failure.
        renderError={() => <></>}
        onLate={showFailure}
        onError={() => showFailure(true)}
        onHttpError={({ nativeEvent }) => {
          // A bank's page that it has led to says for itself what went wrong.
          if (pathOf(nativeEvent.url) === pathOf(uri)) showFailure(true);
        }}
      />
      {loading && !hasFailed ? (
        <View style={styles.cover} pointerEvents="none">
          <ActivityIndicator size="large" color="#1B1B1B" accessibilityLabel={translate('Loading')} />
        </View>
      ) : null}
      {hasFailed ? (
        <View style={[styles.cover, styles.screen]}>
          <ReloadView onReload={reload} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#FFFFFF' },
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
