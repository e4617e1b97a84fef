import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { tileOf } from '@plovista/core-theme/collection/customTile';
import { useListDrags } from '@plovista/platform/listDrags';
import { ListEnd } from '@plovista/shopify/blocks/ListEnd';
import { loadMore } from '@plovista/shopify/hooks/lists/loadMore';
import { FlashList, type FlashListRef, type ViewToken } from '@shopify/flash-list';
import { type ReactElement, type RefObject, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { GridLook, Referrer } from '../../productCard/cardRules';
import { useRefresh } from '../useRefresh';
import { PassedHeaderContext } from './CollectionFilm';
import { GridCell } from './GridCell';
import { type GridItem, type GridLayout, getSpanFromLayoutConfig, isBannerTile, placeOf } from './gridItems';
import type { GridQuery } from './useGridProducts';

type DragListener = (event: NativeSyntheticEvent<NativeScrollEvent>) => void;

interface ProductGridProps extends Pick<BlockViewProps, 'BlockItemRender' | 'BlocksView' | 'onAction'> {
  listRef: RefObject<FlashListRef<GridItem> | null>;
  items: GridItem[];
  look: GridLook;
  referrer: Referrer;
  layoutConfig?: GridLayout;
  query: GridQuery;
  header: ReactElement | null;
  /** Stands where there is no item. */
  notice: ReactElement;
  onScrollBeginDrag: DragListener;
  onScrollEndDrag: DragListener;
  onItemsInView: (tokens: ViewToken<GridItem>[]) => void;
}

/** The bar lies over the end of the list, and must not hide what there is to press. */
const end = { paddingBottom: 80 };
const inView = { viewAreaCoveragePercentThreshold: 20 };
const cardType = 'plovista/product-grid-item';

/** The products in columns. The list reuses its cells, so a long one costs no more than a short one. */
export function ProductGrid(props: ProductGridProps) {
  const { listRef, items, look, referrer, layoutConfig, query, header, notice } = props;
  const { BlockItemRender, BlocksView, onAction, onItemsInView } = props;
  const { onScrollBeginDrag, onScrollEndDrag } = props;
  // The pictures of a card are being swiped.
  const isHeld = usePageState((state) => state.parentScrollEnabled === false);
  const refresh = useRefresh();
  const [isHeaderPassed, setHeaderPassed] = useState(false);
  const drags = useListDrags({
    onScroll({ nativeEvent }) {
      const headerHeight = listRef.current?.getFirstItemOffset() ?? 0;
      setHeaderPassed(headerHeight > 0 && nativeEvent.contentOffset.y >= headerHeight);
    },
    onScrollBeginDrag,
    onScrollEndDrag,
  });
  const columns = look.showMultipleProducts ? 4 : 2;

  const spanOf = (item: GridItem, index: number): number => {
    if (look.showMultipleProducts) return 1;
    if (look.showSingleProduct || isBannerTile(item)) return columns;
    const span = getSpanFromLayoutConfig({ item, index: Math.max(0, index), layoutConfig });
    if (span >= 1 && span <= columns) return span;
    console.warn('Layout calculation error:', layoutConfig);
    return 1;
  };

  return (
    <PassedHeaderContext value={isHeaderPassed}>
      <FlashList
        ref={listRef}
        data={items}
        numColumns={columns}
        keyExtractor={(item, index) => `${isBannerTile(item) ? item.id : item.node?.id}-${index}`}
        getItemType={(item) => (isBannerTile(item) ? item.type : (tileOf(item)?.block.name ?? cardType))}
        overrideItemLayout={(layout, item, index) => {
          layout.span = spanOf(item, index);
        }}
        renderItem={({ item, index }) => (
          <GridCell
            item={item}
            look={look}
            referrer={referrer}
            {...placeOf(items, index)}
            BlockItemRender={BlockItemRender}
            BlocksView={BlocksView}
            onAction={onAction}
          />
        )}
        ListHeaderComponent={items.length > 0 ? header : null}
        ListEmptyComponent={notice}
        ListFooterComponent={<ListEnd {...query} />}
        contentContainerStyle={end}
        onEndReached={() => loadMore(query)}
        onEndReachedThreshold={0.4}
        refreshing={query.isRefetching}
        onRefresh={() => refresh(query.refetch)}
        viewabilityConfig={inView}
        onViewableItemsChanged={({ viewableItems }) => onItemsInView(viewableItems)}
        scrollEnabled={!isHeld}
        {...drags}
      />
    </PassedHeaderContext>
  );
}
