/*
 * Turns the coupons into a column of cards, or into a dashed box with a notice when there are
 * none. It keeps no state and fetches nothing: the list and the apply function come from the
 * caller's useDiscount.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { Icon } from '@plovista/app/ui/Icon';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import type { useDiscount } from '../../hooks/cart/useDiscount';
import { CouponListItem } from './CouponListItem';

/** The coupons on offer, as `useDiscount` has them for the bag of the page. */
export function ShopifyCouponList({
  couponsList,
  onApplyCoupon,
}: Pick<ReturnType<typeof useDiscount>, 'couponsList' | 'onApplyCoupon'>) {
  const { styles } = useStyles(styleSheet);
  // The key joins position and code, so a code listed twice still gets distinct keys, such as
  // '0-SAVE' and '1-SAVE'. A coupon that changes position is therefore mounted afresh and loses
  // its loading flag.
  return (
    <View style={styles.list}>
      {couponsList.map((item, index) => (
        <CouponListItem
          key={`${index}-${item.coupon}`}
          item={item}
          onApply={onApplyCoupon}
          testId={`coupon-item-${index}`}
        />
      ))}
      {couponsList.length === 0 && <NoCoupons />}
    </View>
  );
}

/**
 * Drawn inside the same list container, so it needs no outer spacing of its own.
 */
function NoCoupons() {
  const { styles, theme } = useStyles(styleSheet);
  return (
    <View style={styles.none}>
      <Icon name="tag" size={50} color={theme.colors.text} style={styles.dimmed} />
      <ThemeText color={theme.colors.text} style={styles.noneText}>
        No coupons available at the moment
      </ThemeText>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  list: { gap: 18 },
  none: {
    alignItems: 'center',
    gap: 12,
    paddingVertical: 40,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: colors.muted,
    borderRadius: 12,
  },
  noneText: { textAlign: 'center' },
  dimmed: { opacity: 0.4 },
}));
