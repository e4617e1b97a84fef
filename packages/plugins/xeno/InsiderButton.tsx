import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useAppStorage } from '@plovista/core/state/appStorage';
import type { ActionRecord } from '@plovista/core/types';
import { checkoutOf } from '@plovista/shopify/data/cart/stored/storedCart';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { StyleSheet } from 'react-native';
import { InsiderLine } from './InsiderLine';
import { colors } from './look';
import { useIsMember } from './members';
import { findPlan } from './planLines';
import { percentageIn, useXenoSettings } from './settings';

interface InsiderAttributes {
  /** "cart_button" or "price-badge"; anything else tells members what they save. */
  type?: string;
  plovistaAction?: ActionRecord;
  /** What members pay. */
  specialPrice?: string;
}

type InsiderProps = Pick<BlockViewProps<InsiderAttributes>, 'attributes' | 'onAction' | 'onPress'>;

/** Leads from the bag to the plans, while there is none in it. */
function MembershipCartButton(props: InsiderProps) {
  const hasPlan = useAppStorage((state) => Boolean(findPlan(checkoutOf(state))));
  if (hasPlan) return null;
  return (
    <PressFrame {...props} style={styles.button}>
      <InsiderLine before="Add" after="membership" />
      <Icon name="plus" color={colors.ink} />
    </PressFrame>
  );
}

function MemberPriceBadge({ attributes: { specialPrice } }: InsiderProps) {
  if (!useIsMember() || !specialPrice) return null;
  return (
    <InsiderLine
      before={`${specialPrice} for`}
      after="members"
      size="sm"
      fontFamily="bold"
      style={styles.strip}
    />
  );
}

function MemberBenefitStrip() {
  const saving = percentageIn(useXenoSettings());
  if (!useIsMember() || !saving) return null;
  return (
    <InsiderLine after={`Enjoy free shipping and extra ${saving}% off.`} size="sm" style={styles.strip} />
  );
}

/** What the programme says on pages of others. */
export function InsiderButton(props: InsiderProps) {
  const { type } = props.attributes;
  if (type === 'cart_button') return <MembershipCartButton {...props} />;
  return type === 'price-badge' ? <MemberPriceBadge {...props} /> : <MemberBenefitStrip />;
}

/** Pages know the same view by a second type of block. */
export const InsiderBadge = InsiderButton;

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: colors.paleGreen,
  },
  strip: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: colors.paleGreen },
});
