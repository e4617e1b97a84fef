/*
 * Shows the heading of a product's page: title, subtitle, prices and tax note on one side, the
 * rating on the other. `useProductDetail` works out the values from the block's props, and each
 * optional part is left out when its value is empty.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { StyleSheet, View } from 'react-native';
import type { ProductDataAttributes } from '../product/productDataAttributes';
import { ThemeText } from './components/ThemeText';

export function TervoltProductData(props: BlockViewProps<ProductDataAttributes>) {
  const detail = useProductDetail(props);
  // The regular price is drawn only while the product is on sale, so having one is not enough to
  // show it struck through.
  const {
    product_subtitle: subtitle,
    regularPrice,
    tax_included_text: taxes,
    reviews_count: reviews,
  } = detail;
  // The rating may be absent or a text. `Number` makes 4.5 of `'4.5'` and NaN of undefined, and
  // NaN is not above 0. The comparison also yields a real boolean: a bare 0 before `&&` would be
  // rendered, and React Native throws on text outside a `Text`.
  const hasRating = Number(detail.average_rating) > 0;
  return (
    <View style={styles.block}>
      <View style={styles.texts}>
        <ThemeText fontFamily="bold" size="lg" accessibilityRole="header">
          {detail.title}
        </ThemeText>
        {subtitle ? <ThemeText color="#4B5563">{String(subtitle)}</ThemeText> : null}
        <View style={styles.prices}>
          <ThemeText fontFamily="medium" size="md">
            {detail.salePrice}
          </ThemeText>
          {detail.onSale && regularPrice ? (
            <ThemeText color="#6B7280" style={styles.struck}>
              {regularPrice}
            </ThemeText>
          ) : null}
        </View>
        {taxes ? (
          <ThemeText size="sm" color="#6B7280">
            {taxes}
          </ThemeText>
        ) : null}
      </View>
      {hasRating && (
        <View style={styles.rating}>
          <View style={styles.stars}>
            <Icon name="star" size={14} color="#111827" />
            <ThemeText fontFamily="medium">{String(detail.average_rating)}</ThemeText>
          </View>
          {Number(reviews) > 0 && <ThemeText size="sm">{`${reviews} Review`}</ThemeText>}
        </View>
      )}
    </View>
  );
}

/**
 * `texts` takes the width that the rating leaves, so a long title wraps instead of pushing the
 * rating out.
 */
const styles = StyleSheet.create({
  block: { flexDirection: 'row', gap: 12, padding: 12, backgroundColor: '#FFFFFF' },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  struck: { textDecorationLine: 'line-through' },
  rating: { alignSelf: 'flex-start', alignItems: 'center', gap: 4, padding: 8, backgroundColor: '#F3F4F6' },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
