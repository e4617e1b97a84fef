/*
 * Shows the delivery address of an order as a card with a heading, a name and the lines below it.
 * The address parts come already separated from useOrderItem, and nothing is drawn without an
 * order.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { View } from 'react-native';
import { StartText } from '../text/StartText';

/** Where the page's order goes. */
export function ShippingAddress({ attributes, onAction }: BlockViewProps) {
  const { order, addressName, address1, address2, city, country, zip } = useOrderItem({
    attributes,
    onAction,
  });
  const { styles, theme } = useStyles(styleSheet);
  const { text } = theme.colors;
  if (!order) return null;
  // Address lines that are missing or empty are left out, so no blank row stands between the
  // others. Country and zip share the last line, as in "India - 411001", each falling back to
  // empty text.
  return (
    <View style={styles.card}>
      <StartText size="md" fontFamily="medium" color={text} accessibilityRole="header" style={styles.title}>
        Delivery Address
      </StartText>
      <StartText fontFamily="medium" color={text}>
        {addressName}
      </StartText>
      {[address1, address2, city].map((line, index) =>
        line ? (
          <StartText key={index} color={text}>
            {line}
          </StartText>
        ) : null,
      )}
      <StartText color={text}>{`${country ?? ''} - ${zip ?? ''}`}</StartText>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  card: { gap: 2, marginTop: 6, padding: 12, backgroundColor: colors.background },
  title: { marginBottom: 6 },
}));
