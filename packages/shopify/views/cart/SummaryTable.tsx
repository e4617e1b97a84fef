import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { KeptRoom } from '@plovista/app/ui/KeptRoom';
import { useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import { useCart } from '../../data/cart/shown/useCart';

/** What the bag comes to. */
export function SummaryTable() {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const hidesBefore = Boolean(useExtensionConfig('shopify', 'hide_total_mrp_cart', false));
  const hidesTotal = Boolean(useExtensionConfig('shopify', 'hide_total_amount_cart', false));
  const { totalQuantity = 0, cartTotalSavings, ...cart } = useCart();
  const saves = cartTotalSavings > 0;
  const items = translate(totalQuantity > 1 ? 'Items' : 'Item');
  return (
    <View style={styles.table}>
      <View style={styles.header}>
        <ThemeText size="md" fontFamily="medium" color={theme.colors.text}>
          {`${translate('Price Details')} (${totalQuantity} ${items})`}
        </ThemeText>
      </View>
      <KeptRoom>
        {(!hidesBefore || saves) && (
          <View style={styles.body}>
            {!hidesBefore && (
              <Row title="Total MRP" value={cart.cartTotalPricelwithCurrency} testId="cart-mrp" />
            )}
            {saves && (
              <Row title="Savings" value={`- ${cart.cartTotalSavingsWithCurrency}`} testId="cart-savings" />
            )}
          </View>
        )}
      </KeptRoom>
      {!hidesTotal && (
        <View style={styles.footer}>
          <Row title="Total amount" value={cart.cartTotalPayableWithCurrency} testId="cart-amount" isBold />
        </View>
      )}
    </View>
  );
}

interface RowProps {
  title: string;
  value: string;
  testId: string;
  isBold?: boolean;
}

function Row({ title, value, testId, isBold = false }: RowProps) {
  const { styles, theme } = useStyles(styleSheet);
  const look = { color: theme.colors.text, fontFamily: isBold ? 'bold' : 'regular' };
  return (
    <View style={styles.row}>
      <ThemeText {...look} testId={`${testId}-title`} style={styles.title}>
        {title}
      </ThemeText>
      <ThemeText {...look} testId={testId}>
        {value}
      </ThemeText>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  table: { paddingBottom: 4, backgroundColor: colors.background },
  header: {
    alignItems: 'flex-start',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  body: { paddingHorizontal: 12, paddingVertical: 4 },
  footer: {
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingVertical: 6 },
  title: { flexShrink: 1 },
}));
