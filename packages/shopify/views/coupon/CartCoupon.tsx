import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { useState } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { CodeField } from './CodeField';
import { CodeLine } from './CodeLine';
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
  return isOpen ? (
    <CodeField entry={entry} autoFocus={attributes.autoFocus} style={custom.container} />
  ) : (
    <CouponInvitation hasSeveral={multipleCoupons} onPress={() => setOpen(true)} custom={custom} />
  );
}

interface AppliedCouponProps {
  coupon: BagCoupon;
  entry: ReturnType<typeof useCartCoupon>;
  custom: CartCouponStyles;
}

function AppliedCoupon({ coupon, entry, custom }: AppliedCouponProps) {
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const label = useFilter('plovista-coupon-title-display', coupon.code).toUpperCase();
  return (
    <CodeLine
      icon="gift"
      iconColor={color.success}
      iconStyle={custom.success_icon}
      button="Remove"
      buttonLabel={`${translate('Remove')} ${label}`}
      buttonTextStyle={custom.success_removeCtaText}
      loading={entry.isBusy}
      onPress={entry.remove}
      style={custom.success_container}
    >
      <PlovistaText category="pageSubHeading" style={custom.success_couponText}>
        {`${translate('Coupon applied')} ${label}`}
      </PlovistaText>
      {coupon.percentage ? (
        <PlovistaText status="success" style={custom.success_discountText}>
          {`${translate('Coupon saving')} ${coupon.percentage} %`}
        </PlovistaText>
      ) : null}
    </CodeLine>
  );
}

interface CouponInvitationProps {
  hasSeveral: boolean;
  onPress: () => void;
  custom: CartCouponStyles;
}

function CouponInvitation({ hasSeveral, onPress, custom }: CouponInvitationProps) {
  const { color } = usePvThemeState();
  return (
    <CodeLine
      icon="percent"
      iconColor={color.primary}
      iconStyle={custom.icon}
      button={hasSeveral ? 'View Coupons' : 'Apply Coupon'}
      buttonTextStyle={custom.ctaText}
      onPress={onPress}
      style={custom.container}
    >
      <PlovistaText style={custom.text}>{hasSeveral ? 'View Coupons' : 'Got a coupon?'}</PlovistaText>
    </CodeLine>
  );
}
