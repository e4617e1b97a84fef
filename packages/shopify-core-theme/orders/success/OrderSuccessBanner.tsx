/*
 * Thanks the customer with a large check mark, a heading and two lines of text. The order is
 * looked up just for its number, and the rest is fixed text.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { SuccessCheck } from '../../icons';

/** Thanks for an order, also where the shop does not say which one it is. */
export function OrderSuccessBanner(block: BlockViewProps) {
  // There is no early return here, unlike in the summary and details on the same page. Without an
  // orderId the number's line alone is dropped. The "#" is added below, so the id is expected
  // without one.
  const { orderId } = useOrderItem(block);
  return (
    <View style={styles.banner}>
      <SuccessCheck width={128} height={128} style={styles.check} />
      {orderId ? <ThemeText size="md">{`Order #${orderId}`}</ThemeText> : null}
      <ThemeText size="xl" fontFamily="bold" accessibilityRole="header">
        Thank You!
      </ThemeText>
      <ThemeText size="md" fontFamily="bold">
        Your order is confirmed
      </ThemeText>
      <ThemeText color="#6B7280" style={styles.centered}>
        We will keep you updated on your order status
      </ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingVertical: 32 },
  check: { marginBottom: 8 },
  centered: { textAlign: 'center' },
});
