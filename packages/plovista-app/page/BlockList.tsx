import { RefreshesContext } from '@plovista/core/dataSources/RefreshesContext';
import type { BlockRecord } from '@plovista/core/types';
import { ListCell } from '@plovista/platform/listCell';
import { type ReactElement, type RefObject, useContext, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type FlatList,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
} from 'react-native';
import type { ScrollHandler } from '../types';
import type { ViewableItem } from './listContexts';
import { ReportViewableContext } from './PageListProvider';
import type { PageAttributes } from './pageAttributes';
import { useScrollValueY } from './scrollValue';
import type { FailedScroll } from './useBlockScrolling';
import type { PageBreak } from './usePageBreak';
import { useRefreshes } from './useRefreshes';

export interface BlockListProps {
  attributes: PageAttributes;
  columns: number;
  pageBreak: PageBreak;
  renderBlock: (block: BlockRecord, index: number) => ReactElement;
  listRef: RefObject<FlatList<BlockRecord> | null>;
  headerHeight?: number;
  isRefreshing?: boolean;
  onRefresh?: () => void;
  onScroll: ScrollHandler;
  onScrollToIndexFailed: (failure: FailedScroll) => void;
}

/**
 * About what a phone shows of a page at once, with some blocks that draw nothing: the ninth of a product's page chooses
 * its size, without which it can't be bought. What is below waits for the next frame.
 */
export const firstBlocks = 9;

const viewability = { itemVisiblePercentThreshold: 1 };
const indicatorInsets = { right: 1 };

/** The blocks of a page as a list that draws them as they come near the screen. */
export function BlockList({
  attributes,
  columns,
  pageBreak,
  renderBlock,
  listRef,
  headerHeight,
  isRefreshing = false,
  onRefresh,
  onScroll,
  onScrollToIndexFailed,
}: BlockListProps) {
  const onListScroll = useScrollEvent(onScroll);
  const [refreshes, onPull] = useRefreshes(onRefresh);
  const report = useContext(ReportViewableContext);
  // The list accepts no other listener later on.
  const [onViewableItemsChanged] = useState(
    () => (info: { viewableItems: ViewableItem[] }) => report(info.viewableItems),
  );
  return (
    <RefreshesContext value={refreshes}>
      <Animated.FlatList
        ref={listRef}
        data={pageBreak.visibleBlocks}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => renderBlock(item, index)}
        // Without the bounce, iOS has no pull to refresh.
        bounces={onPull !== undefined}
        refreshing={isRefreshing}
        onRefresh={onPull}
        onScroll={onListScroll}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={attributes.showsVerticalScrollIndicator}
        scrollIndicatorInsets={indicatorInsets}
        horizontal={Boolean(attributes.horizontal)}
        numColumns={columns}
        initialNumToRender={firstBlocks}
        CellRendererComponent={ListCell}
        contentContainerStyle={attributes.flatListContentContainerStyle ?? { paddingTop: headerHeight }}
        onEndReached={pageBreak.loadNextPage}
        onEndReachedThreshold={pageBreak.scrollThreshold}
        viewabilityConfig={viewability}
        onViewableItemsChanged={onViewableItemsChanged}
        onScrollToIndexFailed={onScrollToIndexFailed}
        removeClippedSubviews={detachesHidden(attributes)}
      />
    </RefreshesContext>
  );
}

function detachesHidden(attributes: PageAttributes): boolean {
  const { removeClippedSubviews, removeClippedSubviewsForIOS, removeClippedSubviewsForAndroid } = attributes;
  const forPlatform = Platform.select({
    ios: removeClippedSubviewsForIOS,
    android: removeClippedSubviewsForAndroid,
  });
  // With a field, an iPhone would take away the keyboard for which the list has just made room.
  return removeClippedSubviews ?? forPlatform ?? Platform.OS !== 'ios';
}

/** Moves the screen's scroll offset on the animation side, and then tells the page. */
function useScrollEvent(onScroll: ScrollHandler) {
  const scrollY = useScrollValueY();
  const latest = useRef(onScroll);
  useLayoutEffect(() => {
    latest.current = onScroll;
  });
  const [handler] = useState(() =>
    Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
      useNativeDriver: Platform.OS !== 'web',
      listener: (event: NativeSyntheticEvent<NativeScrollEvent>) => latest.current(event),
    }),
  );
  return handler;
}
