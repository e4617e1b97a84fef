/*
 * Holds the parts of a product card that are text alone: the name, the price line and the labels.
 * They get finished values from the card and keep no state, so currency and the choice of labels
 * are settled before they are drawn. The price line and the labels leave out what is empty, so
 * that no stray gap or mark remains.
 */
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import type { kindOf } from './cardRules';

const { color, spacing } = HvnStyleTokens;

interface ProductDataProps {
  title?: string;
  productTitle?: TextStyle;
}

/** A product's name on its card. */
export const ProductData = ({ title, productTitle }: ProductDataProps) => (
  <HvnText size="small" style={productTitle}>
    {title}
  </HvnText>
);

interface PriceDataProps {
  /** Empty unless the product is reduced. */
  regularPrice?: string;
  /**
   * Drawn as it comes, so the caller has already put it in its final form.
   */
  salePrice?: string;
  /** As "20 %". */
  salePercentage?: string | null;
  /**
   * Makes the price one step larger, for cards that stand in a row.
   */
  horizontal?: boolean;
  __plovistaCustomStyles?: { price_data_container?: ViewStyle };
}

/** What a product costs, and what it has cost before. */
export function PriceData(props: PriceDataProps) {
  // The custom styles are called styled here because styles is the sheet below. A text of blanks
  // counts as empty for the old price and the percentage. The percentage loses its inner spaces,
  // so "20 %" is shown as "20% Off".
  const { regularPrice, salePrice, salePercentage, horizontal, __plovistaCustomStyles: styled } = props;
  return (
    <View style={styled?.price_data_container}>
      <HvnText size={horizontal ? 'base' : 'small'} face="medium">
        {regularPrice?.trim() ? (
          <>
            <HvnText size="mini" color="textSemiLight" style={styles.struck}>
              {regularPrice}
            </HvnText>
            {'  '}
          </>
        ) : null}
        {salePrice}
        {salePercentage?.trim() ? (
          <HvnText size="mini" color="pink">{`  ${salePercentage.replace(/\s/g, '')} Off`}</HvnText>
        ) : null}
      </HvnText>
    </View>
  );
}

interface LabelsProps {
  kind: ReturnType<typeof kindOf>;
  onSale: boolean;
}

/** What speaks for a product; nothing when nothing does. */
export function Labels({ kind, onSale }: LabelsProps) {
  // A condition that fails leaves false or undefined in the list, and the filter takes these out.
  // The order here is the order on the card, and the texts differ from each other, so they can
  // serve as keys.
  const labels = [kind.isCustomisable && 'Customisable', kind.isNew && 'New', onSale && 'Sale'].filter(
    (label) => typeof label === 'string',
  );
  // An empty view would still take up a gap in the column of texts around it; null takes none.
  if (labels.length === 0) return null;
  return (
    <View style={styles.labels}>
      {labels.map((label) => (
        <View key={label} style={[styles.label, label === 'Customisable' && styles.warm]}>
          <HvnText size={10} color={label === 'Customisable' ? '#8A5A00' : 'darkOrange'}>
            {label}
          </HvnText>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  struck: { textDecorationLine: 'line-through' },
  labels: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.nano },
  label: { paddingHorizontal: spacing.mini, paddingVertical: 2, borderRadius: 3, backgroundColor: '#FDECEC' },
  warm: { backgroundColor: color.lightOrange },
});
