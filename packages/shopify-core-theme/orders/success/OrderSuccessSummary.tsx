/*
 * Sums up an order in three parts: its lines, the subtotal with shipping and tax, and the total.
 * useOrderItem provides the order and withCurrency, the formatter that is also passed down to each
 * Line. Line works out its own price through priceOfLine, while the grand total arrives already
 * formatted. Nothing is drawn without an order.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { variantText } from '@plovista/shopify/hooks/cart/lineTexts';
import type { OrderLine } from '@plovista/shopify/hooks/orders/orderRecords';
import { useOrderItem } from '@plovista/shopify/hooks/orders/useOrderItem';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../../text/StartText';
import { LinePicture } from '../OrderLineRow';
import { SectionTitle } from './SectionTitle';
import { priceOfLine } from './successTexts';

const faded = '#6B7280';

/** What was bought, and what it came to. */
export function OrderSuccessSummary(block: BlockViewProps) {
  const { order, lineItems, withCurrency, ...sums } = useOrderItem(block);
  if (!order) return null;
  // These are price objects, not formatted texts, and any of them may be missing. The row then
  // keeps its title and shows an empty amount, so an unknown price isn't mistaken for 0.
  const rows = [
    { title: 'Subtotal', price: sums.subtotalPrice },
    { title: 'Shipping', price: sums.totalShippingPrice },
    { title: 'Total Tax', price: sums.totalTax },
  ];
  return (
    <View>
      <SectionTitle>Order Summary</SectionTitle>
      <View style={styles.part}>
        {lineItems.map((line, index) => (
          <Line key={index} line={line} withCurrency={withCurrency} />
        ))}
      </View>
      <View style={[styles.part, styles.sums]}>
        {rows.map(({ title, price }) => (
          <View key={title} style={styles.row}>
            <ThemeText fontFamily="bold" color={faded}>
              {title}
            </ThemeText>
            <ThemeText fontFamily="bold">
              {price ? withCurrency(price.amount, price.currencyCode) : ''}
            </ThemeText>
          </View>
        ))}
      </View>
      <View style={[styles.part, styles.row]}>
        <View>
          <ThemeText size="md" fontFamily="bold">
            Total
          </ThemeText>
          <ThemeText size="sm" color={faded}>
            Incl Taxes
          </ThemeText>
        </View>
        <ThemeText size="lg" fontFamily="bold">
          {sums.orderTotalAmountWithCurrency}
        </ThemeText>
      </View>
    </View>
  );
}

interface LineProps {
  line: OrderLine;
  /**
   * Takes the amount as unknown because prices carry it as text, such as "300.00", while Line
   * passes the number 0 when there is no price.
   */
  withCurrency: (amount: unknown, currency?: string) => string;
}

function Line({ line, withCurrency }: LineProps) {
  // The fallback of 1 applies when the quantity is undefined. The badge appears from 2 upwards, so
  // 3 shows "x3" and a single piece shows none.
  const { title, currentQuantity = 1, variant } = line;
  // This is what the whole line came to, not the price of one piece: three pieces with a
  // discounted total of 300 show ₹300 beside "x3".
  const price = priceOfLine(line);
  const choice = variantText(variant?.title);
  // A line without a variant still gets the 52 by 52 picture frame, so the titles stay aligned.
  // The title may shrink, which leaves room for the badge next to a long name.
  return (
    <View style={styles.line}>
      <LinePicture uri={variant?.image?.url} width={52} height={52} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <StartText fontFamily="bold" style={styles.shrinking}>
            {title}
          </StartText>
          {currentQuantity > 1 && (
            <View style={styles.quantity}>
              <ThemeText size="sm" fontFamily="medium" color="#FFFFFF">{`x${currentQuantity}`}</ThemeText>
            </View>
          )}
        </View>
        {choice ? (
          <StartText size="sm" color={faded}>
            {choice}
          </StartText>
        ) : null}
      </View>
      <ThemeText fontFamily="medium">{withCurrency(price?.amount ?? 0, price?.currencyCode)}</ThemeText>
    </View>
  );
}

/**
 * The sums style must come after part in the style array, because its paddingTop of 0 overrides
 * part's 16 and avoids a double gap below the lines. The badge's radius is half its height of 26,
 * so it is round at its minimum width and grows into a pill with longer numbers.
 */
const styles = StyleSheet.create({
  part: { gap: 12, padding: 16 },
  sums: { paddingTop: 0, borderBottomWidth: 1, borderBottomColor: '#E5E7EB' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shrinking: { flexShrink: 1 },
  quantity: {
    minWidth: 26,
    height: 26,
    paddingHorizontal: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 13,
    backgroundColor: '#212121',
  },
});
