import { leavePage } from '@plovista/app/actions/leavePage';
import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { webViewHandleOnMessage } from '@plovista/app/webview/messages';
import { trustOf } from '@plovista/app/webview/trust';
import { leadsToPage, webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { logError } from '@plovista/core/log/developerLog';
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOne } from '@plovista/core/switches';
import { toList } from '@plovista/core/template/toList';
import { leavesWeb } from '@plovista/platform/links';
import type { WebViewHandle, WebViewProps } from '@plovista/platform/webView';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AutoHeightWebViewBlock } from './AutoHeightWebViewBlock';
import { bridgeScript } from './bridgeScript';
import { LoadingWebView } from './LoadingWebView';
import { useWebViewBack } from './useWebViewBack';
import { useWebViewPermissions } from './useWebViewPermissions';
import { actionForAddresses, useWebViewSource } from './useWebViewSource';
import type { NavigationEvent, PageHistory, WebViewAttributes } from './webViewAttributes';

/** A pattern that can't be read fits nothing. */
const fits = (url: string) => (pattern: string) => {
  try {
    return new RegExp(pattern).test(url);
  } catch (error) {
    logError('A web view has a bad pattern to leave by', error);
    return false;
  }
};

interface PlovistaWebViewProps extends Pick<BlockViewProps<WebViewAttributes>, 'attributes' | 'onAction'> {
  /** Sound and film wait for a tap, as phones have it where this is not given. */
  mediaWaits?: boolean;
}

/** A web page inside the app, which can ask the app for actions and leave certain addresses to it. */
export function PlovistaWebView({ attributes, onAction, mediaWaits }: PlovistaWebViewProps) {
  const webview = useRef<WebViewHandle>(null);
  const hasExited = useRef(false);
  /** Known at once, while the state waits for the next draw. */
  const lastUrl = useRef('');
  const [history, setHistory] = useState<PageHistory>({
    canGoBack: false,
    canGoForward: false,
    currentUrl: '',
  });
  const { page, source, script } = useWebViewSource(attributes, onAction);
  const rights = useWebViewPermissions(attributes);
  const { disable_webview_hardaware_accelaration: withoutAcceleration } =
    useExtensionSettings('app-settings') ?? {};
  useWebViewBack(attributes, history, webview, onAction);

  const { urlListener, navigationFilter, userAgent, height } = attributes;
  const { currentUrl } = history;
  const tellUrl = useEffectEvent(
    (url: string) => void urlListener?.(url, actionForAddresses(source, onAction), webview.current),
  );
  useEffect(() => tellUrl(currentUrl), [currentUrl]);

  if (attributes.autoHeight) return <AutoHeightWebViewBlock attributes={{ source: page }} />;

  const act: OnAction = onAction ?? (async () => undefined);
  const follow = (event: NavigationEvent) => {
    const { canGoBack = false, canGoForward = false, url } = event;
    lastUrl.current = url;
    setHistory({ canGoBack, canGoForward, currentUrl: url });
  };

  const leaveAt = (url: string): boolean => {
    if (hasExited.current || !toList(attributes.exitFrameRegexList).some(fits(url))) return false;
    hasExited.current = true;
    void act(leavePage);
    return true;
  };

  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = (request) => {
    const options = { deniedPatterns: toList(attributes.deniedPatterns) };
    if (webViewCanHandleCurrentUrl(request, act, options, { webViewRef: webview })) return false;
    if (leadsToPage(request)) follow(request);
    navigationFilter?.(request, onAction);
    // The view never comes to such an address.
    return request.isTopFrame === false || !leavesWeb(request.url) || !leaveAt(request.url);
  };

  const onNavigation = (event: NavigationEvent) => {
    if (!event.url) return;
    follow(event);
    leaveAt(event.url);
    navigationFilter?.(event, onAction);
  };

  // The rights are those of the page that the description names, not of one that it leads to.
  const isNamed = trustOf(currentUrl || page.uri, source) !== 'nothing';
  const origins = toList(attributes.originWhitelist);
  return (
    <LoadingWebView
      ref={webview}
      page={page}
      height={height}
      injectedJavaScript={script || bridgeScript}
      originWhitelist={origins.length > 0 ? origins : ['*']}
      userAgent={userAgent}
      geolocationEnabled={isNamed && rights.location}
      mediaCapturePermissionGrantType={isNamed && rights.capture ? 'prompt' : 'deny'}
      mediaPlaybackRequiresUserAction={mediaWaits}
      androidLayerType={isTrueOrOne(withoutAcceleration) ? 'software' : 'none'}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={onNavigation}
      onMessage={(event) => webViewHandleOnMessage(event, { onAction: act, url: lastUrl.current, source })}
    />
  );
}
