/*
 * Shows how many of a bundle's products are ticked, what they cost together, and the button that
 * adds them to the cart. It keeps no state: its props are the whole result of useBundleForm, so
 * each change of an item there gives a new count and total here.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import { currencyHelper } from '@plovista/shopify/data/format/money';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { totalOf } from './bundleSelection';
import type { useBundleForm } from './useBundleForm';

/** What the chosen products cost, and the button that buys them. */
export function BundleTotalBar({ items, isAdding, addToCart }: ReturnType<typeof useBundleForm>) {
  // Only the tick counts here, not the quantity. With none ticked the button asks for a choice but
  // can still be pressed, and addToCart then answers with a message instead of a purchase.
  const chosen = items.filter(({ selected }) => selected).length;
  const currency = items[0]?.selectedVariant?.node.price?.currencyCode;
  const total = useFresh(() => currencyHelper(totalOf(items), currency));
  return (
    <View style={styles.bar}>
      <View style={styles.line}>
        <ThemeText size="md" fontFamily="bold">
          Total
        </ThemeText>
        <ThemeText size="md" color="#6A707C" style={styles.count}>
          {`(${chosen}/${items.length})`}
        </ThemeText>
        <ThemeText size="md" fontFamily="bold">
          {total}
        </ThemeText>
      </View>
      <Button
        title={chosen > 0 ? 'Add items to cart' : 'Choose Items to add'}
        size="lg"
        color="#1E232C"
        isLoading={isAdding}
        onPress={() => void addToCart()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 14, padding: 16, backgroundColor: '#FFFFFF' },
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  count: { flex: 1 },
});
