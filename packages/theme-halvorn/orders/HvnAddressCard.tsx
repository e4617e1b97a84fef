/*
 * Draws a card with an order's shipping address and, under a divider, its billing address. The two
 * halves follow different rules: a missing shipping address is replaced by a sentence, a missing
 * billing address leaves out its heading and divider too.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface AddressTexts {
  name?: string;
  address?: string;
}

/**
 * One of name and address is enough for shipping to be drawn, while billing needs both. With just
 * a name in each, the card shows the shipping name and no billing part.
 */
interface OrderAddresses {
  shippingAddress?: AddressTexts;
  billingAddress?: AddressTexts;
}

/** Where an order goes, and its bill. */
export function HvnAddressCard({ attributes }: BlockViewProps<OrderAddresses>) {
  // The defaults let the fields be read when an address is undefined; they don't stand in for
  // null.
  const { shippingAddress: shipping = {}, billingAddress: billing = {} } = attributes;
  return (
    <View style={styles.card}>
      <Label>Shipping Address</Label>
      {shipping.name || shipping.address ? (
        <Address {...shipping} />
      ) : (
        <HvnText color="lightText">No shipping address was required for this order.</HvnText>
      )}
      {billing.name && billing.address ? (
        <>
          <View style={styles.divider} />
          <Label>Billing Address</Label>
          <Address {...billing} />
        </>
      ) : null}
    </View>
  );
}

/**
 * The header role lets screen readers announce the label as a heading.
 */
const Label = ({ children }: { children: string }) => (
  <HvnText size="md" face="medium" accessibilityRole="header">
    {children}
  </HvnText>
);

const Address = ({ name, address }: AddressTexts) => (
  <>
    <HvnText>{name}</HvnText>
    <HvnText color="lightText" style={styles.address}>
      {address}
    </HvnText>
  </>
);

const styles = StyleSheet.create({
  card: {
    gap: spacing.mini,
    margin: spacing.md,
    padding: spacing.md,
    borderRadius: spacing.small,
    backgroundColor: color.txtBackground,
  },
  address: { lineHeight: 20 },
  divider: { height: 1, marginVertical: spacing.small, backgroundColor: color.border1 },
});
