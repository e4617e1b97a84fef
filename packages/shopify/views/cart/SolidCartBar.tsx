import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { isOn } from '@plovista/core/switches';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, View } from 'react-native';
import { useCart } from '../../data/cart/shown/useCart';
import { CartBarAmounts } from './CartBarAmounts';
import { type CartBarProps, useCartBarPress } from './cartBar';

/** One wide button with the amounts in it. */
export function SolidCartBar({ clientId, onPress, viewCartText = 'View Cart', ...props }: CartBarProps) {
  const { show, showSubTotalAmount, totalPrice, subtotalAmount } = props;
  const { container, itemCountText, ctaText, ctaText_icon } = props.__plovistaCustomStyles ?? {};
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const { totalQuantity = 0, cartTotalPayableWithCurrency, isCheckoutButtonLoading } = useCart();
  const [isRunning, press] = useCartBarPress(onPress);
  const isBusy = isRunning || isCheckoutButtonLoading === true;
  const { primaryButtonText } = theme.colors;
  const isReduced = isOn(showSubTotalAmount) && String(totalPrice) !== String(subtotalAmount);
  return (
    <View
      testID={`${clientId}-container`}
      style={[styles.frame, show === true && styles.atBottom, container]}
    >
      <AppTouchable
        testID="checkout-button"
        accessibilityLabel={`${translate(viewCartText)}, ${totalQuantity} ${translate('Items')}, ${cartTotalPayableWithCurrency}`}
        aria-busy={isBusy}
        disabled={isBusy}
        onPress={press}
        style={({ pressed }) => [styles.bar, pressed && styles.pressed]}
      >
        <View style={styles.amounts}>
          <CartBarAmounts
            color={primaryButtonText}
            textStyle={itemCountText}
            before={isReduced && subtotalAmount}
          />
        </View>
        {isBusy ? (
          <ActivityIndicator size="small" color={primaryButtonText} />
        ) : (
          <View style={styles.callToAction}>
            <ThemeText
              size="md"
              fontFamily="medium"
              color={ctaText ? undefined : primaryButtonText}
              style={ctaText}
            >
              {viewCartText}
            </ThemeText>
            <Icon name="chevron-right" size={16} color={primaryButtonText} style={ctaText_icon} />
          </View>
        )}
      </AppTouchable>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors, borderRadii }) => ({
  frame: {
    width: '100%',
    justifyContent: 'flex-end',
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
    backgroundColor: colors.background,
  },
  atBottom: { bottom: 0 },
  bar: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: borderRadii.lg,
    backgroundColor: colors.primaryButtonBackground,
  },
  pressed: { opacity: 0.8 },
  amounts: { flexShrink: 1, alignItems: 'flex-start' },
  callToAction: { flexDirection: 'row', alignItems: 'center', gap: 4 },
}));
