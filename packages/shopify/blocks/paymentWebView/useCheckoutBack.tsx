import { HeaderIconButton } from '@plovista/app/header/HeaderIconButton';
import type { OnAction } from '@plovista/app/types';
import { appSettings } from '@plovista/core/appSettings';
import { isEmpty } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { WebViewHandle } from '@plovista/platform/webView';
import { HeaderBackButton, type HeaderBackButtonProps } from '@react-navigation/elements';
import { NavigationContext } from '@react-navigation/native';
import { type ReactElement, type RefObject, useContext, useEffect } from 'react';
import { BackHandler } from 'react-native';

export interface BackIcon {
  backButtonIconName?: string;
  svgXml?: string;
  svgIcon?: ReactElement;
}

interface CustomIcon extends Pick<BackIcon, 'svgXml' | 'svgIcon'> {
  name?: string;
}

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
export function useCheckoutBack({ backButtonIconName, svgXml, svgIcon }: BackIcon, checkout: Checkout): void {
  const { webview, canGoBack, isOrdered, onAction } = checkout;
  const navigation = useContext(NavigationContext);

  useEffect(() => {
    const goBack = () => {
      // Another screen may lie above this one.
      if (!canGoBack || navigation?.isFocused() === false) return false;
      webview.current?.goBack();
      return true;
    };
    const handler = BackHandler.addEventListener('hardwareBackPress', goBack);
    return () => handler.remove();
  }, [canGoBack, navigation, webview]);

  // On every draw, for the page sets the header too.
  useEffect(() => {
    const press = () => {
      if (isOrdered) void onAction({ action: 'RESET', replacePage: true });
      else if (canGoBack) webview.current?.goBack();
      else navigation?.goBack();
    };
    const custom = applyFilters<CustomIcon | false>('app-back-button-icon', false) || {};
    const icon = {
      svgXml: svgXml ?? custom.svgXml,
      svgIcon: svgIcon ?? custom.svgIcon,
      iconName: backButtonIconName ?? custom.name,
      iconColor: appSettings.getOption<string>('toolbar_text_color'),
    };
    const headerLeft = (props: HeaderBackButtonProps) =>
      backButtonIconName || !isEmpty(custom) ? (
        <HeaderIconButton
          clientId="back-button"
          accessibilityLabel="Back"
          attributes={icon}
          onPress={press}
        />
      ) : (
        <HeaderBackButton {...props} onPress={press} />
      );
    navigation?.setOptions({ headerLeft });
  });
}
