/*
 * Shows the title, prices, saving and tax note at the head of a product's page, all taken from one
 * hook that is given no product by its caller.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { StyleSheet, View } from 'react-native';
import { useProductDetail } from '../hooks/products/useProductDetail';
import { colors } from './look';
import { Prices } from './Prices';

/** What a product's page tells of it, in the variant that the shopper has chosen. */
export function ProductFacts({ onAction }: BlockViewProps) {
  // The result is spread into Prices, so its price fields must keep the names that Prices expects.
  // There isLarge stands after the spread and wins over a field of the same name. The saved amount
  // appears only while onSale holds.
  const detail = useProductDetail({ onAction });
  return (
    <View style={styles.facts}>
      <BaseText size="xl" fontFamily="bold" color={colors.ink} accessibilityRole="header">
        {detail.title}
      </BaseText>
      <Prices {...detail} isLarge />
      {detail.onSale && <BaseText color={colors.clay}>{`You save ${detail.savedAmount}`}</BaseText>}
      {detail.tax_included_text && (
        <BaseText size="sm" color={colors.slate}>
          {detail.tax_included_text}
        </BaseText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 6, paddingTop: 24, paddingHorizontal: 24 },
});
