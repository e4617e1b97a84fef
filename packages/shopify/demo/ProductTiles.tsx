/*
 * Lays out a list of products as a grid of cards and loads further pages as the shopper scrolls.
 * The caller runs the query and passes the whole result in, so this component reads its flags and
 * calls its refetch and fetchNextPage but does not know what was asked for.
 */
import type { OnAction } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { FlashList } from '@shopify/flash-list';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { useProducts } from '../hooks/lists/useProducts';
import { colors } from './look';
import { ProductCard } from './ProductCard';

interface ProductTilesProps {
  list: ReturnType<typeof useProducts>;
  emptyText: string;
  onAction?: OnAction;
}

/** A list of products in two columns, or more on a wide screen, page after page. */
export function ProductTiles({ list, emptyText, onAction }: ProductTilesProps) {
  // An error replaces the grid only while no products are loaded, so a failed later page does not
  // take away what is already there.
  const { productList = [] } = list;
  // One column per full 260 of width, but at least two: 390 gives 2, 800 gives 3 and 1040 gives 4.
  // The next page is asked for about one screen before the end, and not while another fetch is
  // running.
  const { width } = useWindowDimensions();
  return (
    <StatusLayout
      style={styles.list}
      loading={list.isLoading}
      loadingLayout="product-grid"
      error={list.isError && productList.length === 0}
      onErrorRetry={() => void list.refetch()}
      empty={productList.length === 0}
      emptyText={emptyText}
      emptyRetry={() => void onAction?.({ action: 'GO_TO_HOME' })}
      onAction={onAction}
    >
      <FlashList
        data={productList}
        numColumns={Math.max(2, Math.floor(width / 260))}
        keyExtractor={({ node }) => node.id}
        renderItem={({ item }) => (
          <View style={styles.tile}>
            <ProductCard product={item} onAction={onAction} />
          </View>
        )}
        onEndReached={() => void (list.hasNextPage && !list.isFetching && list.fetchNextPage())}
        onEndReachedThreshold={1}
        contentContainerStyle={styles.content}
        ListFooterComponent={
          list.isFetchingNextPage ? (
            <ActivityIndicator color={colors.clay} accessibilityLabel="Loading more" />
          ) : null
        }
      />
    </StatusLayout>
  );
}

/**
 * The content's 8 and the tile's 8 make 16 at the sides, the same as the 8 and 8 between two
 * tiles.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: 8, paddingBottom: 24 },
  tile: { margin: 8 },
});
