/*
 * Draws the daily drops as one FlashList: a header, a row of tabs that sticks to the top, and
 * below them either the upcoming drops as a single row or the products in stock as one row item
 * each. The chosen tab, the filter and the look are joined into one key, and a change of it brings
 * the list back to the tabs. Scroll offset, view height and header height meet in one ref, from
 * which measure works out whether the header still counts as visible and whether the filter bar
 * must keep away.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { useListDrags } from '@plovista/platform/listDrags';
import { ListEnd } from '@plovista/shopify/blocks/ListEnd';
import { failedList } from '@plovista/shopify/blocks/listNotices';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { loadMore } from '@plovista/shopify/hooks/lists/loadMore';
import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BackToTop } from '../collection/BackToTop';
import { CollectionSkeleton } from '../collection/CollectionSkeleton';
import { FloatingFilterBar } from '../collection/grid/FloatingFilterBar';
import { GridCell } from '../collection/grid/GridCell';
import { getSpanFromLayoutConfig } from '../collection/grid/gridItems';
import { useDragFollow } from '../collection/grid/useDragFollow';
import { useRefresh } from '../collection/useRefresh';
import { NothingHere } from '../ui/NothingHere';
import { DailyDropsHeader } from './DailyDropsHeader';
import { DailyDropsTabs, type DropTab, dropTabs, tabsHeight } from './DailyDropsTabs';
import { UpcomingDropList } from './UpcomingDropList';
import { useInStockCollection, useInStockProducts } from './useInStock';
import { useUpcomingDrops } from './useUpcomingDrops';

/** What the page's one list holds: its head, the tabs, and below them the products or something in their place. */
type Row = { type: 'header' | 'tabs' | 'upcoming' | 'notice' } | { type: 'product'; product: ProductEdge };

/** The widest item takes them all, and the narrowest one, so that the list need not be built anew for another look. */
const columns = 4;
/**
 * Counts in halves of the page, while the list counts in quarters. That is why spanOf doubles what
 * it gets from this layout: a span of 1 takes 2 of the 4 columns.
 */
const layoutConfig = { id: 'default', numColumns: 2, spanEvery: 5 };
/** What the filter bar takes of the lower end of the view. */
const barRoom = 102;

