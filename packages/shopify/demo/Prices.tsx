/*
 * Sets a product's prices in one wrapping row: the sale price first, then the regular price and
 * the percentage where they exist.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { StyleSheet, View } from 'react-native';
import { colors } from './look';

interface PricesProps {
  salePrice: string;
  /** Shown struck out, when there is one. */
  regularPrice?: string | null;
  /**
   * Given without a sign: "20%" is shown as "−20%".
   */
  salePercentage?: string | null;
  isLarge?: boolean;
}

/**
 * The two optional texts are tested through Boolean, so null, undefined or an empty string draws
 * nothing and no bare string ends up directly in a View, which React Native does not allow.
 */
export function Prices({ salePrice, regularPrice, salePercentage, isLarge = false }: PricesProps) {
  // One size for all three texts keeps them even on their shared baseline.
  const size = isLarge ? 'lg' : 'sm';
  return (
    <View style={styles.prices}>
      <BaseText size={size} fontFamily="medium" color={colors.ink}>
        {salePrice}
      </BaseText>
      {Boolean(regularPrice) && (
        <BaseText size={size} color={colors.slate} style={styles.regular}>
          {regularPrice}
        </BaseText>
      )}
      {Boolean(salePercentage) && (
        <BaseText size={size} color={colors.clay}>
          {`−${salePercentage}`}
        </BaseText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  regular: { textDecorationLine: 'line-through' },
});
