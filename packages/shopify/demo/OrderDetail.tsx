/*
 * Lays out a whole order from top to bottom: number, date and status, its lines, the sums and the
 * delivery address. The blockData goes to useOrderItem as the order, and the amounts are already
 * text when they reach Sums.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { StyleSheet, View } from 'react-native';
import { useFullfillmentStatus } from '../hooks/orders/useFullfillmentStatus';
import { useOrderItem } from '../hooks/orders/useOrderItem';
import { colors } from './look';
import { OrderLine } from './OrderLine';
import { Sums } from './Sums';

export function OrderDetail({ blockData, onAction }: BlockViewProps) {
  const order = useOrderItem({ attributes: { blockItem: blockData }, onAction });
  const { label } = useFullfillmentStatus(order.status, { order: order.order });
  // A missing price becomes an empty text, so its row stays and just the amount is blank. The
  // currency is taken from each price instead of being assumed.
  const money = (price?: { amount: string; currencyCode: string } | null) =>
    price ? order.withCurrency(price.amount, price.currencyCode) : '';
  // Titles can repeat within an order, so the index is what makes the line keys unique. In the
  // address, a missing second line, country or phone number is dropped before drawing instead of
  // leaving a gap.
  return (
    <View>
      <View style={styles.head}>
        <BaseText size="xl" fontFamily="bold" color={colors.ink} accessibilityRole="header">
          {`Order ${order.orderId}`}
        </BaseText>
        <BaseText color={colors.slate}>{order.orderDate}</BaseText>
        <BaseText color={colors.clay}>{label}</BaseText>
      </View>
      {order.lineItems.map((line, index) => (
        <OrderLine key={`${line.title}-${index}`} line={line} onAction={onAction} />
      ))}
      <Sums
        rows={[
          { label: 'Goods', amount: money(order.subtotalPrice) },
          { label: 'Delivery', amount: money(order.totalShippingPrice) },
          { label: 'Together', amount: order.orderTotalAmountWithCurrency ?? '' },
        ]}
      />
      {order.shippingAddress && (
        <View style={styles.address}>
          <BaseText fontFamily="medium" color={colors.ink}>
            {order.addressName}
          </BaseText>
          {[order.address1, order.address2, [order.zip, order.city].join(' '), order.country, order.phone]
            .filter(Boolean)
            .map((text) => (
              <BaseText key={text} color={colors.slate}>
                {text}
              </BaseText>
            ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 4, paddingTop: 28, paddingBottom: 12, paddingHorizontal: 24 },
  address: { gap: 2, paddingHorizontal: 24, paddingBottom: 32 },
});
