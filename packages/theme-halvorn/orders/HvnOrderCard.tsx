/*
 * Draws one order as a pressable row of labelled facts with an arrow. useOrderItem supplies the
 * total, its formatting and the way to the order's detail, while the number and the date come
 * straight from the attributes. The date arrives as English text and is rewritten by dayOfOrder
 * before it is shown.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useFresh } from '@plovista/core/hooks/drawing';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';

// Has to run before dayOfOrder is called, as dayjs takes a format for parsing only with this
// plugin.
dayjs.extend(customParseFormat);

const { color, spacing } = HvnStyleTokens;

/** "Jan 5th 24" as "05 Jan, 2024". What is no such day stays as it is. */
function dayOfOrder(text = ''): string {
  // "Jan 5th 24" becomes "Jan 5 24", which fits the format. The digit in the pattern keeps the
  // "st" of a word like "August" from being cut instead.
  const day = dayjs(text.replace(/(\d)(st|nd|rd|th)/, '$1'), 'MMM D YY');
  return day.isValid() ? day.format('DD MMM, YYYY') : text;
}

/** One order in the list of a customer's orders. */
export function HvnOrderCard({
  attributes,
  onAction,
  blocksViewItemIndex = 0,
}: BlockViewProps<{ orderId?: string; orderDate?: string }>) {
  const { totalPrice, withCurrency, openOrderDetail } = useOrderItem({ attributes, onAction });
  // Tested against undefined, so a total of 0 is still formatted as an amount.
  const amount = useFresh(() => (totalPrice === undefined ? '' : withCurrency(totalPrice)));
  // The keys serve as labels and as React keys, and their order here is the order of the rows.
  const facts = {
    'Order No.': attributes.orderId,
    Date: dayOfOrder(attributes.orderDate),
    Amount: amount,
  };
  // Rows at index 1, 3 and so on are shaded; without an index the card counts as the first and
  // stays white.
  return (
    <GuardedTouchable
      onPress={() => void openOrderDetail({ openById: true })}
      style={[styles.card, blocksViewItemIndex % 2 === 1 && styles.odd]}
    >
      <View style={styles.facts}>
        {Object.entries(facts).map(([label, value]) => (
          <View key={label} style={styles.fact}>
            <HvnText color="lightText" style={styles.label}>
              {label}
            </HvnText>
            <HvnText face="medium" style={styles.value}>
              {value}
            </HvnText>
          </View>
        ))}
      </View>
      <View style={styles.arrow}>
        <Icon name="chevron-right" size={18} color={color.primaryBlack} />
      </View>
    </GuardedTouchable>
  );
}

/**
 * The fixed share of 30% for labels makes the values of all rows start at the same place.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.md,
    backgroundColor: color.white,
  },
  odd: { backgroundColor: color.txtBackground },
  facts: { flex: 1, gap: spacing.small },
  fact: { flexDirection: 'row' },
  label: { width: '30%' },
  value: { flex: 1 },
  arrow: { padding: spacing.nano, borderWidth: 1, borderRadius: spacing.nano, borderColor: color.border1 },
});
