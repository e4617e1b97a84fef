import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { Reachable } from '@plovista/platform/Reachable';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { memo, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { type Route, TabBar, TabView } from 'react-native-tab-view';
import { ThemeText } from '../text/ThemeText';
import { type TabBarAttributes, tabBarLook } from './tabBarLook';

interface TabRoute extends Route {
  title: string;
  /** Takes the place of the action that opened the page. */
  actionParams?: ActionRecord;
}

const routeOf = ({ attributes = {}, actionParams }: NonNullable<BlockViewProps['innerBlocks']>[number]) =>
  ({
    key: String(attributes.pageId),
    title: String(attributes.label ?? ''),
    actionParams: (actionParams ?? attributes.actionParams) as ActionRecord | undefined,
  }) satisfies TabRoute;

/** Tabs, each with a page of its own that is loaded when the tab is first opened. */
export function TabBlock({
  attributes,
  innerBlocks = [],
  BlocksView,
  onAction,
  currentAction,
}: BlockViewProps<TabBarAttributes & { swipeEnabled?: boolean }>) {
  const [index, setIndex] = useState(0);
  const { width } = useWindowDimensions();
  const direction = useIsRightToLeft() ? 'rtl' : 'ltr';
  const look = tabBarLook(attributes);
  const routes = innerBlocks.map(routeOf);
  return (
    <TabView<TabRoute>
      navigationState={{ index, routes }}
      onIndexChange={setIndex}
      lazy
      initialLayout={{ width }}
      swipeEnabled={attributes.swipeEnabled}
      direction={direction}
      style={look.view}
      commonOptions={{
        label: ({ route, focused }) => (
          <ThemeText color={focused ? look.activeColor : '#231F20'} numberOfLines={1}>
            {route.title}
          </ThemeText>
        ),
      }}
      renderTabBar={(bar) => (
        <TabBar
          {...bar}
          direction={direction}
          style={look.bar}
          contentContainerStyle={look.content}
          tabStyle={look.tab}
          indicatorStyle={look.indicator}
        />
      )}
      renderScene={({ route }) => (
        <Reachable isReachable={route.key === routes[index]?.key}>
          <TabBlockScene
            pageId={route.key}
            currentAction={route.actionParams ?? currentAction}
            BlocksView={BlocksView}
            onAction={onAction}
          />
        </Reachable>
      )}
    />
  );
}

interface TabBlockSceneProps extends Pick<BlockViewProps, 'BlocksView' | 'onAction' | 'currentAction'> {
  pageId: string;
}

/** The page of a tab. */
export const TabBlockScene = memo(function TabBlockScene({
  pageId,
  BlocksView,
  ...props
}: TabBlockSceneProps) {
  const page = {
    name: 'plovista/in-app-page',
    clientId: 'product-list',
    attributes: { pageId },
    innerBlocks: [],
    isValid: true,
  };
  return BlocksView ? <BlocksView {...props} inAppPage={{ blocks: [page] }} /> : null;
});
