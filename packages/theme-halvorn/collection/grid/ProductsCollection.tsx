import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { failedList } from '@plovista/shopify/blocks/listNotices';
import { useSearchLoading } from '@plovista/shopify/hooks/search/useSearch';
import type { FlashListRef, ViewToken } from '@shopify/flash-list';
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { NothingHere } from '../../ui/NothingHere';
import { BackToTop } from '../BackToTop';
import { CollectionSkeleton } from '../CollectionSkeleton';
import { collectionTemplate } from '../collectionTemplate';
import { collectionOf, type PageCollection } from '../pageCollection';
import { FloatingFilterBar } from './FloatingFilterBar';
import { GridHeader, type GridHeaderTexts } from './GridHeader';
import { type GridItem, type GridLayout, gridBanners, isBannerTile, withBanners } from './gridItems';
import { isAwaited } from './isAwaited';
import { ProductGrid } from './ProductGrid';
import { reportList } from './reportList';
import { useDragFollow } from './useDragFollow';
import { useGridProducts } from './useGridProducts';
import { useVideo } from './useVideo';

interface GridAttributes extends GridHeaderTexts {
  isSearch?: boolean;
  defaultLayoutConfig?: GridLayout;
}

/** The products of a collection or of a search, with what heads them and the bar that filters and sorts them. */
export function ProductsCollection(props: BlockViewProps<GridAttributes>) {
  const { attributes, currentAction, BlockItemRender, BlocksView, onAction } = props;
  const isSearch = attributes.isSearch === true;
  const pageState = usePageStateApi();
  const pageData = usePageState((state) => state.blockData);
  const collection = usePageState((state) => collectionOf(state.blockData));
  const isPageLoading = usePageState((state) => state.blockDataSourceLoading);
  const showSingleProduct = usePageState((state) => state.showSingleProduct === true);
  const showMultipleProducts = usePageState((state) => state.showMultipleProducts === true);
  const { query, products = [], isIdle, listKey, totalCount, filters } = useGridProducts(isSearch);
  useSearchLoading(isSearch && query.isFetching && products.length === 0);
  const banners = gridBanners();
  const fadeTime = Number(settings.collection_categories_back_to_top_duration) || 0;
  const items = showMultipleProducts ? products : withBanners(products, banners);

  const isSale = !isSearch && collectionTemplate(attributes.blockItem) === 'sale';
  const video = useVideo(isSearch || isSale ? undefined : collection.collection_video?.value);

  const listRef = useRef<FlashListRef<GridItem>>(null);
  // Each list, and each number of columns, starts at its top.
  const gridKey = `${listKey} ${showSingleProduct} ${showMultipleProducts}`;
  const { isDragged, isTopOffered, withdrawTop, startAgain, ...dragListeners } = useDragFollow({
    hasNextPage: query.hasNextPage,
    isSearch,
    listKey: gridKey,
  });

  const reportedId = useRef<string>(undefined);
  const noteItemsInView = (tokens: ViewToken<GridItem>[]) => {
    if (tokens.some(({ index }) => index === 0)) withdrawTop();
    const page = pageState.getState();
    if (page.scrollDirection === 'up') return;
    const seen = tokens.flatMap(({ item, index }) =>
      isBannerTile(item) || !item.node ? [] : { product: item, index },
    );
    if (seen.length === 0) return;
    const isOpened = collection.id !== reportedId.current;
    reportedId.current = collection.id;
    reportList({ seen, pageData: attributes.blockItem, page, isSearch, isOpened });
  };

  // The cards are drawn again only for others of these.
  const look = { showSingleProduct, showMultipleProducts };
  const referrer = referrerOf(isSearch, collection);

  // There is no word yet to search for.
  if (isIdle && isSearch) {
    return (
      <ScrollView keyboardShouldPersistTaps="handled">
        <BlockItemRender block={earlierSearches} onAction={onAction} />
      </ScrollView>
    );
  }
  // What heads the products would push them down, if it came after them.
  const lacksCollection = !isSearch && !collection.id;
  if (lacksCollection && !isPageLoading) {
    return (
      <BlockItemRender
        block={noCollection}
        BlocksView={BlocksView}
        currentAction={currentAction}
        onAction={onAction}
      />
    );
  }
  const saleBanner = isSale && (
    <BlockItemRender
      block={{ name: 'halvorn/collection-banner', attributes: {} }}
      blockData={pageData}
      onAction={onAction}
    />
  );
  return (
    <View style={styles.page}>
      <BackToTop
        isShown={isTopOffered}
        duration={fadeTime}
        top={isSearch ? 0 : HvnStyleTokens.spacing.md}
        onPress={() => {
          startAgain();
          // On the way the list would measure what it passes, which stops it.
          listRef.current?.scrollToOffset({ offset: 0, animated: false });
        }}
      />
      {lacksCollection || isAwaited(query, products) ? (
        <View style={styles.fill}>{!isSearch && <CollectionSkeleton showBanner={false} />}</View>
      ) : (
        <ProductGrid
          key={gridKey}
          listRef={listRef}
          items={items}
          look={look}
          referrer={referrer}
          layoutConfig={attributes.defaultLayoutConfig}
          query={query}
          header={
            isSearch
              ? null
              : saleBanner || (
                  <GridHeader
                    collection={collection}
                    texts={attributes}
                    totalCount={totalCount}
                    video={video}
                  />
                )
          }
          notice={
            query.isError ? (
              <BlockItemRender block={failedList(query.refetch)} onAction={onAction} />
            ) : (
              <>
                {saleBanner}
                <NothingHere style={styles.empty}>No products found.</NothingHere>
              </>
            )
          }
          BlockItemRender={BlockItemRender}
          BlocksView={BlocksView}
          onAction={onAction}
          onItemsInView={noteItemsInView}
          {...dragListeners}
        />
      )}
      <FloatingFilterBar {...props} isAway={isDragged} filters={filters} />
    </View>
  );
}

/** Also offers to try again where the collection could not be loaded. */
const noCollection = { name: 'plovista/in-app-page', attributes: { pageId: 'CollectionNotFound' } };

/** It belongs to a plug-in, without which it draws nothing. */
const earlierSearches = { name: 'plovista/recent-search-wrapper', attributes: {} };

/** Where a card says that its product was found. */
function referrerOf(isSearch: boolean, { handle, title }: PageCollection) {
  const type = 'standard-collection';
  if (isSearch) return { name: 'search-page', title: 'Search Page', type };
  return { name: handle ?? 'NA', title: title ?? 'NA', type };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: HvnStyleTokens.color.white },
  fill: { flex: 1 },
  empty: { paddingVertical: 100 },
});
