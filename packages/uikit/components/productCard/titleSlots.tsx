import type { SlotProps } from '@plovista/core-theme/productCard/third/ProductSlotBlock';
import { ProductSlotBlock } from '@plovista/core-theme/productCard/third/ProductSlotBlock';
import { StyleSheet, View } from 'react-native';

/** The blocks that a page puts between a product's picture and its name. */
export const AboveTitle = (props: SlotProps) => (
  <View style={styles.line}>
    <ProductSlotBlock {...props} slotId="above-title" />
  </View>
);

/** Those below its prices. */
export const BelowTitle = (props: SlotProps) => (
  <View style={styles.line}>
    <ProductSlotBlock {...props} slotId="below-title" />
  </View>
);

const styles = StyleSheet.create({ line: { flexDirection: 'row', flexWrap: 'wrap' } });
