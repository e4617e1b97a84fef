import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import type { PageAttributes } from '@plovista/app/page/pageAttributes';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useAppStorage } from '@plovista/core/state/appStorage';
import type { ActionRecord } from '@plovista/core/types';
import { Reachable } from '@plovista/platform/Reachable';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { TabBar, TabView } from 'react-native-tab-view';
import { readTabs, type TabEntry, type TabRoute } from './readTabs';

interface KitTabsAttributes {
  tabBarPosition?: 'top' | 'bottom';
  swipeEnabled?: boolean;
  /** What the tabs of `data` show, each with params of its own. */
  dataAction?: ActionRecord;
}

interface KitTabsProps
  extends Pick<BlockViewProps<KitTabsAttributes>, 'attributes' | 'innerBlocks' | 'BlocksView' | 'onAction'> {
  data?: TabEntry[];
}

const fill = { flex: 1 };
const wholeTab: PageAttributes = {
  renderType: 'normal',
  rootContainerStyle: fill,
  contentContainerStyle: fill,
};

/** Tabs, each with the blocks that the page has in it. Some are only for guests, or only for customers. */
export function KitTabs({ attributes, innerBlocks = [], data = [], BlocksView, onAction }: KitTabsProps) {
  const { tabBarPosition, swipeEnabled = true, dataAction } = attributes;
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const user = useAppStorage((state) => state.user);
  const { width } = useWindowDimensions();
  const direction = useIsRightToLeft() ? 'rtl' : 'ltr';
  const [chosen, setChosen] = useState(0);
  const routes = readTabs({ innerBlocks, data, dataAction, user, translate });
  if (routes.length === 0) return null;
  const index = Math.min(chosen, routes.length - 1);

  const isOnTop = tabBarPosition === 'top';
  return (
    <TabView<TabRoute>
      navigationState={{ index, routes }}
      onIndexChange={setChosen}
      lazy
      initialLayout={{ width }}
      swipeEnabled={swipeEnabled}
      tabBarPosition={tabBarPosition}
      direction={direction}
      commonOptions={{
        label: ({ route, focused }) => <TabLabel {...route} color={focused ? color.dark : color.grey} />,
      }}
      renderTabBar={(bar) => (
        <TabBar
          {...bar}
          direction={direction}
          scrollEnabled={isOnTop}
          tabStyle={isOnTop && styles.natural}
          style={{ backgroundColor: color.white }}
          indicatorStyle={{ backgroundColor: color.white }}
        />
      )}
      renderScene={({ route }) => (
        <Reachable isReachable={route.key === routes[index]?.key}>
          <InnerBlocks
            innerBlocks={route.innerBlocks}
            BlocksView={BlocksView}
            onAction={onAction}
            pageAttributes={wholeTab}
          />
        </Reachable>
      )}
    />
  );
}

const TabLabel = ({ title, icon, color }: Pick<TabRoute, 'title' | 'icon'> & { color: string }) => (
  <View style={styles.label}>
    <Icon name={icon} size={22} color={color} />
    <PlovistaText category="highlighter2" fontColor={color} numberOfLines={2} style={styles.title}>
      {title.toUpperCase()}
    </PlovistaText>
  </View>
);

const styles = StyleSheet.create({
  natural: { width: 'auto' },
  label: { alignItems: 'center', gap: 2 },
  title: { textAlign: 'center' },
});
