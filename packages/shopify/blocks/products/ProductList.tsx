import { itemKeys } from '@plovista/app/list/itemKeys';
import type { BlockRecord } from '@plovista/core/types';
import { Layout } from '@plovista/ui/layout/Layout';
import { FlashList } from '@shopify/flash-list';
import { FlatList, StyleSheet } from 'react-native';
import type { ProductEdge } from '../../data/catalogue/productRecord';
import { loadMore } from '../../hooks/lists/loadMore';
import { useProducts } from '../../hooks/lists/useProducts';
import { ListEnd } from '../ListEnd';
import { emptyList, failedList } from '../listNotices';
import type { ProductListProps } from './productListProps';
import { cardBlock, nameQuery, readQuery } from './productListRules';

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
