import type { OnAction } from '@plovista/app/types';
import { useBackHandler } from '@plovista/platform/useBackHandler';
import type { WebViewHandle } from '@plovista/platform/webView';
import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext } from 'react';
import { useHeaderBack } from './useHeaderBack';
import type { PageHistory, WebViewAttributes } from './webViewAttributes';

/**
 * Leads the phone's back button through the page's own history first. A page description can take over what both back
 * buttons do.
 */
export function useWebViewBack(
  attributes: WebViewAttributes,
  history: PageHistory,
  webview: RefObject<WebViewHandle | null>,
  onAction?: OnAction,
): void {
  const navigation = useContext(NavigationContext);
  const { getOnBackButtonPressFunction: takeOver } = attributes;
  const pressTakenOver = () => takeOver?.({ ...history, webview: webview.current, onAction, navigation })?.();

  useHeaderBack(attributes, takeOver && pressTakenOver);
  useBackHandler(() => {
    // Another screen may lie above this one.
    if (navigation?.isFocused() === false) return false;
    if (takeOver) return Boolean(pressTakenOver());
    if (history.canGoBack) webview.current?.goBack();
    return history.canGoBack;
  });
}
