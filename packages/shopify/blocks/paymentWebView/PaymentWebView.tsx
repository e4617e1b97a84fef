import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { type WebViewMessageEvent, webViewHandleOnMessage } from '@plovista/app/webview/messages';
import { leadsToPage, webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { logError } from '@plovista/core/log/developerLog';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isOne, isTrue } from '@plovista/core/switches';
import type { UnknownRecord } from '@plovista/core/types';
import { originOf } from '@plovista/platform/originOf';
import type { WebViewHandle, WebViewProps } from '@plovista/platform/webView';
import { LoadingWebView } from '@plovista/ui/webview/LoadingWebView';
import { actionForAddresses, useWebViewSource } from '@plovista/ui/webview/useWebViewSource';
import type { WebViewAttributes } from '@plovista/ui/webview/webViewAttributes';
import { useEffect, useRef, useState } from 'react';
import { isThankYouPage } from '../../data/cart/cartSettings';
import { checkoutScript } from './checkoutScript';
import { useCheckoutBack } from './useCheckoutBack';

type PaymentAttributes = Pick<
  WebViewAttributes,
  | 'source'
  | 'urlListener'
  | 'navigationFilter'
  | 'redirectURL'
  | 'redirectAction'
  | 'preHtml'
  | 'postHtml'
  | 'injectedJavaScript'
  | 'userAgent'
  | 'height'
  | 'backButtonIconName'
  | 'svgXml'
  | 'svgIcon'
>;

const noAction: OnAction = async () => undefined;

/** The address that the page says it has come to. A frame of somebody else's within the page can say anything. */
function readAddress({ data = '', url }: WebViewMessageEvent['nativeEvent'], pageUrl?: string) {
  try {
    const message = JSON.parse(data) as UnknownRecord | null;
    if (message?.type !== 'urlChange') return undefined;
    const address = String(message.url);
    const origin = originOf(address);
    return origin && origin === originOf(url) && origin === originOf(pageUrl) ? address : undefined;
  } catch (error) {
    logError('A page of the checkout sent no JSON', error);
    return undefined;
  }
}

/** The shop's web checkout. Its page description hears of every address that the checkout comes to. */
export function PaymentWebView({ attributes, onAction = noAction }: BlockViewProps<PaymentAttributes>) {
  const webview = useRef<WebViewHandle>(null);
  const currentUrl = useRef<string>(undefined);
  const [isBarVisible, setLoadingBarVisibility] = useState(true);
  const [canGoBack, setCanGoBack] = useState(false);
  const [isOrdered, setIsOrdered] = useState(false);
  const { page, source, script } = useWebViewSource(attributes, onAction);
  useCheckoutBack(attributes, { webview, canGoBack, isOrdered, onAction });

  const { urlListener, navigationFilter, userAgent, height } = attributes;

  // Told at once: of two addresses in quick succession, the first may be the one that completes the order.
  const visit = (url: string) => {
    if (url === currentUrl.current) return;
    currentUrl.current = url;
    urlListener?.(url, actionForAddresses(source, onAction), webview.current);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the listener hears once that there is no address yet
  useEffect(() => visit(''), []);

  /** Whether it is the page after an order, from which nothing leads back. */
  const noteOrder = (url: string) => {
    const isEnd = isThankYouPage(url);
    if (isEnd) {
      setIsOrdered(true);
      setCanGoBack(false);
    }
    return isEnd;
  };
  const follow = (event: { url: string; canGoBack?: boolean }) => {
    if (!noteOrder(event.url)) setCanGoBack(event.canGoBack === true);
    visit(event.url);
    navigationFilter?.(event, onAction);
  };

  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = (request) => {
    const isPage = leadsToPage(request);
    if (isPage) noteOrder(request.url);
    const extra = { webViewRef: webview, setLoadingBarVisibility };
    if (webViewCanHandleCurrentUrl(request, onAction, {}, extra)) return false;
    if (isPage) follow(request);
    else navigationFilter?.(request, onAction);
    return true;
  };

  const settings = useExtensionSettings('shopify') ?? {};
  const isBridgeOff = isTrue(settings.disable_webview_event_handling);

  const onMessage = (event: WebViewMessageEvent) => {
    const address = readAddress(event.nativeEvent, currentUrl.current);
    if (address) {
      noteOrder(address);
      visit(address);
    }
    if (isBridgeOff) return;
    webViewHandleOnMessage(event, { onAction, url: currentUrl.current, source });
  };

  return (
    <LoadingWebView
      ref={webview}
      page={page}
      height={height}
      isBarVisible={isBarVisible}
      injectedJavaScript={checkoutScript(script)}
      userAgent={userAgent}
      setSupportMultipleWindows={settings.disable_multi_window_payemnt_webview !== true}
      incognito={isOne(settings.useIncognitoMode)}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={(event) => {
        if (event.url) follow(event);
      }}
      onMessage={onMessage}
    />
  );
}
