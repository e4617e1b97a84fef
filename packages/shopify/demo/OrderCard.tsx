/*
 * Shows one order as a card that opens its detail when pressed. useOrderItem takes the order edge
 * and gives back the number, date, total, status and items; the status then goes through
 * useFullfillmentStatus, along with the order's node, to become the label on the card.
 */
import type { OnAction } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Image, StyleSheet, View } from 'react-native';
import type { OrderEdge } from '../hooks/orders/orderRecords';
import { useFullfillmentStatus } from '../hooks/orders/useFullfillmentStatus';
import { useOrderItem } from '../hooks/orders/useOrderItem';
import { colors } from './look';

interface OrderCardProps {
  order: OrderEdge;
  onAction?: OnAction;
}

export function OrderCard({ order, onAction }: OrderCardProps) {
  const item = useOrderItem({ attributes: { blockItem: order }, onAction });
  const { label } = useFullfillmentStatus(item.status, { order: order.node });
  // The card shows four pictures at most: an order of six items gives the first four. The index
  // serves as key, since a line's variant may be missing and can't be relied on for an id.
  return (
    <BaseTouchable onPress={() => void item.openOrderDetail()} style={styles.card}>
      <View style={styles.row}>
        <BaseText size="md" fontFamily="medium" color={colors.ink}>
          {`Order ${item.orderId}`}
        </BaseText>
        <BaseText size="md" color={colors.ink}>
          {item.orderTotalAmountWithCurrency}
        </BaseText>
      </View>
      <View style={styles.row}>
        <BaseText size="sm" color={colors.slate}>
          {item.orderDate}
        </BaseText>
        <BaseText size="sm" color={colors.clay}>
          {label}
        </BaseText>
      </View>
      <View style={styles.pictures}>
        {item.lineItems.slice(0, 4).map(({ variant }, index) => (
          <Image
            key={index}
            source={{ uri: variant?.image?.url }}
            style={styles.picture}
            accessible={false}
          />
        ))}
      </View>
    </BaseTouchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6, marginBottom: 12, padding: 16, borderRadius: 2, backgroundColor: colors.ivory },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  pictures: { flexDirection: 'row', gap: 8, marginTop: 6 },
  picture: { width: 56, aspectRatio: 4 / 5, backgroundColor: colors.paper },
});
