/*
 * Draws a product's current price and, when comparePrices reports a sale, the former price struck
 * through with the percentage off beside it. Either price may be missing or null: both go to the
 * price helpers as they come, and the component adds no check of its own.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import type { Price } from '@plovista/shopify/data/catalogue/productRecord';
import { comparePrices, priceText } from '@plovista/shopify/hooks/products/prices';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface BundlePricesProps {
  price?: Price | null;
  compareAtPrice?: Price | null;
  style?: StyleProp<ViewStyle>;
}

/** What a product costs, and what it cost before. */
export function BundlePrices({ price, compareAtPrice, style }: BundlePricesProps) {
  const { onSale, salePercentage } = comparePrices(price, compareAtPrice);
  // The former price is turned into text even when there is no sale; onSale alone decides whether
  // it is drawn.
  const [now, before] = useFresh(() => [priceText(price), priceText(compareAtPrice)]);
  return (
    <View style={[styles.prices, style]}>
      <ThemeText size="sm" fontFamily="bold">
        {now}
      </ThemeText>
      {onSale && (
        <>
          <ThemeText size="sm" color="#6A707C" style={styles.before}>
            {before}
          </ThemeText>
          <ThemeText size="sm" color="#A3461F">{`${salePercentage} OFF`}</ThemeText>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 6 },
  before: { textDecorationLine: 'line-through' },
});
