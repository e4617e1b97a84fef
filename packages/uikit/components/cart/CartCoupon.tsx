import { KeyboardWrapper } from '@plovista/app/page/KeyboardWrapper';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { UiKitInput } from '@plovista/ui/forms/UiKitInput';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Button } from '../../button/Button';
import { PlovistaText } from '../../text/PlovistaText';
import { usePvThemeState } from '../../theme/PvThemeProvider';
import { IconDisc } from './IconDisc';
import { type BagCoupon, readCoupon } from './readCoupon';
import { type CartCouponSettings, useCartCoupon } from './useCartCoupon';

interface CartCouponStyles {
  container?: StyleProp<ViewStyle>;
  icon?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
  ctaText?: TextStyle;
  success_container?: StyleProp<ViewStyle>;
  success_icon?: StyleProp<ViewStyle>;
  success_couponText?: StyleProp<TextStyle>;
  success_discountText?: StyleProp<TextStyle>;
  success_removeCtaText?: TextStyle;
}

interface CartCouponAttributes extends CartCouponSettings {
  /** The codes of the bag, as its page has them. */
  couponDiscounted?: unknown;
  /** Begins with the field, and not with a button that brings it. */
  defaultEditMode?: boolean;
  /** Says that there are coupons to look at. */
  multipleCoupons?: boolean;
  autoFocus?: boolean;
  __plovistaCustomStyles?: CartCouponStyles;
}

/** The discount code of the bag, or a field for one. */
export function CartCoupon({ attributes, onAction, pageDispatch }: BlockViewProps<CartCouponAttributes>) {
  const { __plovistaCustomStyles: custom = {}, multipleCoupons = false } = attributes;
  const coupon = readCoupon(attributes.couponDiscounted);
  const [isOpen, setOpen] = useState(Boolean(coupon?.applicable || attributes.defaultEditMode));
  const entry = useCartCoupon({ coupon, settings: attributes, onAction, pageDispatch });

  if (coupon?.applicable) return <AppliedCoupon coupon={coupon} entry={entry} custom={custom} />;
  return (
    <KeyboardWrapper insideKeyboardAvoidingView keyboardVerticalOffset={80} style={styles.keyboard}>
      {isOpen ? (
        <CouponField entry={entry} autoFocus={attributes.autoFocus} custom={custom} />
      ) : (
        <CouponInvitation hasSeveral={multipleCoupons} onPress={() => setOpen(true)} custom={custom} />
      )}
    </KeyboardWrapper>
  );
}

interface PartProps {
  entry: ReturnType<typeof useCartCoupon>;
  custom: CartCouponStyles;
}

function AppliedCoupon({ coupon, entry, custom }: PartProps & { coupon: BagCoupon }) {
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const label = useFilter('plovista-coupon-title-display', coupon.code).toUpperCase();
  return (
    <View style={[styles.line, custom.success_container]}>
      <IconDisc name="gift" color={color.success} style={custom.success_icon} />
      <View style={styles.texts}>
        <PlovistaText category="pageSubHeading" style={custom.success_couponText}>
          {`${translate('Coupon applied')} ${label}`}
        </PlovistaText>
        {coupon.percentage ? (
          <PlovistaText status="success" style={custom.success_discountText}>
            {`${translate('Coupon saving')} ${coupon.percentage} %`}
          </PlovistaText>
        ) : null}
      </View>
      <Button
        small
        status="white"
        loading={entry.isBusy}
        onPress={entry.remove}
        accessibilityLabel={`${translate('Remove')} ${label}`}
        fontColor={color.dark}
        __plovistaCustomStyles={{ text: custom.success_removeCtaText }}
      >
        Remove
      </Button>
    </View>
  );
}

const CouponField = ({ entry, autoFocus, custom }: PartProps & { autoFocus?: boolean }) => (
  <View style={[styles.line, custom.container]}>
    <View style={styles.texts}>
      <UiKitInput
        label="Enter Coupon Code"
        leftIcon="gift"
        value={entry.code}
        onChangeText={entry.type}
        autoFocus={autoFocus}
        {...(entry.isApplied
          ? { status: 'success', caption: 'Coupon applied', captionIcon: 'check' }
          : { status: 'grey' })}
      />
    </View>
    <Button baseSize status="dark" loading={entry.isBusy} onPress={entry.apply}>
      Apply
    </Button>
  </View>
);

interface CouponInvitationProps {
  hasSeveral: boolean;
  onPress: () => void;
  custom: CartCouponStyles;
}

function CouponInvitation({ hasSeveral, onPress, custom }: CouponInvitationProps) {
  const { color } = usePvThemeState();
  return (
    <View style={[styles.line, custom.container]}>
      <IconDisc name="percent" color={color.primary} style={custom.icon} />
      <PlovistaText style={[styles.texts, custom.text]}>
        {hasSeveral ? 'View Coupons' : 'Got a coupon?'}
      </PlovistaText>
      <Button
        small
        status="white"
        onPress={onPress}
        fontColor={color.dark}
        __plovistaCustomStyles={{ text: custom.ctaText }}
      >
        {hasSeveral ? 'View Coupons' : 'Apply Coupon'}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  keyboard: {},
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1 },
});
