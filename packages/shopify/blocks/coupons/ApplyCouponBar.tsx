import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, View } from 'react-native';
import { useDiscount } from '../../hooks/cart/useDiscount';
import { CouponSuccessModal } from './CouponSuccessModal';
import { PercentageIcon } from './couponIcons';

type Discount = ReturnType<typeof useDiscount>;

/** The way to the coupons of the page, or the one that the bag has. */
export function ApplyCouponBar({ onAction }: BlockViewProps) {
  const { styles } = useStyles(styleSheet);
  const discount = useDiscount({ onAction });
  return (
    <View style={styles.block}>
      {discount.hasCouponApplied ? <AppliedCoupon discount={discount} /> : <ChooserButton />}
      <CouponSuccessModal
        showModel={discount.canShowSuccessMessage}
        closeModal={discount.dissmissSuccessMessage}
        couponTitle={discount.couponTitle}
        couponTitleDisplay={discount.couponTitleDisplay}
      />
    </View>
  );
}

function ChooserButton() {
  const { styles, theme } = useStyles(styleSheet);
  const isOpen = usePageState((state) => Boolean(state.applyCouponModalVisible));
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  return (
    <AppTouchable
      testID="apply-coupon-button"
      onPress={() => setPageStateVar('applyCouponModalVisible', !isOpen)}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <PercentageIcon width={36} height={36} color={theme.colors.accent} />
      <View style={styles.title}>
        <ThemeText fontFamily="bold" color={theme.colors.text}>
          Apply Coupon
        </ThemeText>
      </View>
      <Icon name="chevron-right" size={24} color={theme.colors.text} />
    </AppTouchable>
  );
}

/** Codes can be long, and the way to take them off has to stay in sight. */
export function shortCode(code: string): string {
  const trimmed = code.trim();
  return trimmed.length > 20 ? `${trimmed.slice(0, 20)}...` : trimmed;
}

function AppliedCoupon({ discount }: { discount: Discount }) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const { couponTitle, couponTitleDisplay, isCouponRemovingLoading: isRemoving } = discount;
  const remove = () =>
    discount
      .onRemoveCoupon(couponTitle)
      .catch((error) => logError('The coupon could not be taken off', error));
  return (
    <View style={styles.card}>
      <PercentageIcon width={42} height={42} color={theme.colors.accent} />
      <View style={styles.title}>
        <ThemeText fontFamily="bold" color={theme.colors.text} testId="coupon-applied-text">
          {`${shortCode(couponTitleDisplay)} ${translate('Applied')}`}
        </ThemeText>
      </View>
      <AppTouchable
        testID="coupon-remove-button"
        accessibilityLabel={`${translate('Remove')} ${couponTitleDisplay}`}
        aria-busy={isRemoving}
        disabled={isRemoving}
        onPress={remove}
        style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
      >
        {isRemoving ? (
          <ActivityIndicator size="small" color={theme.colors.error} />
        ) : (
          <ThemeText fontFamily="medium" color="#E71919">
            Remove
          </ThemeText>
        )}
      </AppTouchable>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors, borderRadii }) => ({
  block: { paddingHorizontal: 12, paddingVertical: 6, backgroundColor: colors.background },
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: colors.separator,
    borderRadius: borderRadii.lg,
    backgroundColor: colors.background,
  },
  title: { flex: 1, alignItems: 'flex-start' },
  remove: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
}));
