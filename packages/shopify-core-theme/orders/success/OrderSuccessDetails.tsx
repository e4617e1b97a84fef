/*
 * Lists the contact, addresses, shipping method and payment status of an order as small titled
 * groups. useOrderItem supplies the raw values, the helpers in successTexts turn them into lines
 * of text, and Fact draws each group. Without an order the whole section is left out.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../../text/StartText';
import { SectionTitle } from './SectionTitle';
import { addressLines, shippingMethod, statusInWords } from './successTexts';

/** Whom the order is for, where it goes and how it was paid. */
export function OrderSuccessDetails(block: BlockViewProps) {
  const order = useOrderItem(block);
  if (!order.order) return null;
  // A missing email still gives one empty line under its title. The payment group disappears when
  // there is no value, and the shipping method then takes the full row.
  return (
    <View>
      <SectionTitle>Order Details</SectionTitle>
      <View style={styles.facts}>
        <Fact title="Contact Information" lines={[order.email ?? '']} />
        <View style={styles.pair}>
          <Fact title="Shipping Address" lines={addressLines(order.shippingAddress)} />
          <Fact title="Billing Address" lines={addressLines(order.billingAddress)} />
        </View>
        <View style={styles.pair}>
          <Fact title="Shipping Method" lines={[shippingMethod(order.totalShippingPrice)]} />
          {order.paymentMethod ? (
            <Fact title="Payment Status" lines={[statusInWords(order.paymentMethod)]} />
          ) : null}
        </View>
      </View>
    </View>
  );
}

/**
 * Takes an equal share of its row through flex, so two side by side get half each. Lines are keyed
 * by position because two of them may read the same.
 */
const Fact = ({ title, lines }: { title: string; lines: string[] }) => (
  <View style={styles.fact}>
    <StartText fontFamily="bold" accessibilityRole="header">
      {title}
    </StartText>
    {lines.map((line, index) => (
      <StartText key={index} color="#4B5563">
        {line}
      </StartText>
    ))}
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: 24, padding: 16 },
  pair: { flexDirection: 'row', gap: 16 },
  fact: { flex: 1, gap: 4 },
});
