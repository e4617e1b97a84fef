import { HeaderIconButton } from '@plovista/app/header/HeaderIconButton';
import { appSettings } from '@plovista/core/appSettings';
import { isEmpty } from '@plovista/core/dataSources/values';
import { applyFilters } from '@plovista/core/hooks/bus';
import { HeaderBackButton, type HeaderBackButtonProps } from '@react-navigation/elements';
import { NavigationContext } from '@react-navigation/native';
import { type ReactElement, useContext, useEffect } from 'react';

export interface BackIcon {
  backButtonIconName?: string;
  svgXml?: string;
  svgIcon?: ReactElement;
}

/** Takes over the back button in the header of the screen, if there is something else for it to do. */
export function useHeaderBack({ backButtonIconName, svgXml, svgIcon }: BackIcon, press?: () => void): void {
  const navigation = useContext(NavigationContext);
  // On every draw, for the page sets the header too.
  useEffect(() => {
    if (!press) return;
    const custom = applyFilters('app-back-button-icon', false) || {};
    const icon = {
      svgXml: svgXml ?? custom.svgXml,
      svgIcon: svgIcon ?? custom.svgIcon,
      iconName: backButtonIconName ?? custom.name,
      iconColor: appSettings.getOption('toolbar_text_color'),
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
