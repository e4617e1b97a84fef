/*
 * Draws one line of an order as a touchable row: the picture on the left, then title, quantity
 * with variant, and the line's total. The texts, the picture and the press all come from one hook,
 * which also receives onAction.
 */
import type { OnAction } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Image, StyleSheet, View } from 'react-native';
import type { OrderLine as Line } from '../hooks/orders/orderRecords';
import { useOrderLineItem } from '../hooks/orders/useOrderLineItem';
import { colors } from './look';

interface OrderLineProps {
  line: Line;
  onAction?: OnAction;
}

export function OrderLine({ line, onAction }: OrderLineProps) {
  // The hook takes a block whose item is an edge, so the bare line is wrapped as a node. A
  // quantity of 2 and a variant "M / Blue" later read "2 × M / Blue"; join leaves out a null or
  // undefined variant instead of printing that word.
  const item = useOrderLineItem({ attributes: { blockItem: { node: line } }, onAction });
  return (
    <BaseTouchable onPress={() => void item.openProduct()} style={styles.line}>
      <Image source={{ uri: item.featureImg }} style={styles.picture} accessible={false} />
      <View style={styles.facts}>
        <BaseText fontFamily="medium" color={colors.ink}>
          {item.title}
        </BaseText>
        <BaseText size="sm" color={colors.slate}>
          {[`${item.quantity} ×`, item.variantTitle].join(' ')}
        </BaseText>
        <BaseText color={colors.ink}>{item.totalLineItemPriceWithCurrency}</BaseText>
      </View>
    </BaseTouchable>
  );
}

/**
 * At 72 wide, the 4 to 5 ratio makes the picture 90 high before it has loaded.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 16, paddingVertical: 8, paddingHorizontal: 24 },
  picture: { width: 72, aspectRatio: 4 / 5, backgroundColor: colors.ivory },
  facts: { flex: 1, gap: 4 },
});
