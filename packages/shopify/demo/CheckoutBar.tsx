/*
 * Keeps the way to the checkout in a bar, with the payable total written into the button. Total,
 * busy flag and action come from one useCart call, and the button takes no second press while
 * checkoutLoading is set.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useCart } from '../data/cart/useCart';
import { Button } from './Button';
import { colors } from './look';

export function CheckoutBar({ onAction }: BlockViewProps) {
  // Keeps the button clear of the system's own area at the bottom of the screen.
  const { bottom } = useSafeAreaInsets();
  const { openCheckout, checkoutLoading, cartTotalPayableWithCurrency } = useCart({ onAction });
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 12 }]}>
      <Button
        label={`Check out for ${cartTotalPayableWithCurrency}`}
        isBusy={checkoutLoading}
        onPress={() => void openCheckout()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    paddingTop: 12,
    paddingHorizontal: 24,
    borderTopWidth: 1,
    borderColor: colors.ivory,
    backgroundColor: colors.paper,
  },
});
