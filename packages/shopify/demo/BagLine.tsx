/*
 * Draws one line of the bag: a picture that opens the product, then the title, variation, prices
 * and discount, then the controls that change it. The cart line and onAction go into
 * useCartProduct, and the texts, flags and actions used here come back from that hook. The
 * component keeps no state of its own, so a new quantity shows once the hook returns new values.
 */
import type { OnAction } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Image, StyleSheet, View } from 'react-native';
import type { ShopifyCartLine } from '../data/client/documents/types';
import { useCartProduct } from '../hooks/cart/useCartProduct';
import { colors, touchSize } from './look';
import { Prices } from './Prices';
import { Stepper } from './Stepper';

interface BagLineProps {
  line: ShopifyCartLine;
  onAction?: OnAction;
}

export function BagLine({ line, onAction }: BagLineProps) {
  const item = useCartProduct({ blockData: line, onAction });
  // Either flag locks the whole line: while one is set, the stepper and the removal are disabled
  // and the line fades, so a second change can't start from here before the first has settled.
  // Opening the product stays possible.
  const isChanging = item.quantityLoading || item.removeLoading;
  return (
    <View style={[styles.line, isChanging && styles.changing]}>
      <BaseTouchable accessibilityLabel={item.title} onPress={() => void item.openProduct()}>
        <Image source={{ uri: item.imageUri }} style={styles.picture} accessible={false} />
      </BaseTouchable>
      <View style={styles.facts}>
        <BaseText fontFamily="medium" color={colors.ink}>
          {item.title}
        </BaseText>
        {item.variationText !== '' && (
          <BaseText size="sm" color={colors.slate}>
            {item.variationText}
          </BaseText>
        )}
        <Prices
          salePrice={item.lineItemSubTotalPriceWithCurrency}
          regularPrice={item.hasSavings ? item.lineItemRegularPriceWithCurrency : null}
        />
        {item.discountTitle && (
          <BaseText size="sm" color={colors.clay}>
            {item.discountTitle}
          </BaseText>
        )}
        <View style={styles.controls}>
          {item.canUpdateQuantity && (
            <Stepper
              count={item.quantity}
              isDisabled={isChanging}
              onLess={() => void item.decreaseQuantity()}
              onMore={() => void item.increaseQuantity()}
            />
          )}
          {item.canRemoveItem && (
            <BaseTouchable
              accessibilityLabel={`Take out ${item.title}`}
              disabled={isChanging}
              onPress={() => void item.onRemoveItem()}
              style={styles.remove}
            >
              <BaseText size="sm" color={colors.slate} style={styles.underlined}>
                Take it out
              </BaseText>
            </BaseTouchable>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * The picture has a fixed width of 92 and takes its height from the ratio, 92 × 5 / 4 = 115, so a
 * line keeps its shape before the image has loaded.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 16, paddingVertical: 12, paddingHorizontal: 24 },
  changing: { opacity: 0.5 },
  picture: { width: 92, aspectRatio: 4 / 5, backgroundColor: colors.ivory },
  facts: { flex: 1, gap: 4 },
  controls: { flexDirection: 'row', alignItems: 'center', gap: 16, marginTop: 4 },
  remove: { minHeight: touchSize, justifyContent: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
