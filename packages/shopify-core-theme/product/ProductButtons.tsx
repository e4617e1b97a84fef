/*
 * Turns the state of the product on the page into a row of purchase buttons. The component gathers
 * that state and the shop's settings, `listButtons` maps them to button props, and each entry is
 * drawn as a `BarButton`. The cases are tested in a fixed order: stock unknown, out of stock,
 * purchase disabled, and then the ordinary cart and buy-now buttons. An empty list draws nothing,
 * not even the bar.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useExtensionAsBoolean, useExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { isOn, isTrueOrOne } from '@plovista/core/switches';
import {
  type ProductDetailV2State,
  useProductDetailV2,
} from '@plovista/shopify/hooks/products/useProductDetailV2';
import { StyleSheet, View } from 'react-native';
import { BarButton, type BarButtonProps } from './BarButton';
import { checkOut } from './checkOut';

/** The buttons from left to right. There are none for what can't be bought at all. */
function listButtons(
  detail: ProductDetailV2State,
  { hasBuyNow, isReversed, buyNow }: { hasBuyNow: boolean; isReversed: boolean; buyNow: () => void },
): BarButtonProps[] {
  const { currentVariantInStock: isInStock, addtoCartLoading, buyNowLoading } = detail;
  const cartColors = { color: detail.addToCartButtonColor, textColor: detail.addCartFontColor };
  const stockColors = { color: detail.outOfStockButtonColor, textColor: detail.outOfStockFontColor };
  const addToCart = () => void detail.addToCart();

  // The page has chosen no variant yet.
  if (typeof isInStock !== 'boolean') return [{ ...cartColors, isLoading: true }];
  // Comes before the test of `isDisablePurchase`, so a product that is out of stock shows its
  // notice or the pre-order button even where purchase is disabled.
  if (!isInStock) {
    return detail.preOrderEnabled
      ? [{ ...stockColors, title: 'Pre Order', isLoading: addtoCartLoading, onPress: addToCart }]
      : [{ ...stockColors, title: detail.outOfStockText }];
  }
  if (detail.isDisablePurchase) return [];

  const add = { ...cartColors, title: detail.addToCartText, isLoading: addtoCartLoading, onPress: addToCart };
  if (!hasBuyNow) return [add];
  // With `isBuyNowOnly` a press goes through `checkOut`, which reports a failure to the shopper.
  // Otherwise the variant is added to the cart with the `buynow` flag.
  const buy = {
    title: detail.buyNowText,
    color: detail.buyNowButtonColor,
    textColor: detail.buyNowFontColor,
    isLoading: buyNowLoading,
    onPress: detail.isBuyNowOnly ? buyNow : () => void detail.addToCart({ buynow: true }),
  };
  // Buy now comes first unless reversed. The positions are handed out after the ordering, so the
  // flattened corners meet in the middle either way.
  const [first, second] = isReversed ? [add, buy] : [buy, add];
  return [
    { ...first, position: 'left' },
    { ...second, position: 'right' },
  ];
}

/** What buys a product, at the foot of its page. */
export function ProductButtons(props: BlockViewProps<{ showInReverseOrder?: unknown }>) {
  const detail = useProductDetailV2(props);
  const hasBuyNow = isTrueOrOne(useExtensionConfig('shopify', 'enable_buynow_in_pdp', '1'));
  // Removes the bar's padding and top border, and makes the buttons square as well.
  const isFlush = useExtensionAsBoolean('shopify', 'disable_pdp_action_buttons_padding');
  const buyNow = () => void checkOut(detail, props.onAction);
  const isReversed = isOn(props.attributes.showInReverseOrder);
  const buttons = listButtons(detail, { hasBuyNow, isReversed, buyNow });
  if (buttons.length === 0) return null;
  return (
    <View style={[styles.bar, !isFlush && styles.padded]}>
      {buttons.map((button, index) => (
        <BarButton key={button.title ?? index} {...button} isSquare={isFlush} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: '#FFFFFF' },
  padded: { padding: 8, borderTopWidth: 1, borderTopColor: '#E5E5E5' },
});
