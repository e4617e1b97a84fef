import { useFilter } from '@plovista/core/hooks/drawing';
import { type SettingKey, useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { Reachable } from '@plovista/platform/Reachable';
import {
  createDrawerNavigator,
  type DrawerNavigationOptions,
  useDrawerStatus,
} from '@react-navigation/drawer';
import type { ComponentType } from 'react';
import type { ViewStyle } from 'react-native';
import { BlockScreen } from '../screens/BlockScreen';
import { BottomTabs } from '../tabs/BottomTabs';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'custom-drawer-style': (style: ViewStyle) => ViewStyle;
  }
}

const Drawer = createDrawerNavigator<Record<string, object | undefined>>();

const useSetting = (key: SettingKey<'app-settings', boolean>) => useExtensionAsBoolean('app-settings', key);

function useSwipeOptions(): DrawerNavigationOptions {
  const isHidden = useSetting('hide_drawer_menu');
  const isFixed = useSetting('disable_drawer_gesture');
  if (isHidden) return { swipeEnabled: false, swipeEdgeWidth: 0 };
  return isFixed ? { swipeEnabled: false } : {};
}

/** It is drawn before it opens, and stands beside the screen until then. */
const MenuPage = () => (
  <Reachable isReachable={useDrawerStatus() === 'open'}>
    <BlockScreen drawerContent />
  </Reachable>
);

/** The home screen, with the menu page in a drawer beside it. */
export function HomeDrawer() {
  const hasTabs = useAppStorage((state) => state.settings?.home_nav_type === 'tab');
  const opensFromRight = useSetting('drawer_open_from_right');
  return (
    <Drawer.Navigator
      id="drawer-navigator"
      drawerContent={() => <MenuPage />}
      screenOptions={{
        headerShown: false,
        drawerStyle: useFilter('custom-drawer-style', {}),
        // Otherwise it opens from where lines of text begin.
        drawerPosition: opensFromRight ? 'right' : undefined,
        ...useSwipeOptions(),
      }}
    >
      <Drawer.Screen
        name="Home Screen"
        component={hasTabs ? BottomTabs : (BlockScreen as ComponentType)}
        initialParams={{ isHome: true }}
      />
    </Drawer.Navigator>
  );
}
