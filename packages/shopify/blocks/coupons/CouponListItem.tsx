/*
 * Draws one coupon as a card: a coloured strip with a sideways badge, and beside it the code,
 * savings or an explanation, the description and an Apply button. useCouponItem turns the listed
 * item into what is shown, and its isValid steers the colours, the message and whether the button
 * can be pressed. Pressing hands the code to the caller's onApply by way of useSingleRun, whose
 * flag belongs to this card, so the other cards show no spinner.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { UnknownRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';
import { toNumber } from '../../data/format/money';
import { useCouponItem } from '../../hooks/cart/useCouponItem';
import type { ListedCoupon } from '../../hooks/cart/useCouponList';

interface CouponListItemProps {
  item: ListedCoupon;
  /**
   * Its second argument carries the referrer. The returned promise is what runAlone is given to
   * run.
   */
  onApply: (code: string, more: UnknownRecord) => Promise<unknown>;
  /**
   * Prefix for the ids of the card's parts: 'coupon-item-0' gives 'coupon-item-0-apply' for the
   * button.
   */
  testId: string;
}

/** A coupon on offer: what it is worth for this bag, or what the bag still lacks. */
export function CouponListItem({ item, onApply, testId }: CouponListItemProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const [isApplying, runAlone] = useSingleRun();
  const coupon = useCouponItem({ item });
  const { colors } = theme;
  // A missing code becomes '', so the title, the button's label and onApply have a string to work
  // with.
  const { coupon: code = '', isValid } = coupon;
  // The savings line needs a valid coupon, an amount above zero and disableCalculations set to
  // exactly false; when that field is undefined the line stays out. The numeric value only
  // decides, while the text shown is calulatedSavings.
  const saves = isValid && toNumber(coupon.calulatedSavingsValue) > 0 && coupon.disableCalculations === false;
  const referrer = { name: 'coupon-list-page', type: 'list-item', title: code };

  return (
    <View testID={testId} style={styles.card}>
      <View style={[styles.strip, { backgroundColor: isValid ? colors.accent : colors.muted }]}>
        <ThemeText
          fontFamily="bold"
          color="#FFFFFF"
          numberOfLines={1}
          testId={`${testId}-rotated-text`}
          style={styles.badge}
        >
          {coupon.badge}
        </ThemeText>
      </View>
      <View style={styles.body}>
        <ThemeText size="lg" fontFamily="bold" color={colors.text} testId={`${testId}-coupon`}>
          {code}
        </ThemeText>
        {saves && (
          <View style={styles.savings}>
            <ThemeText color={colors.text}>Save</ThemeText>
            <ThemeText fontFamily="bold" color={colors.success}>
              {coupon.calulatedSavings}
            </ThemeText>
            <ThemeText color={colors.text}>on this order!</ThemeText>
          </View>
        )}
        {!isValid && <ThemeText color="#E71919">{coupon.validMessage || ''}</ThemeText>}
        <View style={styles.row}>
          <View style={styles.description}>
            <ThemeText
              size="sm"
              color={isValid ? colors.text : colors.muted}
              numberOfLines={3}
              testId={`${testId}-description`}
            >
              {coupon.description}
            </ThemeText>
          </View>
          <Button
            title="Apply"
            testId={`${testId}-apply`}
            label={`${translate('Apply')} ${code}`}
            color={isValid ? '#000000' : '#A8ADB0'}
            disabled={!isValid}
            isLoading={isApplying}
            onPress={() => void runAlone(() => onApply(code, { referrer }))}
            buttonStyle={styles.apply}
          />
        </View>
      </View>
    </View>
  );
}

/**
 * Shared by the strip and its badge, which have to change together. The badge is 150 - 16 = 134
 * wide, and once turned it runs along the strip's height with 8 to spare at each end. A taller
 * card stretches the strip but not the badge.
 */
const stripHeight = 150;

/**
 * The card does not clip its children, so the strip rounds its own outer corners by the same 12.
 * Start corners are used because they change sides in a right-to-left layout. The automatic top
 * margin of row pushes the description and button to the bottom when the strip makes the card
 * taller than its text.
 */
const styleSheet = createStyleSheet(({ colors }) => ({
  card: {
    flexDirection: 'row',
    borderRadius: 12,
    backgroundColor: colors.background,
    shadowColor: '#000000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.15,
    shadowRadius: 6,
    elevation: 3,
  },
  strip: {
    width: 40,
    minHeight: stripHeight,
    alignItems: 'center',
    justifyContent: 'center',
    borderStartStartRadius: 12,
    borderEndStartRadius: 12,
  },
  // As wide as the strip is high, which a text within narrower bounds is not by itself.
  badge: {
    width: stripHeight - 16,
    maxWidth: stripHeight - 16,
    textAlign: 'center',
    transform: [{ rotate: '270deg' }],
  },
  body: { flex: 1, alignItems: 'flex-start', gap: 6, padding: 14 },
  savings: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'flex-end', gap: 12, marginTop: 'auto' },
  description: { flex: 1, alignItems: 'flex-start' },
  apply: { width: 100, height: 40 },
}));
