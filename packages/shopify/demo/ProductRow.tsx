import type { BlockViewProps } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useProducts } from '../hooks/lists/useProducts';
import { readProduct } from '../hooks/products/records';
import { colors } from './look';
import { ProductCard } from './ProductCard';

/** What goes with the product of the page; nothing when the shop knows of nothing. */
export function ProductRow({ blockData, onAction }: BlockViewProps) {
  const productRecommendationId = readProduct(blockData)?.node.id;
  const { productList = [] } = useProducts({ query: { productRecommendationId }, limit: 8 });
  if (productList.length === 0) return null;
  return (
    <View style={styles.row}>
      <BaseText
        size="lg"
        fontFamily="bold"
        color={colors.ink}
        style={styles.title}
        accessibilityRole="header"
      >
        Goes well with it
      </BaseText>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {productList.map((product) => (
          <View key={product.node.id} style={styles.card}>
            <ProductCard product={product} onAction={onAction} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: 12, paddingVertical: 24 },
  title: { paddingHorizontal: 24 },
  cards: { gap: 16, paddingHorizontal: 24 },
  card: { width: 150 },
});
