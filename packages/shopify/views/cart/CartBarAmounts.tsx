import { ThemeText } from '@plovista/ui/text/ThemeText';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useCart } from '../../data/cart/shown/useCart';

interface CartBarAmountsProps {
  color: string;
  /** Brings a colour of its own. */
  textStyle?: StyleProp<TextStyle>;
  /** Shown struck out. */
  before?: string | number | false;
}

/** How many pieces the bag holds, and what they come to. */
export function CartBarAmounts({ color: usual, textStyle, before }: CartBarAmountsProps) {
  const { totalQuantity = 0, cartTotalPayableWithCurrency } = useCart();
  const color = textStyle ? undefined : usual;
  return (
    <>
      <ThemeText size="sm" color={color} style={textStyle} testId="checkout-button-items-count">
        {[String(totalQuantity), 'Items']}
      </ThemeText>
      <View style={styles.amounts}>
        <ThemeText fontFamily="bold" color={color} style={textStyle} testId="checkout-button-total-amount">
          {cartTotalPayableWithCurrency}
        </ThemeText>
        {before ? (
          <ThemeText size="sm" color={color} style={[textStyle, styles.struck]}>
            {String(before)}
          </ThemeText>
        ) : null}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  amounts: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  struck: { textDecorationLine: 'line-through' },
});
