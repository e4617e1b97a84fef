import type { BlockViewProps, OnAction } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { FlashList } from '@shopify/flash-list';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { useProductFilterActions } from '../hooks/filters/usePageFilterActions';
import { useSortValue } from '../hooks/filters/useSorting';
import { useProducts } from '../hooks/lists/useProducts';
import type { ProductEdge } from '../hooks/products/records';
import { useProductListItem } from '../hooks/products/useProductListItem';
import { colors } from './look';
import { useListQuery } from './useListQuery';

/** The products of a collection or a search, as the shopper has filtered and sorted them. */
export function ProductGrid({ onAction }: BlockViewProps) {
  const query = useListQuery();
  const { currentFilters } = useProductFilterActions();
  const { selectedSort } = useSortValue();
  const { productList = [], ...list } = useProducts({
    query,
    filters: currentFilters,
    sort: selectedSort,
    limit: 12,
  });

  return (
    <StatusLayout
      style={styles.list}
      loading={list.isLoading}
      loadingLayout="product-grid"
      error={list.isError && productList.length === 0}
      onErrorRetry={() => void list.refetch()}
      empty={productList.length === 0}
      emptyText="Nothing like that here"
      onAction={onAction}
    >
      <FlashList
        data={productList}
        numColumns={2}
        keyExtractor={({ node }) => node.id}
        renderItem={({ item }) => <Card product={item} onAction={onAction} />}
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

function Card({ product, onAction }: { product: ProductEdge; onAction?: OnAction }) {
  const card = useProductListItem({ blockData: product, onAction, attributes: { gridViewListing: true } });
  return (
    <BaseTouchable
      accessibilityLabel={card.title}
      onPress={() => void card.openProduct()}
      style={styles.card}
    >
      <Image source={{ uri: card.imageUrl }} style={styles.picture} />
      <BaseText size="sm" color={colors.ink} numberOfLines={2}>
        {card.title}
      </BaseText>
      <View style={styles.prices}>
        <BaseText size="sm" fontFamily="medium" color={colors.ink}>
          {card.salePrice}
        </BaseText>
        {card.onSale && (
          <>
            <BaseText size="sm" color={colors.slate} style={styles.regular}>
              {card.regularPrice}
            </BaseText>
            <BaseText size="sm" color={colors.clay}>
              {card.salePercentage}
            </BaseText>
          </>
        )}
      </View>
    </BaseTouchable>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingHorizontal: 8, paddingBottom: 24 },
  card: { margin: 8, gap: 4 },
  picture: { width: '100%', aspectRatio: 4 / 5, marginBottom: 4, backgroundColor: colors.ivory },
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 8 },
  regular: { textDecorationLine: 'line-through' },
});
