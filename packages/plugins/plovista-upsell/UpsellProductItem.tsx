/*
 * Draws one product as a row that opens its page, with a button below that puts it into the bag.
 * useProductListItem supplies the texts, the prices and both handlers, so the row decides only
 * which parts to show.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { type CardAttributes, useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { Button } from '@plovista/ui/buttons/Button';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';

/** A product in a row, with the way into the bag. */
export function UpsellProductItem(block: BlockViewProps<CardAttributes>) {
  const card = useProductListItem(block);
  // An empty picture, regular price or percentage leaves its part out, so a product without a
  // reduction shows just its sale price.
  const { title, imageUrl, salePrice, regularPrice, salePercentage } = card;
  // The button stands beside the touchable area, not in it, so a press on it does not open the
  // product as well. Its label names the product, because the visible title is the same in each
  // row. Without the right to purchase only the button goes, and the row still opens the page.
  return (
    <View style={styles.card}>
      <AppTouchable
        accessibilityLabel={`${title}, ${salePrice}`}
        onPress={() => void card.openProduct()}
        style={styles.product}
      >
        {imageUrl ? <UrlImage uri={imageUrl} resizeMode="cover" style={styles.picture} /> : null}
        <View style={styles.texts}>
          <ThemeText numberOfLines={2}>{title}</ThemeText>
          <View style={styles.prices}>
            <ThemeText fontFamily="medium">{salePrice}</ThemeText>
            {regularPrice ? (
              <ThemeText size="sm" color="#6B7280" style={styles.struck}>
                {regularPrice}
              </ThemeText>
            ) : null}
            {salePercentage ? (
              <ThemeText size="sm" color="#C81E1E">{`${salePercentage} Off`}</ThemeText>
            ) : null}
          </View>
        </View>
      </AppTouchable>
      {!card.isDisablePurchase && (
        <Button
          title="Add to cart"
          label={`Add to cart: ${title}`}
          size="sm"
          isOutline
          color="#1B1B1B"
          isLoading={card.adding}
          onPress={() => void card.onAddToCart()}
          buttonStyle={styles.button}
        />
      )}
    </View>
  );
}

/**
 * The texts take the width that the 80 wide picture leaves, and the prices wrap when they do not
 * fit on one line.
 */
const styles = StyleSheet.create({
  card: { padding: 8, borderRadius: 8, backgroundColor: '#FFFFFF' },
  product: { flexDirection: 'row', gap: 12 },
  picture: { width: 80, height: 80, borderRadius: 4 },
  texts: { flex: 1, gap: 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  struck: { textDecorationLine: 'line-through' },
  button: { alignSelf: 'flex-end' },
});
