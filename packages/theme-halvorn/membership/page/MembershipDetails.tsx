import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { JoinButton } from '../join/JoinButton';
import { JoinedModal } from '../join/JoinedModal';
import { Fade, gold } from '../look';
import { memberCard } from '../memberCard';
import { membershipSettings } from '../membershipSettings';
import { useCustomerCoupons } from '../useCustomerCoupons';
import { daysUntil, useMembership } from '../useMembership';
import { memberCardOverlap } from './memberCardOverlap';
import { type ProgrammeProps, useProgramme } from './useProgramme';

const { color, spacing } = HvnStyleTokens;

/** What a member's year has brought and when it ends. Towards its end it can be renewed here. */
export function MembershipDetails(props: ProgrammeProps) {
  const membership = useMembership();
  return membership.isMembership ? <MemberCard {...props} membership={membership} /> : null;
}

function MemberCard({
  membership,
  ...props
}: ProgrammeProps & { membership: ReturnType<typeof useMembership> }) {
  const programme = useProgramme(props);
  const coupons = useCustomerCoupons({ isMember: true });
  const { amount } = membershipSettings();
  const { till, saved, used, prompt } = memberCard(membership, coupons);
  const endDate = membership.membershipExpiryDate || coupons?.membershipEndDate;
  const isEnding = endDate !== undefined && daysUntil(endDate) < 30;
  const isRenewable = coupons !== undefined && !coupons.isRenewed && isEnding && !membership.isExcluded;

  return (
    <View style={[styles.card, { marginTop: -memberCardOverlap(membership.isRenewable) }]}>
      <View style={styles.row}>
        <View style={styles.badge}>
          <Fade from={gold} isSideways />
          <HvnText size="mini" color={gold} style={styles.badgeText}>
            Member
          </HvnText>
        </View>
        <HvnText face="semiBold" size={28} color={gold}>
          {saved}
          <HvnText color="white"> saved</HvnText>
        </HvnText>
      </View>
      {!isRenewable && <View style={styles.divider} />}
      <View style={styles.row}>
        <HvnText size="small" color="white">
          {till || !isRenewable ? `Member till ${till ?? ''}` : ''}
        </HvnText>
        <HvnText size="small" color="white">
          {used}
        </HvnText>
      </View>
      {isRenewable && (
        <>
          <View style={styles.divider} />
          <HvnText size="md" color="white" style={styles.amount}>
            {`${amount} for 12 months`}
          </HvnText>
          <JoinButton joining={programme.joining} look="gold" title={prompt} />
        </>
      )}
      <JoinedModal {...programme} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.base,
    marginHorizontal: spacing.md,
    padding: spacing.md,
    borderRadius: 10,
    backgroundColor: color.pagination2,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.small },
  // The frame is what the text's own ground leaves of the colour below it.
  badge: { overflow: 'hidden', padding: 1, borderRadius: 14 },
  badgeText: {
    overflow: 'hidden',
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.nano,
    borderRadius: 13,
    backgroundColor: color.pagination2,
  },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: color.textLight },
  amount: { textAlign: 'center' },
});
