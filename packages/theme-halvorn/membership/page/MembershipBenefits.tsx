import type { BlockViewProps } from '@plovista/app/types';
import { Platform, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { gold } from '../look';
import { membershipSettings } from '../membershipSettings';
import { useMembership } from '../useMembership';
import { MemberServices } from './MemberServices';

const { color, spacing } = HvnStyleTokens;

/** What the programme brings; to a member, how to get it. */
export function MembershipBenefits({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const { isMembership, isUnknown, membershipStartDate } = useMembership();
  const { discount, discountText, voucher, voucherText } = membershipSettings();
  if (isUnknown) return null;
  return (
    <View style={styles.block}>
      {isMembership ? (
        <MemberServices startDate={membershipStartDate} onAction={onAction} />
      ) : (
        <View style={styles.card}>
          <HvnText role="heading" face="medium" size="lg" color="white">
            Benefits
          </HvnText>
          <Benefit figure={discount} unit="% Off" text={discountText} />
          <View style={styles.divider} />
          <Benefit figure={`₹${voucher}`} unit=" Back" text={voucherText} />
        </View>
      )}
    </View>
  );
}

const Benefit = ({ figure, unit, text }: { figure: string; unit: string; text: string }) => (
  <View style={styles.benefit}>
    <HvnText
      face="medium"
      size={Platform.OS === 'android' ? 65 : 60}
      color={gold}
      adjustsFontSizeToFit
      numberOfLines={1}
    >
      {figure}
      <HvnText face="medium" size={36} color={gold}>
        {unit}
      </HvnText>
    </HvnText>
    <HvnText color="white" style={styles.text}>
      {text}
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingTop: 28, paddingBottom: 56, paddingHorizontal: spacing.md, backgroundColor: color.white },
  card: { gap: spacing.lg, padding: spacing.lg, borderRadius: 10, backgroundColor: color.black },
  benefit: { gap: spacing.nano },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: color.textLight },
  text: { lineHeight: 20 },
});
