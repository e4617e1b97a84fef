import type { OnAction } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { openLink } from '@plovista/core/services/openLink';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import type { MemberCoupons } from '../getCustomerCoupons';
import { inWords } from '../memberCard';
import { membershipSettings } from '../membershipSettings';
import { useCustomerCoupons } from '../useCustomerCoupons';

const { color, spacing } = HvnStyleTokens;

/** From when a member can use the voucher. One that came with a renewal counts from its first day. */
export function voucherStart(coupons: MemberCoupons | undefined, startDate?: string): string {
  const date = coupons?.isRenewed ? startDate : coupons?.membershipStartDate && coupons.couponStartDate;
  return (date && inWords(date)) || '';
}

interface MemberServicesProps {
  /** Of the membership, as the shop has noted it. */
  startDate?: string;
  onAction?: OnAction;
}

/** Whom a member calls, and the code of the voucher that came with the membership. */
export function MemberServices({ startDate, onAction }: MemberServicesProps) {
  const coupons = useCustomerCoupons({ isMember: true });
  const { concierge, voucher } = membershipSettings();
  const code = coupons?.codes?.[0] ?? '';

  const copy = () => {
    if (code) void onAction?.({ action: 'COPY_TO_CLIPBOARD', text: code });
  };
  return (
    <View style={styles.services}>
      <Texts
        title="Concierge Service"
        text="Speak to your private concierge anytime between 10 am to 7 pm if you need help."
      />
      <DarkButton icon="phone" title="CALL" onPress={() => openLink(`tel:${concierge}`)} />
      <View style={styles.divider} />
      <Texts
        title="Cashback"
        text={`Your ₹ ${voucher} voucher will be active from ${voucherStart(coupons, startDate)}. Use it in store or online.`}
      />
      <View style={styles.line}>
        <View style={styles.code}>
          <HvnText face="medium" size="md" numberOfLines={1} selectable>
            {code}
          </HvnText>
        </View>
        <DarkButton icon="copy" title="COPY" onPress={copy} />
      </View>
    </View>
  );
}

const Texts = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.texts}>
    <HvnText role="heading" face="medium" size="lg">
      {title}
    </HvnText>
    <HvnText color="lightText" style={styles.text}>
      {text}
    </HvnText>
  </View>
);

const DarkButton = ({ icon, title, onPress }: { icon: string; title: string; onPress: () => void }) => (
  <GuardedTouchable onPress={onPress} activeOpacity={0.8} style={styles.button}>
    <Icon name={icon} size={16} color={color.white} />
    <HvnText face="medium" color="white">
      {title}
    </HvnText>
  </GuardedTouchable>
);

const styles = StyleSheet.create({
  services: { gap: spacing.md },
  texts: { gap: spacing.nano },
  text: { lineHeight: 20 },
  divider: { height: 1, marginVertical: spacing.small, backgroundColor: color.brightGray },
  line: { flexDirection: 'row', gap: spacing.small },
  code: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: color.borderGray,
    borderRadius: 10,
  },
  button: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.lg,
    borderRadius: 10,
    backgroundColor: color.pagination2,
  },
});
