import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { useFresh } from '@plovista/core/hooks/drawing';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { failedList } from '@plovista/shopify/blocks/listNotices';
import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { type NativeScrollEvent, StyleSheet, View } from 'react-native';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { BackToTop } from '../BackToTop';
import { CollectionSkeleton } from '../CollectionSkeleton';
import { collectionTemplate } from '../collectionTemplate';
import { FloatingFilterBar } from './FloatingFilterBar';
import { useVideo } from './GetVideo';
import { GridHeader, type GridHeaderTexts, SaleBanner } from './GridHeader';
import { type GridItem, type GridLayout, gridBanners, isBannerTile, withBanners } from './gridItems';
import { ProductGrid } from './ProductGrid';
import { reportList } from './reportList';
import { afterDrag } from './scrollRules';
import { useGridProducts } from './useGridProducts';

interface GridAttributes extends GridHeaderTexts {
  isSearch?: boolean;
  defaultLayoutConfig?: GridLayout;
}

/** The products of a collection or of a search, with what heads them and the bar that filters and sorts them. */
export function ProductsCollection(props: BlockViewProps<GridAttributes>) {
  const { attributes, BlockItemRender, BlocksView, onAction } = props;
  const isSearch = attributes.isSearch === true;
  const pageState = usePageStateApi();
  const pageData = usePageState((state) => state.blockData);
  const showSingleProduct = usePageState((state) => state.showSingleProduct === true);
  const showMultipleProducts = usePageState((state) => state.showMultipleProducts === true);
  const { query, products = [], isIdle, listKey, totalCount, filters } = useGridProducts(isSearch);
  const banners = useFresh(gridBanners);
  const fadeTime = useFresh(() => Number(settings.collection_categories_back_to_top_duration) || 0);
  const items = showMultipleProducts ? products : withBanners(products, banners);

  const isSale = !isSearch && collectionTemplate(attributes.blockItem) === 'sale';
  const videoId = valueAt(pageData, 'collection.collection_video.value');
  const video = useVideo(typeof videoId === 'string' && !isSearch && !isSale ? videoId : undefined);

  const listRef = useRef<FlashListRef<GridItem>>(null);
  const lastOffset = useRef(0);
  const [isDragged, setDragged] = useState(false);
  // Each list, and each number of columns, starts at its top.
  const gridKey = `${listKey} ${showSingleProduct} ${showMultipleProducts}`;
  const [offeredIn, setOfferedIn] = useState<string>();

  const follow = ({ contentOffset: { y }, layoutMeasurement }: NativeScrollEvent) => {
    const { scrollDirection, setPageStateVar } = pageState.getState();
    const change = afterDrag({
      offset: y,
      lastOffset: lastOffset.current,
      height: layoutMeasurement.height,
      hasNextPage: query.hasNextPage,
      isSearch,
      direction: scrollDirection,
    });
    if (!change) return;
    lastOffset.current = y;
    setOfferedIn(change.isTopOffered ? gridKey : undefined);
    if (change.direction && change.direction !== scrollDirection)
      setPageStateVar('scrollDirection', change.direction);
  };

  const noteItemsInView = (tokens: ViewToken<GridItem>[]) => {
    if (tokens.some(({ index }) => index === 0)) setOfferedIn(undefined);
    const page = pageState.getState();
    if (page.scrollDirection === 'up') return;
    const seen = tokens.flatMap(({ item, index }) =>
      isBannerTile(item) || !item.node ? [] : { product: item, index },
    );
    if (seen.length > 0) reportList({ seen, pageData: attributes.blockItem, page, isSearch });
  };

  if (isIdle) return null;
  const banner = <SaleBanner {...props} pageData={pageData} />;
  return (
    <View style={styles.page}>
      <BackToTop
        isShown={offeredIn === gridKey}
        duration={fadeTime}
        top={isSearch ? 0 : HvnStyleTokens.spacing.md}
        onPress={() => {
          setOfferedIn(undefined);
          // On the way the list would measure what it passes, which stops it.
          listRef.current?.scrollToOffset({ offset: 0, animated: false });
        }}
      />
      {query.isLoading ? (
        <View style={styles.fill}>{!isSearch && <CollectionSkeleton showBanner={false} />}</View>
      ) : (
        <ProductGrid
          key={gridKey}
          listRef={listRef}
          items={items}
          look={{ showSingleProduct, showMultipleProducts }}
          referrer={referrerOf(isSearch, pageData)}
          layoutConfig={attributes.defaultLayoutConfig}
          query={query}
          header={
            isSearch ? null : (
              <GridHeader
                texts={attributes}
                totalCount={totalCount}
                video={video}
                pageData={pageData}
                BlockItemRender={BlockItemRender}
                onAction={onAction}
              />
            )
          }
          notice={
            query.isError ? (
              <BlockItemRender block={failedList(query.refetch)} onAction={onAction} />
            ) : (
              <>
                {isSale && banner}
                <HvnText style={styles.empty}>No products found.</HvnText>
              </>
            )
          }
          BlockItemRender={BlockItemRender}
          BlocksView={BlocksView}
          onAction={onAction}
          onDragBegin={({ nativeEvent }) => {
            setDragged(true);
            follow(nativeEvent);
          }}
          onDragEnd={({ nativeEvent }) => {
            setDragged(false);
            follow(nativeEvent);
          }}
          onItemsInView={noteItemsInView}
        />
      )}
      <FloatingFilterBar {...props} isAway={isDragged} filters={filters} />
    </View>
  );
}

/** Where a card says that its product was found. */
function referrerOf(isSearch: boolean, pageData: unknown) {
  const type = 'standard-collection';
  if (isSearch) return { name: 'search-page', title: 'Search Page', type };
  const { handle, title } = (valueAt(pageData, 'collection') ?? {}) as { handle?: string; title?: string };
  return { name: handle ?? 'NA', title: title ?? 'NA', type };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
  fill: { flex: 1 },
  empty: { textAlign: 'center', paddingVertical: 200 },
});