/** The drops that are to come and what is in stock, below a film. */
export function DailyDropsView(props: BlockViewProps<{ isSearch?: boolean }>) {
  const { attributes, currentAction, onAction, BlockItemRender, BlocksView } = props;
  // The action's tabIndex is read once, for the first render; an action that comes later does not
  // switch the tab. A missing index becomes NaN, finds no tab and falls back to UPCOMING.
  const [tab, setTab] = useState<DropTab>(
    () => dropTabs[Number(currentAction?.params?.tabIndex)] ?? 'UPCOMING',
  );
  // Just an explicit false stops the scrolling; a page state that has not set the value leaves the
  // list free.
  const isHeld = usePageState((state) => state.parentScrollEnabled === false);
  const showSingleProduct = usePageState((state) => state.showSingleProduct === true);
  const showMultipleProducts = usePageState((state) => state.showMultipleProducts === true);
  const look = { showSingleProduct, showMultipleProducts };
  // Read once here and handed down, so that the header's countdown and the list below go by the
  // same state.
  const upcoming = useUpcomingDrops();
  const collection = useInStockCollection();
  const { query, products, isLoading, listKey } = useInStockProducts();
  const refresh = useRefresh();

  const isInStock = tab === 'IN STOCK';
  // What comes below the tabs in place of something else starts with its first item.
  const bodyKey = `${tab} ${listKey} ${showSingleProduct} ${showMultipleProducts}`;
  const list = useRef<FlashListRef<Row>>(null);
  const { isDragged, isTopOffered, startAgain, ...dragListeners } = useDragFollow({
    hasNextPage: false,
    isSearch: attributes.isSearch === true,
    listKey: bodyKey,
  });

  const { width } = useWindowDimensions();
  // Kept in a ref, as a new offset alone need not draw the page again. The header's height is a
  // guess until its layout is known: a width of 396 gives 600. A height of 0 means that the view
  // is not measured yet.
  const sizes = useRef({ offset: 0, height: 0, hero: width / 0.66 });
  const [isHeroVisible, setHeroVisible] = useState(true);
  const [areTabsLow, setTabsLow] = useState(false);
  // Takes whichever measure has changed, merges it into the ref and decides anew from all three.
  // React skips the render while both answers stay the same, so this can run on every scroll
  // event. With a header of 600 the first answer turns at an offset of 300.
  const measure = (change: Partial<typeof sizes.current>) => {
    const { offset, height, hero } = Object.assign(sizes.current, change);
    setHeroVisible(offset < hero / 2);
    // The bar may lie over the lower edge of the tabs, but not over their texts.
    setTabsLow(height > 0 && hero + (2 / 3) * tabsHeight - offset > height - barRoom);
  };
  const drags = useListDrags({
    onScroll: ({ nativeEvent }) => measure({ offset: nativeEvent.contentOffset.y }),
    ...dragListeners,
  });

  // Moves the list only if it has gone past the header, and then just far enough for the tabs to
  // stand at the top. Whoever still sees part of the header stays where they are. As an effect
  // event it reads the sizes of that moment without being a dependency.
  const startBody = useEffectEvent(() => {
    const { offset, hero } = sizes.current;
    if (offset > hero) list.current?.scrollToOffset({ offset: hero, animated: false });
  });
  // Runs after the first render as well, but the offset is still 0 then and nothing moves.
  useEffect(() => {
    if (bodyKey) startBody();
  }, [bodyKey]);

  const stock = products.map((product): Row => ({ type: 'product', product }));
  // The body has at least one row, so the place below the tabs is not left blank. All upcoming
  // drops share one row, which draws them together.
  const body: Row[] = isInStock && stock.length > 0 ? stock : [{ type: isInStock ? 'notice' : 'upcoming' }];
  // The order matters: the sticky index 1 means the tabs, and the cells subtract these 2 leading
  // rows to number their products from 0.
  const rows: Row[] = [{ type: 'header' }, { type: 'tabs' }, ...body];

  // How many of the 4 columns a row takes. Whatever is not a product takes the full width. If both
  // looks are set, the single one wins; the multiple one puts four products side by side.
  const spanOf = (row: Row, index: number): number => {
    if (row.type !== 'product' || showSingleProduct) return columns;
    if (showMultipleProducts) return 1;
    return 2 * getSpanFromLayoutConfig({ item: row.product, index, layoutConfig });
  };

  // The cards are drawn again only for another one.
  const referrer = {
    name: collection?.handle ?? 'NA',
    title: collection?.title ?? 'NA',
    type: 'standard-collection',
  };

  const draw = (row: Row, index: number) => {
    switch (row.type) {
      case 'header':
        return (
          <View onLayout={({ nativeEvent }) => measure({ hero: nativeEvent.layout.height })}>
            <DailyDropsHeader isVisible={isHeroVisible} hasCountdown={upcoming.isAnyUpcoming} />
          </View>
        );
      case 'tabs':
        return <DailyDropsTabs active={tab} onChange={setTab} />;
      case 'upcoming':
        return <UpcomingDropList upcoming={upcoming} onAction={onAction} />;
      case 'notice':
        // The order decides what is said: loading comes before failure, and failure before
        // emptiness, so that "No products found." appears only once neither of the others holds.
        if (isLoading) return <CollectionSkeleton showBanner={false} />;
        if (query.isError) return <BlockItemRender block={failedList(query.refetch)} onAction={onAction} />;
        return <NothingHere style={styles.empty}>No products found.</NothingHere>;
      case 'product':
        return (
          <GridCell
            item={row.product}
            look={look}
            referrer={referrer}
            productIndex={index - 2}
            columnIndex={index - 2}
            BlockItemRender={BlockItemRender}
            BlocksView={BlocksView}
            onAction={onAction}
          />
        );
    }
  };

  // The outer view gives the visible height, which the list's own content could not tell. Until it
  // is reported, the tabs don't count as low.
  return (
    <View style={styles.fill} onLayout={({ nativeEvent }) => measure({ height: nativeEvent.layout.height })}>
      <FlashList
        ref={list}
        data={rows}
        extraData={[tab, upcoming, isHeroVisible, look, referrer, isLoading, query.isError]}
        numColumns={columns}
        stickyHeaderIndices={[1]}
        // Another tab or filter changes what is below the tabs, which themselves stay where they are.
        maintainVisibleContentPosition={{ disabled: true }}
        keyExtractor={(row, index) =>
          row.type === 'product' ? `${row.product.node?.id}-${index}` : row.type
        }
        getItemType={({ type }) => type}
        overrideItemLayout={(layout, row, index) => {
          // FlashList reads the span from the object it passes in and ignores a returned value, so
          // it has to be written here.
          layout.span = spanOf(row, index);
        }}
        renderItem={({ item, index }) => draw(item, index)}
        ListFooterComponent={isInStock ? <ListEnd {...query} /> : null}
        contentContainerStyle={styles.content}
        onEndReached={() => {
          // The end is reached on the upcoming tab too, where no further products of the stock are
          // wanted.
          if (isInStock) loadMore(query);
        }}
        onEndReachedThreshold={0.4}
        refreshing={false}
        onRefresh={() => refresh(isInStock ? query.refetch : upcoming.reload)}
        scrollEnabled={!isHeld}
        {...drags}
      />
      {isInStock && <FloatingFilterBar {...props} isAway={isDragged || areTabsLow} />}
      <BackToTop
        isShown={isTopOffered}
        duration={400}
        top={60}
        onPress={() => {
          startAgain();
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
  empty: { paddingVertical: 40 },
});
