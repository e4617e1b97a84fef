import { HeaderIconButton } from '@plovista/app/header/HeaderIconButton';
import type { OnAction } from '@plovista/app/types';
import { appSettings } from '@plovista/core/appSettings';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { WebViewHandle } from '@plovista/platform/webView';
import { HeaderBackButton } from '@react-navigation/elements';
import { NavigationContext, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { type ReactElement, type RefObject, useContext, useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import type { WebViewAttributes } from './PlovistaWebView';

export interface PageHistory {
  canGoBack: boolean;
  canGoForward: boolean;
  currentUrl: string;
}

export interface WebViewBackContext extends PageHistory {
  webview: WebViewHandle | null;
  onAction?: OnAction;
  navigation?: NavigationProp<ParamListBase>;
}

interface CustomIcon {
  svgXml?: string;
  svgIcon?: ReactElement;
  name?: string;
}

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
  const { getOnBackButtonPressFunction: takeOver, backButtonIconName, svgXml, svgIcon } = attributes;
  const latest = useRef<() => (() => unknown) | undefined>(() => undefined);
  useEffect(() => {
    latest.current = () => takeOver?.({ ...history, webview: webview.current, onAction, navigation });
  });

  const { canGoBack } = history;
  useEffect(() => {
    const goBack = () => {
      if (takeOver) return Boolean(latest.current()?.());
      if (canGoBack) webview.current?.goBack();
      return canGoBack;
    };
    let handler = BackHandler.addEventListener('hardwareBackPress', goBack);
    const ends = [
      navigation?.addListener('focus', () => {
        handler.remove();
        handler = BackHandler.addEventListener('hardwareBackPress', goBack);
      }),
      navigation?.addListener('blur', () => handler.remove()),
    ];
    return () => {
      handler.remove();
      for (const end of ends) end?.();
    };
  }, [navigation, takeOver, canGoBack, webview]);

  useEffect(() => {
    if (!takeOver || !navigation) return;
    const press = () => void latest.current()?.();
    const custom = applyFilters<CustomIcon | false>('app-back-button-icon', false) || undefined;
    const icon = {
      svgXml: svgXml ?? custom?.svgXml,
      svgIcon: svgIcon ?? custom?.svgIcon,
      iconName: backButtonIconName ?? custom?.name,
      iconColor: appSettings.getOption<string>('toolbar_text_color'),
    };
    const headerLeft = () =>
      backButtonIconName || custom ? (
        <HeaderIconButton
          clientId="back-button"
          accessibilityLabel="Back"
          attributes={icon}
          onPress={press}
        />
      ) : (
        <HeaderBackButton onPress={press} />
      );
    navigation.setOptions({ headerLeft });
  }, [takeOver, navigation, backButtonIconName, svgXml, svgIcon]);
}
