import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { useListDrags } from '@plovista/platform/listDrags';
import { ListEnd } from '@plovista/shopify/blocks/ListEnd';
import { failedList } from '@plovista/shopify/blocks/listNotices';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { loadMore } from '@plovista/shopify/hooks/lists/loadMore';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import throttle from 'lodash/throttle';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type NativeScrollEvent, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BackToTop } from '../collection/BackToTop';
import { CollectionSkeleton } from '../collection/CollectionSkeleton';
import { FloatingFilterBar } from '../collection/grid/FloatingFilterBar';
import { GridCell } from '../collection/grid/GridCell';
import { getSpanFromLayoutConfig } from '../collection/grid/gridItems';
import { afterDrag } from '../collection/grid/scrollRules';
import { HvnText } from '../ui/HvnText';
import { DailyDropsHeader } from './DailyDropsHeader';
import { DailyDropsTabs, type DropTab, dropTabs } from './DailyDropsTabs';
import { UpcomingDropList } from './UpcomingDropList';
import { useInStockCollection, useInStockProducts } from './useInStock';
import { useUpcomingDrops } from './useUpcomingDrops';

/** What the page's one list holds: its head, the tabs, and below them the products or something in their place. */
type Row = { type: 'header' | 'tabs' | 'upcoming' | 'notice' } | { type: 'product'; product: ProductEdge };

/** The widest item takes them all, and the narrowest one, so that the list need not be built anew for another look. */
const columns = 4;
const layoutConfig = { id: 'default', numColumns: 2, spanEvery: 5 };
const refreshPause = 500;

/** The drops that are to come and what is in stock, below a film. */
export function DailyDropsView(props: BlockViewProps<{ isSearch?: boolean }>) {
  const { attributes, currentAction, onAction, BlockItemRender, BlocksView } = props;
  const [tab, setTab] = useState<DropTab>(
    () => dropTabs[Number(currentAction?.params?.tabIndex)] ?? 'UPCOMING',
  );
  const pageState = usePageStateApi();
  const isHeld = usePageState((state) => state.parentScrollEnabled === false);
  const showSingleProduct = usePageState((state) => state.showSingleProduct === true);
  const showMultipleProducts = usePageState((state) => state.showMultipleProducts === true);
  const look = { showSingleProduct, showMultipleProducts };
  const upcoming = useUpcomingDrops();
  const collection = useInStockCollection();
  const { query, products, listKey } = useInStockProducts();
  const [refresh] = useState(() => throttle(query.refetch, refreshPause));

  const heroHeight = useWindowDimensions().width / 0.66;
  const list = useRef<FlashListRef<Row>>(null);
  const lastOffset = useRef(0);
  const [isHeroVisible, setHeroVisible] = useState(true);
  const [isDragged, setDragged] = useState(false);
  const [isTopOffered, setTopOffered] = useState(false);

  const follow = ({ contentOffset: { y }, layoutMeasurement }: NativeScrollEvent) => {
    const { scrollDirection, setPageStateVar } = pageState.getState();
    const change = afterDrag({
      offset: y,
      lastOffset: lastOffset.current,
      height: layoutMeasurement.height,
      hasNextPage: false,
      isSearch: attributes.isSearch === true,
      direction: scrollDirection,
    });
    if (!change) return;
    lastOffset.current = y;
    setTopOffered(change.isTopOffered);
    if (change.direction) setPageStateVar('scrollDirection', change.direction);
  };
  const offset = useRef(0);
  const drags = useListDrags({
    onScroll({ nativeEvent }) {
      offset.current = nativeEvent.contentOffset.y;
      setHeroVisible(offset.current < heroHeight / 2);
    },
    onScrollBeginDrag({ nativeEvent }) {
      setDragged(true);
      follow(nativeEvent);
    },
    onScrollEndDrag({ nativeEvent }) {
      setDragged(false);
      follow(nativeEvent);
    },
  });

  const isInStock = tab === 'IN STOCK';
  // What comes below the tabs in place of something else starts with its first item.
  const bodyKey = `${tab} ${listKey} ${showSingleProduct} ${showMultipleProducts}`;
  const startBody = useEffectEvent(() => {
    setTopOffered(false);
    if (offset.current > heroHeight) list.current?.scrollToOffset({ offset: heroHeight, animated: false });
  });
  useEffect(() => {
    if (bodyKey) startBody();
  }, [bodyKey]);

  const stock = products.map((product): Row => ({ type: 'product', product }));
  const body: Row[] = isInStock && stock.length > 0 ? stock : [{ type: isInStock ? 'notice' : 'upcoming' }];
  const rows: Row[] = [{ type: 'header' }, { type: 'tabs' }, ...body];

  const spanOf = (row: Row, index: number): number => {
    if (row.type !== 'product' || showSingleProduct) return columns;
    if (showMultipleProducts) return 1;
    return 2 * getSpanFromLayoutConfig({ item: row.product, index, layoutConfig });
  };

  const draw = (row: Row, index: number) => {
    switch (row.type) {
      case 'header':
        return <DailyDropsHeader isVisible={isHeroVisible} hasCountdown={upcoming.isAnyUpcoming} />;
      case 'tabs':
        return <DailyDropsTabs active={tab} onChange={setTab} />;
      case 'upcoming':
        return <UpcomingDropList upcoming={upcoming} onAction={onAction} />;
      case 'notice':
        if (query.isLoading) return <CollectionSkeleton showBanner={false} />;
        if (query.isError) return <BlockItemRender block={failedList(query.refetch)} onAction={onAction} />;
        return <HvnText style={styles.empty}>No products found.</HvnText>;
      case 'product':
        return (
          <GridCell
            item={row.product}
            look={look}
            referrer={{
              name: collection?.handle ?? 'NA',
              title: collection?.title ?? 'NA',
              type: 'standard-collection',
            }}
            productIndex={index - 2}
            columnIndex={index - 2}
            BlockItemRender={BlockItemRender}
            BlocksView={BlocksView}
            onAction={onAction}
          />
        );
    }
  };

  return (
    <View style={styles.fill}>
      <FlashList
        ref={list}
        data={rows}
        extraData={[tab, upcoming, isHeroVisible, look, collection, query.isLoading, query.isError]}
        numColumns={columns}
        stickyHeaderIndices={[1]}
        // Another tab or filter changes what is below the tabs, which themselves stay where they are.
        maintainVisibleContentPosition={{ disabled: true }}
        keyExtractor={(row, index) =>
          row.type === 'product' ? `${row.product.node?.id}-${index}` : row.type
        }
        getItemType={({ type }) => type}
        overrideItemLayout={(layout, row, index) => {
          layout.span = spanOf(row, index);
        }}
        renderItem={({ item, index }) => draw(item, index)}
        ListFooterComponent={isInStock ? <ListEnd {...query} /> : null}
        contentContainerStyle={styles.content}
        onEndReached={() => {
          if (isInStock) loadMore(query);
        }}
        onEndReachedThreshold={0.4}
        refreshing={false}
        onRefresh={() => void refresh()}
        scrollEnabled={!isHeld}
        {...drags}
      />
      {isInStock && <FloatingFilterBar {...props} isAway={isDragged} />}
      <BackToTop
        isShown={isTopOffered}
        duration={400}
        top={60}
        onPress={() => {
          setTopOffered(false);
          list.current?.scrollToOffset({ offset: 0, animated: true });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // The filter bar lies over the end of the list.
  content: { paddingBottom: 100 },
  empty: { textAlign: 'center', paddingVertical: 120 },
});
