import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { KitViewProps } from '@plovista/ui/types';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDiscount } from '../../hooks/cart/useDiscount';
import { CouponTicket, PercentageBadge } from './couponPictures';

/** The way to the discount codes, or the code that the bag has. */
export function CartCouponBar({ attributes, onAction }: KitViewProps<{ themeColor?: string }>) {
  const { themeColor = '#000000' } = attributes;
  const discount = useDiscount({ onAction });

  const open = () =>
    discount.openCouponList().catch((error) => logError('The coupons could not be opened', error));
  return (
    <View style={styles.block}>
      {discount.hasCouponApplied ? (
        <View style={styles.card}>
          <Content
            picture={<CouponTicket color={themeColor} />}
            title={discount.couponTitleDisplay}
            text={discount.couponMessage}
            color={themeColor}
          />
          <RemoveButton discount={discount} />
        </View>
      ) : (
        <AppTouchable onPress={open} style={({ pressed }) => [styles.card, pressed && styles.pressed]}>
          <Content
            picture={<PercentageBadge color={themeColor} />}
            title="Apply Coupon"
            text="**You can save upto ₹499 on this order**"
            color={themeColor}
          />
          <Icon name="chevron-right" size={24} color="#000" />
        </AppTouchable>
      )}
    </View>
  );
}

interface ContentProps {
  picture: ReactNode;
  title: string;
  text: string;
  color: string;
}

const Content = ({ picture, title, text, color }: ContentProps) => (
  <View style={styles.content}>
    {picture}
    <View style={styles.texts}>
      <ThemeText size="md" fontFamily="medium" color="#000">
        {title}
      </ThemeText>
      {text !== '' && (
        <ThemeText size="sm" fontFamily="medium" color={color}>
          {text}
        </ThemeText>
      )}
    </View>
  </View>
);

function RemoveButton({ discount }: { discount: ReturnType<typeof useDiscount> }) {
  const translate = useTranslate();
  const { couponTitle, couponTitleDisplay, isCouponRemovingLoading: isRemoving } = discount;
  const remove = () =>
    discount
      .onRemoveCoupon(couponTitle)
      .catch((error) => logError('The coupon could not be taken off', error));
  return (
    <AppTouchable
      accessibilityLabel={`${translate('Remove')} ${couponTitleDisplay}`}
      aria-busy={isRemoving}
      disabled={isRemoving}
      onPress={remove}
      hitSlop={hitArea(26, 26)}
      style={styles.remove}
    >
      {isRemoving ? (
        <ActivityIndicator size={18} color="black" />
      ) : (
        <Icon name="trash-2" size={18} color="#827E7E" />
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  block: { padding: 12, backgroundColor: '#fff' },
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    padding: 8,
    borderWidth: 0.5,
    borderColor: '#EEEEEE',
    borderRadius: 12,
    backgroundColor: '#fff',
    shadowColor: '#a4a4a4',
    shadowOffset: { width: 0, height: 4 },
    shadowOpacity: 0.2,
    shadowRadius: 5,
    elevation: 4,
  },
  pressed: { opacity: 0.7 },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, alignItems: 'flex-start' },
  remove: { padding: 4 },
});
