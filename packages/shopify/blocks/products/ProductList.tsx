import { itemKeys } from '@plovista/app/list/itemKeys';
import type { BlockViewProps } from '@plovista/app/types';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { Layout, type LayoutProps } from '@plovista/ui/layout/Layout';
import { FlashList } from '@shopify/flash-list';
import { FlatList, type FlatListProps, StyleSheet } from 'react-native';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import type { FilterSelection } from '../../data/fields/filters';
import { loadMore } from '../../hooks/lists/loadMore';
import { useProducts } from '../../hooks/lists/useProducts';
import { ListEnd } from '../ListEnd';
import { emptyList, failedList } from '../listNotices';
import { cardBlock, nameQuery, readQuery } from './productListRules';

/** What both kinds of list know. */
type ListLook = Pick<
  FlatListProps<ProductEdge>,
  | 'style'
  | 'contentContainerStyle'
  | 'showsHorizontalScrollIndicator'
  | 'showsVerticalScrollIndicator'
  | 'ListHeaderComponent'
  | 'onScroll'
>;

export interface ProductListProps extends Partial<Pick<BlockViewProps, 'BlockItemRender' | 'onAction'>> {
  collectionQuery?: { id?: string; handle?: string };
  search?: { query?: string };
  productIds?: string[];
  /** Lists what goes with this product. */
  productRecommendationId?: string;
  appliedFilters?: FilterSelection | null;
  appliedSort?: unknown;
  /** How many come at a time. */
  limit?: number;
  /** Where the list stands, for reports. */
  surface?: string;
  referrer?: { name?: string; type?: string; title?: string };
  /** More parameters of the request, which win over the others. */
  additionalQueryParams?: UnknownRecord;
  /** Chooses or changes what is shown of the loaded products. */
  beforeProductRender?: (products: ProductEdge[]) => ProductEdge[];
  loadingComponent?: LayoutProps['loadingComponent'];
  loadingLayout?: string;
  layoutProps?: LayoutProps;
  /** One strip to scroll sideways in place of two columns. */
  horizontal?: boolean;
  disablePagination?: boolean;
  /** For a list that stands within a page that scrolls. */
  useFlatlist?: boolean;
  flashListProps?: ListLook & Pick<FlatListProps<ProductEdge>, 'maintainVisibleContentPosition'>;
  itemsDisabled?: boolean;
  /** The block type of the cards. */
  customProductGridBlock?: string;
  /** Laid over the attributes of each card. */
  blockAttributes?: UnknownRecord;
  numColumns?: number;
  hideWhenEmpty?: boolean;
}

/** The products of a collection, of a search, of a list of ids, or those that go with a product. */
export function ProductList(props: ProductListProps) {
  const { onAction, BlockItemRender, layoutProps, horizontal = false, disablePagination = false } = props;
  const query = readQuery(props);
  const { productList, isLoading, isError, refetch, ...state } = useProducts({
    query,
    filters: props.appliedFilters,
    sort: props.appliedSort,
    limit: props.limit,
    surface: props.surface,
    ...props.additionalQueryParams,
  });
  const shown =
    productList && props.beforeProductRender ? props.beforeProductRender(productList) : productList;
  const card = cardBlock(props);

  const draw = (notice: BlockRecord) =>
    BlockItemRender ? <BlockItemRender block={notice} onAction={onAction} /> : null;
  if (isError && !productList) return draw(failedList(refetch));
  if (shown?.length === 0) return props.hideWhenEmpty ? null : draw(emptyList());

  const products = shown ?? [];
  const keys = itemKeys(products, ({ node }) => node.id);
  const list = {
    bounces: false,
    data: products,
    keyExtractor: (_: ProductEdge, index: number) => keys[index] ?? String(index),
    renderItem: ({ item, index }: { item: ProductEdge; index: number }) =>
      BlockItemRender ? (
        <BlockItemRender block={card} blockData={item} blocksViewItemIndex={index} onAction={onAction} />
      ) : null,
    onEndReachedThreshold: 0.5,
    onEndReached: () => {
      if (!disablePagination) loadMore(state);
    },
    ListFooterComponent: <ListEnd {...state} />,
  };
  const { maintainVisibleContentPosition, ...look } = props.flashListProps ?? {};
  const key = `custom-collection-${nameQuery(query)}`;
  return (
    <Layout
      loading={isLoading}
      loadingLayout={props.loadingLayout ?? 'product-grid'}
      loadingComponent={props.loadingComponent}
      style={[styles.fill, horizontal && isLoading && styles.awaited]}
      {...layoutProps}
    >
      {props.useFlatlist ? (
        <FlatList
          key={key}
          contentContainerStyle={horizontal ? styles.strip : styles.grid}
          {...look}
          maintainVisibleContentPosition={maintainVisibleContentPosition}
          {...list}
          horizontal={horizontal}
          numColumns={horizontal ? 1 : 2}
        />
      ) : (
        <FlashList
          key={key}
          contentContainerStyle={horizontal ? styles.strip : styles.grid}
          {...look}
          {...list}
          style={StyleSheet.flatten(look.style)}
          horizontal={horizontal}
          numColumns={horizontal ? 1 : 2}
        />
      )}
    </Layout>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  // About as high as a strip of cards, so that what is below it stays in place.
  awaited: { minHeight: 328 },
  grid: { paddingHorizontal: 6, paddingVertical: 6 },
  strip: { paddingEnd: 12 },
});
