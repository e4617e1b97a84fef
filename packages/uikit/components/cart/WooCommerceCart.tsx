import type { BlockViewProps } from '@plovista/app/types';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import { Button } from '@plovista/ui/base/button/Button';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BlockCard } from '../cards/BlockCard';
import { CartCard } from '../cards/CartCard';
import { TableCell } from '../rows/TableCell';

interface WooCommerceCartAttributes {
  products?: ListAttribute<{ title?: string; featureImg?: string }>;
  totalAmount?: string;
}

const sampleAmounts = [
  { title: 'Cart Total', value: '₹ 5,980' },
  { title: 'Coupon Discount', value: '- ₹ 500' },
  { title: 'Amount Payable', value: '₹ 5,480', type: 'total' },
];

/** The look of a bag with its total below it, which opens. What the total is made of is a sample. */
export function WooCommerceCart({ attributes, ...props }: BlockViewProps<WooCommerceCartAttributes>) {
  const { products, totalAmount = '' } = attributes;
  const { spacing } = usePvThemeState();
  return (
    <SafeAreaView edges={['bottom']} style={styles.page}>
      <ScrollView>
        {entriesOf(products).map(({ title, featureImg }, index) => (
          <CartCard key={index} {...props} blockData={undefined} attributes={{ title, featureImg }} />
        ))}
      </ScrollView>
      <View style={styles.total}>
        <BlockCard
          attributes={{
            title: `Total: ${totalAmount}`,
            accessButton: 'Expand',
            expandable: true,
            expanded: false,
            childContainerStyle: { paddingHorizontal: spacing.base },
          }}
        >
          {sampleAmounts.map((line) => (
            <TableCell key={line.title} attributes={line} />
          ))}
        </BlockCard>
        <View style={[styles.buttons, { gap: spacing.small, padding: spacing.base, paddingTop: 0 }]}>
          <Button wholeContainerStyle={styles.button}>Checkout</Button>
          <Button status="dark" wholeContainerStyle={styles.button}>
            Apple Pay
          </Button>
        </View>
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  total: { borderTopWidth: 1, borderTopColor: '#E9EDF1', backgroundColor: '#FFFFFF' },
  buttons: { flexDirection: 'row' },
  button: { flex: 1 },
});
