/*
 * Breaks an order's total into four titled rows on a card. The order comes from useOrderItem,
 * summarizePrices turns it into plain numbers, and those are formatted as money before one loop
 * draws all the rows. The total itself is taken ready-made from the hook and not added up from the
 * rows above it.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import { StartText } from '../text/StartText';
import { summarizePrices } from './priceSummary';

/** What an order's total is made of. */
export function OrderPriceSummary({ attributes, onAction }: BlockViewProps) {
  const { order, withCurrency, orderTotalAmountWithCurrency } = useOrderItem({ attributes, onAction });
  const { styles, theme } = useStyles(styleSheet);
  // This return has to stay below both hooks, since React needs the same hooks called on each
  // render.
  if (!order) return null;
  const { cartTotal, savings, delivery } = summarizePrices(order);
  const money = (amount: number) =>
    withCurrency(amount, order.totalPrice?.currencyCode ?? order.currencyCode);
  // Lines of 300 and 80 give a cart total of 380; a subtotal of 330 then makes savings of 50.
  const rows = [
    { title: 'Cart Total', value: money(cartTotal) },
    { title: 'Savings', value: money(savings), fontFamily: 'medium', color: '#427FD1' },
    { title: 'Delivery', value: money(delivery) },
    { title: 'Total Paid', value: orderTotalAmountWithCurrency, fontFamily: 'bold' },
  ];
  // The title doubles as the key, so two rows must not share one. What is left of a row is spread
  // after the theme's colour, which lets the savings row's own colour win.
  return (
    <View style={styles.card}>
      <StartText size="md" fontFamily="medium" color={theme.colors.text} accessibilityRole="header">
        Price Details
      </StartText>
      {rows.map(({ title, value, ...look }) => (
        <View key={title} style={styles.row}>
          <ThemeText color={theme.colors.text} {...look}>
            {title}
          </ThemeText>
          <ThemeText color={theme.colors.text} {...look}>
            {value}
          </ThemeText>
        </View>
      ))}
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  card: { gap: 8, padding: 12, backgroundColor: colors.background },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
}));
