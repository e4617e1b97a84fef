/*
 * Shows up to eight product cards in a row that scrolls sideways, from a named collection or from
 * the recommendations for the page's product.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { ScrollView, StyleSheet, View } from 'react-native';
import { readProduct } from '../data/catalogue/productRecord';
import { useProducts } from '../hooks/lists/useProducts';
import { ProductCard } from './ProductCard';

interface RowAttributes {
  collectionHandle?: string;
}

/** The first products of a collection, else what goes with the product of the page. */
export function ProductRow({ attributes, blockData, onAction }: BlockViewProps<RowAttributes>) {
  const { collectionHandle } = attributes;
  const productRecommendationId = readProduct(blockData)?.node.id;
  // A collection handle wins, even on a product's page. An empty handle counts as none and falls
  // back to the recommendations.
  const query = collectionHandle ? { collectionHandle } : { productRecommendationId };
  const { productList = [] } = useProducts({ query, limit: 8 });
  // This also holds while the products load, so the row appears once there is something in it.
  if (productList.length === 0) return null;
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
      {productList.map((product) => (
        <View key={product.node.id} style={styles.card}>
          <ProductCard product={product} onAction={onAction} />
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * A sideways scroller gives its children no width to fill, so each card needs its own. Eight cards
 * take 8 × 150 + 7 × 16 + 2 × 24 = 1360.
 */
const styles = StyleSheet.create({
  cards: { gap: 16, paddingHorizontal: 24, paddingVertical: 12 },
  card: { width: 150 },
});
