import { applyFilters } from '@plovista/core/hooks/bus';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { createDrawerNavigator, type DrawerNavigationOptions } from '@react-navigation/drawer';
import type { ComponentType } from 'react';
import { BlockScreen } from '../screens/BlockScreen';
import { BottomTabs } from '../tabs/BottomTabs';

const Drawer = createDrawerNavigator<Record<string, object | undefined>>();

const setting = (key: string) => getExtensionAsBoolean('app-settings', key);

function swipeOptions(): DrawerNavigationOptions {
  if (setting('hide_drawer_menu')) return { swipeEnabled: false, swipeEdgeWidth: 0 };
  return setting('disable_drawer_gesture') ? { swipeEnabled: false } : {};
}

/** The home screen, with the menu page in a drawer beside it. */
export function HomeDrawer() {
  'use no memo'; // Filters and settings are read on every draw.
  const hasTabs = useAppStorage((state) => state.settings?.home_nav_type === 'tab');
  return (
    <Drawer.Navigator
      id="drawer-navigator"
      drawerContent={() => <BlockScreen drawerContent />}
      screenOptions={{
        headerShown: false,
        drawerStyle: applyFilters('custom-drawer-style', {}),
        // Otherwise it opens from where lines of text begin.
        drawerPosition: setting('drawer_open_from_right') ? 'right' : undefined,
        ...swipeOptions(),
      }}
    >
      <Drawer.Screen name="Home Screen" component={hasTabs ? BottomTabs : (BlockScreen as ComponentType)} />
    </Drawer.Navigator>
  );
}
