/*
 * Shows one product as a card with picture, title, prices and notes on stock, and opens the
 * product when pressed. The hook turns the product edge into ready texts and flags, and the whole
 * result is spread into Prices, which picks out the props it knows. The heart gets the product
 * itself, not the hook's result.
 */
import type { OnAction } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Image, StyleSheet, View } from 'react-native';
import type { ProductEdge } from '../data/catalogue/productRecord';
import { useProductListItem } from '../hooks/products/useProductListItem';
import { Heart } from './Heart';
import { colors } from './look';
import { Prices } from './Prices';

interface ProductCardProps {
  product: ProductEdge;
  onAction?: OnAction;
}

/** A screen reader reads all of the card's texts, so it has no label of its own. */
export function ProductCard({ product, onAction }: ProductCardProps) {
  // The heart is a sibling of the touchable, not a child, so pressing it does not also open the
  // product. It comes after the card because later siblings are drawn on top.
  const card = useProductListItem({ blockData: product, onAction });
  return (
    <View>
      <BaseTouchable onPress={() => void card.openProduct()} style={styles.card}>
        <Image
          source={{ uri: card.imageUrl }}
          style={[styles.picture, card.outOfStock && styles.soldOut]}
          accessible={false}
        />
        <BaseText size="sm" color={colors.ink} numberOfLines={2}>
          {card.title}
        </BaseText>
        <Prices {...card} />
        {card.outOfStock && (
          <BaseText size="sm" color={colors.slate}>
            Sold out
          </BaseText>
        )}
        {card.show_last_few_remaining && (
          <BaseText size="sm" color={colors.clay}>
            {card.last_few_remaining_text}
          </BaseText>
        )}
      </BaseTouchable>
      <View style={styles.heart}>
        <Heart product={product} onAction={onAction} />
      </View>
    </View>
  );
}

/**
 * The picture takes its height from its width, so the card needs a parent that sets a width. Using
 * end instead of right moves the heart to the left corner in right-to-left layouts.
 */
const styles = StyleSheet.create({
  card: { gap: 4 },
  picture: { width: '100%', aspectRatio: 4 / 5, marginBottom: 4, backgroundColor: colors.ivory },
  soldOut: { opacity: 0.4 },
  heart: { position: 'absolute', top: 0, end: 0 },
});
