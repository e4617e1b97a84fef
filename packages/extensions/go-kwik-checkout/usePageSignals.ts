import type { OnAction } from '@plovista/app/types';
import { useBackHandler } from '@plovista/platform/useBackHandler';
import type { WebViewHandle } from '@plovista/platform/webView';
import { useHeaderBack } from '@plovista/ui/webview/useHeaderBack';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

interface Checkout {
  webview: RefObject<WebViewHandle | null>;
  /** Whether anybody in the page hears what the app tells it. */
  isHeard: RefObject<boolean>;
  orderCompleted: RefObject<boolean>;
  canGoBack: RefObject<boolean>;
  isInFront: () => boolean;
  onAction: OnAction;
}

const states = ['background', 'active', 'inactive'];

/** Tells the checkout page of the phone's back button, which is the page's own as far as it goes, and of the app's state. */
export function usePageSignals(checkout: Checkout): void {
  const { webview, isHeard, orderCompleted, canGoBack, isInFront, onAction } = checkout;
  const tell = (message: object) => webview.current?.postMessage(JSON.stringify(message));

  const goBack = (goOn: () => void) => {
    if (orderCompleted.current) void onAction({ action: 'RESET', replacePage: true });
    else if (canGoBack.current) webview.current?.goBack();
    else goOn();
  };
  const leave = () => void onAction({ action: 'GO_BACK' });
  useHeaderBack({}, () => goBack(leave));
  useBackHandler(() => {
    if (!isInFront()) return false;
    // A page that is still loading, or whose scripts have failed, would keep the shopper.
    goBack(isHeard.current ? () => tell({ action: 'hardwareBackPress' }) : leave);
    return true;
  });

  const tellState = useEffectEvent((state: string) => {
    if (states.includes(state)) tell({ action: 'appState', state });
  });
  useEffect(() => {
    const watch = AppState.addEventListener('change', (state) => tellState(state));
    return () => watch.remove();
  }, []);
}
