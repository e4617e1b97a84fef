import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { BenefitsLine } from './BenefitsLine';
import { OutfitMark } from './OutfitMark';

const { color, font, spacing } = HvnStyleTokens;

/** Invites to the programme for members. */
export const MembershipPromoCard = ({ openMembershipProduct }: { openMembershipProduct: () => void }) => (
  <GuardedTouchable onPress={openMembershipProduct} style={styles.card}>
    <Invitation />
  </GuardedTouchable>
);

/** Its room, until the shop has told whether the customer is a member: what is below would slip away under a finger. */
export const MembershipPromoRoom = () => (
  <View style={[styles.card, styles.room]} aria-hidden importantForAccessibility="no-hide-descendants">
    <Invitation />
  </View>
);

const Invitation = () => (
  <>
    <OutfitMark />
    <HvnText color="textGray" style={styles.text}>
      An exclusive membership program for gentlemen with fine taste and even finer style.
    </HvnText>
    <BenefitsLine />
    <View style={styles.join}>
      <HvnText face="semiBold" color="textOrange">
        JOIN NOW
      </HvnText>
      <Icon name="arrow-right" size={font.size.md} color={color.textOrange} />
    </View>
  </>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: spacing.base,
    margin: spacing.md,
    marginTop: 0,
    padding: spacing.md,
    borderRadius: spacing.md,
    backgroundColor: color.backgroundYellow,
  },
  room: { opacity: 0 },
  text: { lineHeight: 1.45 * font.size.base, textAlign: 'center' },
  join: { flexDirection: 'row', alignItems: 'center', gap: spacing.mini },
});
