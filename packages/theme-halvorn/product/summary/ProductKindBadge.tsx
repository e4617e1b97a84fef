/*
 * Draws a small label with the words that panelMake finds for a product's type and tags, and takes
 * up no room where it finds none.
 */
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { panelMake } from './panelMake';

const { color, spacing } = HvnStyleTokens;

/** Tells how a garment is made; nothing where the catalogue does not. */
export function ProductKindBadge({ product }: { product: Partial<ProductRecord> }) {
  // Both type and tags may be missing from the product; panelMake then gives undefined, and so no
  // empty badge is drawn.
  const make = panelMake(product);
  return make ? (
    <View style={styles.badge}>
      <HvnText size="nano" color="#8A5A00">
        {make}
      </HvnText>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: spacing.small,
    paddingVertical: spacing.nano,
    borderRadius: 4,
    backgroundColor: color.lightOrange,
  },
});
