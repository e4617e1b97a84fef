import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter } from '@plovista/core/hooks/drawing';
import { askForPageAhead } from '@plovista/core/pages/inAppPageById';
import { useHasKeyboard } from '@plovista/platform/useHasKeyboard';
import {
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
  createBottomTabNavigator,
} from '@react-navigation/bottom-tabs';
import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, useEffect, useState } from 'react';
import { View } from 'react-native';
import { useScreenFoot } from '../page/screenFoot';
import { BlockScreen, type BlockScreenProps } from '../screens/BlockScreen';
import { StatusLayout } from '../ui/StatusLayout';
import { TabBar } from './TabBar';
import {
  defaultTabs,
  type TabAttributes,
  type TabBarLook,
  type TabBlock,
  useTabBlocks,
} from './useTabBlocks';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'default-bottom-tab-visibility': (isVisible: boolean, about: { tabBlocks?: TabBlock[] }) => boolean;
    'home-custom-bottom-tab': (Bar: HomeTabBar) => HomeTabBar;
  }
}

type HomeTabBar = ComponentType<BottomTabBarProps & TabBarLook>;

const Tab = createBottomTabNavigator<Record<string, object | undefined>>();

/** A page inside the tabs without a tab of its own; it ends when the shopper leaves it. */
function TabItemBlockScreen(props: BlockScreenProps) {
  return useIsFocused() ? <BlockScreen {...props} /> : null;
}

function reportPress(attributes: TabAttributes): void {
  const { tabName, label, title, pageId } = attributes;
  const event = { tabName, tabLabel: label || title, tabPageId: pageId };
  analytics.track('plovista_bottom_tab_click', event, { ...attributes });
}

/** The tab bar makes room for the keyboard. */
function useTabBarVisibility(tabBlocks?: TabBlock[]): boolean {
  const hasKeyboard = useHasKeyboard();
  const isVisible = useFilter('default-bottom-tab-visibility', true, { tabBlocks });
  return !hasKeyboard && isVisible;
}

/** The first tab nearly always shows the home page, so that is asked for together with the page that names the tabs. */
function useHomePageAhead(): void {
  useEffect(() => {
    const [home] = defaultTabs();
    if (home?.attributes?.pageId) askForPageAhead(String(home.attributes.pageId));
  }, []);
}

/** The tab bar reads a tab's attributes from the options of its screen. */
const tabOptions = (attributes: TabAttributes) =>
  ({
    headerShown: false,
    tabBarLabel: attributes.title || attributes.label,
    ...attributes,
  }) as BottomTabNavigationOptions;

/** The home screen of a shop that navigates by tabs, one screen for each tab that its tab page names. */
export function BottomTabs() {
  const { tabBlocks, homePageName, ...look } = useTabBlocks();
  useHomePageAhead();
  const isVisible = useTabBarVisibility(tabBlocks);
  const [Bar] = useState(() => applyFilters('home-custom-bottom-tab', TabBar));
  const foot = useScreenFoot();

  if (!tabBlocks?.length) return <StatusLayout loading style={{ flex: 1 }} />;
  const hasHome = tabBlocks.some((tab) => tab.attributes.tabName === homePageName);
  const firstTab = hasHome ? homePageName : tabBlocks[0]?.attributes.tabName;
  return (
    <Tab.Navigator
      initialRouteName={firstTab}
      screenOptions={{ headerShown: false }}
      tabBar={(props) =>
        isVisible ? (
          <View {...foot}>
            <Bar {...props} {...look} />
          </View>
        ) : null
      }
    >
      {tabBlocks.map(({ clientId, attributes }) => {
        const { tabName, pageId, openSeperatePage, plovistaAction } = attributes;
        return (
          <Tab.Screen
            key={tabName}
            // Another page under the same name is another screen.
            navigationKey={clientId}
            name={tabName}
            component={BlockScreen as ComponentType}
            initialParams={{
              pageId,
              openSeperatePage,
              plovistaAction,
              fromTab: !plovistaAction,
              isHome: tabName === firstTab,
            }}
            options={tabOptions(attributes)}
            listeners={{ tabPress: () => reportPress(attributes) }}
          />
        );
      })}
      <Tab.Screen
        name="TabItemBlockScreen"
        component={TabItemBlockScreen as ComponentType}
        options={{ hideTabBar: true } as BottomTabNavigationOptions}
      />
    </Tab.Navigator>
  );
}
