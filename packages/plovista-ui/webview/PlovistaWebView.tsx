import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { webViewHandleOnMessage } from '@plovista/app/webview/messages';
import { webViewCanHandleCurrentUrl } from '@plovista/app/webview/urlRules';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { useExtensionConfig, useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOne } from '@plovista/core/switches';
import { type ListAttribute, toList } from '@plovista/core/template/toList';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { askForLocation } from '@plovista/platform/location';
import type { WebViewHandle, WebViewProps } from '@plovista/platform/webView';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AutoHeightWebViewBlock } from './AutoHeightWebViewBlock';
import { bridgeScript } from './bridgeScript';
import { LoadingWebView } from './LoadingWebView';
import type { BackIcon } from './useHeaderBack';
import { type PageHistory, useWebViewBack, type WebViewBackContext } from './useWebViewBack';
import { useWebViewSource, type WebViewPage } from './useWebViewSource';

type NavigationEvent = { url: string; canGoBack?: boolean; canGoForward?: boolean };

export interface WebViewAttributes extends UnknownRecord, BackIcon {
  source?: WebViewPage | string;
  preHtml?: string;
  postHtml?: string;
  redirectURL?: unknown;
  redirectAction?: ActionRecord;
  /** Takes the place of the page bridge. */
  injectedJavaScript?: string;
  /** Ids of URL rules that this view does not apply. */
  deniedPatterns?: ListAttribute<string>;
  originWhitelist?: ListAttribute<string>;
  /** The first address that fits one of them leaves the screen. */
  exitFrameRegexList?: ListAttribute<string>;
  navigationFilter?: (event: NavigationEvent, onAction?: OnAction) => void;
  urlListener?: (url: string, onAction: OnAction | undefined, webview: WebViewHandle | null) => void;
  getOnBackButtonPressFunction?: (context: WebViewBackContext) => (() => unknown) | undefined;
  permissionsRequired?: ListAttribute<{ value?: string }>;
  userAgent?: string;
  height?: number | string;
  autoHeight?: unknown;
}

/** A pattern that can't be read fits nothing. */
const fits = (url: string) => (pattern: string) => {
  try {
    return new RegExp(pattern).test(url);
  } catch (error) {
    logError('A web view has a bad pattern to leave by', error);
    return false;
  }
};

/** The shop declares which permissions its pages may use; the view asks for those that this page needs. */
function usePermissions({ source, permissionsRequired }: WebViewAttributes): boolean {
  const needed = toList(permissionsRequired);
  const url = typeof source === 'object' ? source.uri : undefined;
  const ask = useEffectEvent(() => emitEvent('ensure-permissions', needed, { url }));
  const key = JSON.stringify(needed);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page or another list is asked for anew
  useEffect(() => ask(), [key, url]);
  const declared = useExtensionConfig<{ permission?: string }[]>('app-permissions', 'permissions', []);
  const usesLocation =
    needed.some(({ value }) => value === 'location') &&
    declared.some(({ permission }) => permission === 'location');
  useEffect(() => {
    if (usesLocation)
      askForLocation().catch((error) => logError('The location could not be asked for', error));
  }, [usesLocation]);
  return usesLocation;
}

/** A web page inside the app, which can ask the app for actions and leave certain addresses to it. */
export function PlovistaWebView({ attributes, onAction }: BlockViewProps<WebViewAttributes>) {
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
  const usesLocation = usePermissions(attributes);
  const { disable_webview_hardaware_accelaration: withoutAcceleration } =
    useExtensionSettings('app-settings') ?? {};
  useWebViewBack(attributes, history, webview, onAction);

  const { urlListener, navigationFilter, userAgent, height } = attributes;
  const { currentUrl } = history;
  const tellUrl = useEffectEvent((url: string) => void urlListener?.(url, onAction, webview.current));
  useEffect(() => tellUrl(currentUrl), [currentUrl]);

  if (attributes.autoHeight) return <AutoHeightWebViewBlock attributes={{ source: page }} />;

  const act: OnAction = onAction ?? (async () => undefined);
  const follow = (event: NavigationEvent) => {
    const { canGoBack = false, canGoForward = false, url } = event;
    lastUrl.current = url;
    setHistory({ canGoBack, canGoForward, currentUrl: url });
  };

  const mayLoad: WebViewProps['onShouldStartLoadWithRequest'] = (request) => {
    const options = { deniedPatterns: toList(attributes.deniedPatterns) };
    if (webViewCanHandleCurrentUrl(request, act, options, { webViewRef: webview })) return false;
    // iPhones ask for every frame within the page too.
    if (request.isTopFrame !== false) follow(request);
    navigationFilter?.(request, onAction);
    return true;
  };

  const onNavigation = (event: NavigationEvent) => {
    if (!event.url) return;
    follow(event);
    if (!hasExited.current && toList(attributes.exitFrameRegexList).some(fits(event.url))) {
      hasExited.current = true;
      void act({ action: 'GO_BACK', params: {} });
    }
    navigationFilter?.(event, onAction);
  };

  const origins = toList(attributes.originWhitelist);
  return (
    <LoadingWebView
      ref={webview}
      page={page}
      height={height}
      injectedJavaScript={script || bridgeScript}
      originWhitelist={origins.length > 0 ? origins : ['*']}
      userAgent={userAgent}
      geolocationEnabled={usesLocation}
      androidLayerType={isTrueOrOne(withoutAcceleration) ? 'software' : 'none'}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={onNavigation}
      onMessage={(event) => webViewHandleOnMessage(event, { onAction: act, url: lastUrl.current, source })}
    />
  );
}
