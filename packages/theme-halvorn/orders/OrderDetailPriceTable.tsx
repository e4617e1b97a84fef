import type { BlockViewProps } from '@plovista/app/types';
import { toList } from '@plovista/core/template/toList';
import sumBy from 'lodash/sumBy';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { CurrencyFormatter } from '../ui/rupees';

const { color, spacing } = HvnStyleTokens;

interface PriceTableAttributes {
  /** The order. */
  blockData?: {
    totalPrice?: { amount?: unknown };
    lineItems?: { edges?: { node: { quantity?: number } }[] };
  };
}

/** How many garments an order has, and what they cost. */
export function OrderDetailPriceTable({ attributes }: BlockViewProps<PriceTableAttributes>) {
  const { totalPrice, lineItems } = attributes.blockData ?? {};
  const pieces = sumBy(toList(lineItems?.edges), ({ node }) => node.quantity ?? 1);
  return (
    <View style={styles.box}>
      <HvnText face="medium">{`QTY : ${pieces}`}</HvnText>
      <HvnText face="medium">{`Total : ${CurrencyFormatter(totalPrice?.amount)}`}</HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    margin: spacing.md,
    padding: spacing.md,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#231F2024',
    backgroundColor: color.bgLight,
  },
});
