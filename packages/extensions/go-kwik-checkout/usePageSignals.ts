import type { OnAction } from '@plovista/app/types';
import { useBackHandler } from '@plovista/platform/useBackHandler';
import type { WebViewHandle } from '@plovista/platform/webView';
import { useHeaderBack } from '@plovista/ui/webview/useHeaderBack';
import { type RefObject, useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

interface Checkout {
  webview: RefObject<WebViewHandle | null>;
  orderCompleted: RefObject<boolean>;
  canGoBack: RefObject<boolean>;
  isInFront: () => boolean;
  onAction: OnAction;
}

const states = ['background', 'active', 'inactive'];

/** Tells the checkout page of the phone's back button, which is the page's own as far as it goes, and of the app's state. */
export function usePageSignals({ webview, orderCompleted, canGoBack, isInFront, onAction }: Checkout): void {
  const tell = (message: object) => webview.current?.postMessage(JSON.stringify(message));

  const goBack = (leave: () => void) => {
    if (orderCompleted.current) void onAction({ action: 'RESET', replacePage: true });
    else if (canGoBack.current) webview.current?.goBack();
    else leave();
  };
  useHeaderBack({}, () => goBack(() => void onAction({ action: 'GO_BACK' })));
  useBackHandler(() => {
    if (!isInFront()) return false;
    goBack(() => tell({ action: 'hardwareBackPress' }));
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
