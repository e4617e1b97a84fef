import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { useCart } from '@plovista/shopify/data/cart/shown/useCart';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

export interface CheckoutButtonProps {
  /** The button spins until this completes. */
  onPress?: () => unknown;
  viewCartText?: string;
  show?: boolean;
  /** Shows `subtotalAmount` struck through where it differs from `totalPrice`. */
  showSubTotalAmount?: boolean;
  totalPrice?: string | number;
  subtotalAmount?: string | number;
  clientId?: string;
  __plovistaCustomStyles?: {
    container?: StyleProp<ViewStyle>;
    button?: StyleProp<ViewStyle>;
    itemCountText?: StyleProp<TextStyle>;
    ctaText?: StyleProp<TextStyle>;
    ctaText_icon?: StyleProp<TextStyle>;
  };
}

/** The bar below a bag: how many pieces, what they come to, and the way on. */
export function CheckoutButton(props: CheckoutButtonProps) {
  const { onPress, viewCartText = 'View Cart', show, clientId = '' } = props;
  const { container, button, ctaText, ctaText_icon } = props.__plovistaCustomStyles ?? {};
  const translate = useTranslate();
  const { color, font, spacing } = usePvThemeState();
  const { totalQuantity = 0, cartTotalPayableWithCurrency } = useCart();
  const [isLoading, runAlone] = useSingleRun();

  const press = () =>
    void runAlone(async () => onPress?.()).catch((error) =>
      logError('The way on from the bag has failed', error),
    );

  return (
    <View
      testID={`${clientId}-container`}
      style={[
        styles.bar,
        { paddingVertical: spacing.small, paddingHorizontal: spacing.base },
        { backgroundColor: color.white, borderColor: color.light },
        show === true && styles.atBottom,
        container,
      ]}
    >
      <Button
        testId="checkout-button"
        accessibilityLabel={`${translate(viewCartText)}, ${totalQuantity} ${translate('Items')}, ${cartTotalPayableWithCurrency}`}
        status={button ? undefined : 'dark'}
        wholeContainerStyle={button}
        loading={isLoading}
        onPress={press}
        style={styles.content}
      >
        <Amounts {...props} count={totalQuantity} payable={cartTotalPayableWithCurrency} />
        <View style={styles.callToAction}>
          <PlovistaText
            category="actionTitle"
            status={ctaText ? undefined : 'white'}
            testId={`${clientId}-btn`}
            style={ctaText}
          >
            {viewCartText}
          </PlovistaText>
          <Icon
            name="chevron-right"
            size={font.size.lg}
            color={ctaText_icon ? undefined : color.white}
            style={ctaText_icon}
          />
        </View>
      </Button>
    </View>
  );
}

interface AmountsProps extends CheckoutButtonProps {
  count: number;
  payable: string;
}

function Amounts({ count, payable, showSubTotalAmount, totalPrice, subtotalAmount, ...props }: AmountsProps) {
  const own = props.__plovistaCustomStyles?.itemCountText;
  const status = own ? undefined : 'white';
  return (
    <View style={styles.amounts}>
      <PlovistaText category="highlighter1" status={status} style={own} testId="checkout-button-items-count">
        {[String(count), 'Items']}
      </PlovistaText>
      <View style={styles.sums}>
        <PlovistaText
          category="bodyParagraphBold"
          status={status}
          style={own}
          testId="checkout-button-total-amount"
        >
          {payable}
        </PlovistaText>
        {showSubTotalAmount === true && totalPrice !== subtotalAmount && (
          <PlovistaText category="bodySubText" status={status} style={[own, styles.struck]}>
            {String(subtotalAmount)}
          </PlovistaText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { width: '100%', justifyContent: 'flex-end', borderTopWidth: 1 },
  atBottom: { bottom: 0 },
  content: {
    width: '98%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  amounts: { flexShrink: 1 },
  sums: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 10 },
  struck: { textDecorationLine: 'line-through' },
  callToAction: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
