import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { checkOut } from '@plovista/core-theme/product/checkOut';
import { readResult } from '@plovista/shopify/actions/cart/changeBag';
import type { ProductDetailV2State } from '@plovista/shopify/hooks/products/useProductDetailV2';
import { Button } from '@plovista/ui/base/button/Button';
import type { ButtonLookProps } from '@plovista/ui/base/button/buttonLook';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface BuyBarAttributes {
  /** A button shows only with a text. */
  buyNowText?: string;
  addCartText?: string;
  /** What buying at once does; without one, or with the type "normal", it leads to the bag. */
  buyNowAction?: ActionRecord;
  /** The text "false" where the product is sold out. */
  in_stock?: unknown;
  buyNowButtonStyle?: StyleProp<ViewStyle>;
  addCartButtonStyle?: StyleProp<ViewStyle>;
  buyNowFontColor?: string;
  addCartFontColor?: string;
  showInReverseOrder?: unknown;
  __plovistaCustomStyles?: {
    action_buttons?: Record<
      'buy_now_button' | 'add_to_cart_button',
      ButtonLookProps['__plovistaCustomStyles']
    >;
  };
}

export type BuyBarProps = Pick<
  BlockViewProps<BuyBarAttributes>,
  'attributes' | 'blockData' | 'clientId' | 'onAction'
>;

interface BarProps extends BuyBarProps {
  detail: ProductDetailV2State;
  /** What adds the product, in place of the usual action. */
  addAction?: ActionRecord;
  /** The product goes past the bag. */
  isBuyNowOnly?: boolean;
  /** Tells the button that buys at once from the other, after the block's id. */
  buyNowId?: string;
}

/** The buttons that buy a product, side by side. */
export function BuyBar(props: BarProps) {
  const { attributes, clientId, onAction, detail, addAction, isBuyNowOnly, buyNowId = 'buy-now' } = props;
  const { buyNowText, addCartText, buyNowAction } = attributes;
  const { action_buttons: custom } = attributes.__plovistaCustomStyles ?? {};
  const [isBusy, runAlone] = useSingleRun();

  if (attributes.in_stock === 'false') {
    return (
      <Button status="grey" fontColor="#1B1B1B" disabled>
        Out of Stock
      </Button>
    );
  }

  const add = async (buynow: boolean) => {
    const result = await detail.addToCart({ buynow, opensBag: false, plovistaAction: addAction });
    if (buynow && readResult(result).status === 'success') await onAction?.({ action: 'OPEN_CART' });
  };
  const press = (buy: () => Promise<void>) =>
    void runAlone(buy).catch((error) => logError('A product could not be bought', error));
  const buyNow = async () => {
    if (isBuyNowOnly) return checkOut(detail, onAction);
    if (!buyNowAction || buyNowAction.type === 'normal') return add(true);
    await onAction?.(buyNowAction);
  };
  return (
    <View style={[styles.bar, isOn(attributes.showInReverseOrder) && styles.reversed]}>
      {buyNowText ? (
        <Button
          testId="buy-now-button"
          clientId={`${clientId}-${buyNowId}`}
          status="primary"
          fontColor={attributes.buyNowFontColor}
          loading={detail.buyNowLoading}
          disabled={isBusy}
          onPress={() => press(buyNow)}
          wholeContainerStyle={[styles.button, attributes.buyNowButtonStyle]}
          __plovistaCustomStyles={custom?.buy_now_button}
        >
          {buyNowText}
        </Button>
      ) : null}
      {addCartText && !isBuyNowOnly ? (
        <Button
          testId="add-to-cart-button"
          clientId={`${clientId}-add-to-cart`}
          status="dark"
          fontColor={attributes.addCartFontColor}
          loading={detail.addtoCartLoading}
          disabled={isBusy}
          onPress={() => press(() => add(false))}
          wholeContainerStyle={[styles.button, attributes.addCartButtonStyle]}
          __plovistaCustomStyles={custom?.add_to_cart_button}
        >
          {addCartText}
        </Button>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  reversed: { flexDirection: 'row-reverse' },
  button: { flex: 1, minHeight: 54, borderRadius: 0 },
});
