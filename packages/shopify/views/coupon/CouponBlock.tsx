import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { usePageState } from '@plovista/core/state/pageState';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { usePress } from '@plovista/ui/base/touchable/usePress';
import compact from 'lodash/compact';
import { StyleSheet, View } from 'react-native';

interface CouponBlockAttributes {
  couponCode?: string;
  description?: string;
  /** What it takes off. */
  amount?: number | string;
  min_amount?: number | string;
  max_amount?: number | string;
  expiry_date?: { date?: string };
  free_shipping?: unknown;
  plovistaAction?: ActionRecord;
}

/** A coupon on offer, with what it is worth and what it asks for. */
export function CouponBlock(props: BlockViewProps<CouponBlockAttributes>) {
  const { color } = usePvThemeState();
  const translate = useTranslate();
  const { couponCode = '', amount, description, min_amount, max_amount } = props.attributes;
  const { expiry_date: { date: lastDay } = {}, free_shipping } = props.attributes;
  const { isRunning, press } = usePress(props);
  // One code takes the place of another, so they are applied one at a time.
  const isApplying = usePageState((state) => Boolean(state.couponApplying));
  const facts = compact([
    amount && `${translate('Get')} ${amount} ${translate('discount')}`,
    description,
    min_amount && `${translate('Minimum Spend')} ${min_amount}`,
    max_amount && `${translate('Maximum Discount')} ${max_amount}`,
  ]);
  return (
    <View style={[styles.card, { backgroundColor: `${color.primary}0F` }]}>
      <View style={styles.head}>
        <View style={[styles.chip, { backgroundColor: `${color.primary}1b` }]}>
          <Icon name="tag" size={18} color={color.primary} />
          <PlovistaText category="h1Heading" status="primary">
            {couponCode.toUpperCase()}
          </PlovistaText>
        </View>
        <Button
          link
          accessibilityLabel={`${translate('Apply')} ${couponCode}`}
          onPress={press}
          loading={isRunning}
          disabled={isApplying || isRunning}
        >
          Apply
        </Button>
      </View>
      {facts.map((fact) => (
        <PlovistaText key={fact} category="bodyParagraphRegular">
          {fact}
        </PlovistaText>
      ))}
      {Boolean(lastDay || free_shipping) && (
        <View style={[styles.foot, { borderColor: `${color.grey}40` }]}>
          {lastDay ? (
            <PlovistaText category="bodySubText">{`${translate('Valid until')} ${lastDay}`}</PlovistaText>
          ) : null}
          {free_shipping ? (
            <View style={styles.shipping}>
              <Icon name="truck" size={16} color={color.success} />
              <PlovistaText category="bodySubText" status="success">
                Free Shipping
              </PlovistaText>
            </View>
          ) : null}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, marginTop: 12, padding: 12, borderRadius: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  chip: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderRadius: 6,
  },
  foot: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingTop: 8, borderTopWidth: 1 },
  shipping: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
