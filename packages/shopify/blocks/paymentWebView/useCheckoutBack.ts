import type { OnAction } from '@plovista/app/types';
import { useBackHandler } from '@plovista/platform/useBackHandler';
import type { WebViewHandle } from '@plovista/platform/webView';
import { type BackIcon, useHeaderBack } from '@plovista/ui/webview/useHeaderBack';
import { NavigationContext } from '@react-navigation/native';
import { type RefObject, useContext } from 'react';

interface Checkout {
  webview: RefObject<WebViewHandle | null>;
  canGoBack: boolean;
  isOrdered: boolean;
  onAction: OnAction;
}

/**
 * Leads back through the checkout's own pages first. After an order there is nothing to go back to: the header's button
 * then leads home, and the phone's closes the screen.
 */
export function useCheckoutBack(icon: BackIcon, checkout: Checkout): void {
  const { webview, canGoBack, isOrdered, onAction } = checkout;
  const navigation = useContext(NavigationContext);

  useHeaderBack(icon, () => {
    if (isOrdered) void onAction({ action: 'RESET', replacePage: true });
    else if (canGoBack) webview.current?.goBack();
    else navigation?.goBack();
  });
  useBackHandler(() => {
    // Another screen may lie above this one.
    if (!canGoBack || navigation?.isFocused() === false) return false;
    webview.current?.goBack();
    return true;
  });
}
