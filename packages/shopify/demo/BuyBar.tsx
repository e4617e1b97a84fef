/*
 * Shows the buying buttons for the product and variant that useProductDetailV2 reports; the hook
 * also brings the texts, the loading flags and the actions. With the variant in stock there are
 * two buttons, each with a busy flag of its own; otherwise a single disabled one takes their
 * place.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useProductDetailV2 } from '../hooks/products/useProductDetailV2';
import { Button } from './Button';
import { colors } from './look';

/** The buttons that buy, at the foot of a product's page. */
export function BuyBar({ blockData, onAction, currentAction }: BlockViewProps) {
  // The device's inset is added to 12 of padding: an inset of 34 gives 46, none gives 12.
  const { bottom } = useSafeAreaInsets();
  const detail = useProductDetailV2({ blockData, onAction, currentAction });
  // Without a product there is nothing to buy, so the bar takes up no space at all.
  if (!detail.product) return null;

  return (
    <View style={[styles.bar, { paddingBottom: bottom + 12 }]}>
      {detail.currentVariantInStock ? (
        <>
          <Button
            label={detail.addToCartText}
            isQuiet
            isBusy={detail.addtoCartLoading}
            onPress={() => void detail.addToCart()}
          />
          <Button
            label={detail.buyNowText}
            isBusy={detail.buyNowLoading}
            onPress={() => void detail.buyNow()}
          />
        </>
      ) : (
        <Button label={detail.outOfStockText} isDisabled onPress={() => {}} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingTop: 12,
    paddingHorizontal: 24,
    borderTopWidth: 1,
    borderColor: colors.ivory,
    backgroundColor: colors.white,
  },
});
