import { StyleSheet, View } from 'react-native';
import { ProductSlotBlock, type SlotProps } from './ProductSlotBlock';

/** The blocks that a page puts over the upper corners of a product's picture. */
export const InnerBlocks = (props: SlotProps) => (
  <>
    <View style={[styles.corner, { start: 6 }]} pointerEvents="box-none">
      <ProductSlotBlock {...props} slotId="top-left" />
    </View>
    <View style={[styles.corner, { end: 6 }]} pointerEvents="box-none">
      <ProductSlotBlock {...props} slotId="top-right" />
    </View>
  </>
);

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 8, flexDirection: 'row' } });
