import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { useHeaderIcon } from '../header/useHeaderIcon';
import { useTopBar } from '../header/useTopBar';
import { useBottomBarVisibility } from '../navigation/useBottomBar';
import { useIsPageOfScreen } from '../page/drawnPages';
import { useTheme } from '../theme/ThemeProvider';
import type { BlockViewProps } from '../types';

/** A place that plug-ins find by its client id, to insert blocks beside it. */
export const SlotBlock = () => null;

/** Cuts a long page into stretches that show one after another. */
export const PageBreakBlock = () => null;

/** Names the logo in the header of its page. */
export function HeaderIconHandler({ attributes }: BlockViewProps<{ iconName?: string }>): null {
  const { iconName = 'APP_TITLE_IMAGE' } = attributes;
  const { theme } = useTheme();
  const set = useEffectEvent(useHeaderIcon().setHeaderRemoteImage);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each colour scheme has a logo of its own
  useEffect(() => set(iconName), [iconName, theme]);
  return null;
}

/** Sets something of the app around the pages, each time their screen gains focus. Only the screen's own page does. */
function useSetOnFocus(isVisible: boolean, set: (isVisible: boolean) => void): void {
  const navigation = useContext(NavigationContext);
  const isOwn = useIsPageOfScreen();
  const apply = useEffectEvent(set);
  useEffect(() => {
    if (!isOwn) return undefined;
    if (!navigation || navigation.isFocused()) apply(isVisible);
    return navigation?.addListener('focus', () => apply(isVisible));
  }, [navigation, isVisible, isOwn]);
}

/** Shows or hides the theme's own block below the pages. */
export function BottomTabsHandler({ attributes }: BlockViewProps<{ isVisible?: boolean }>): null {
  useSetOnFocus(Boolean(attributes.isVisible), useBottomBarVisibility().setBottomBarVisibility);
  return null;
}

/** Shows or hides the theme's own block above the pages. */
export function TopBarHandler({ attributes }: BlockViewProps<{ isVisible?: boolean }>): null {
  useSetOnFocus(Boolean(attributes.isVisible), useTopBar().setTopBarVisibility);
  return null;
}
