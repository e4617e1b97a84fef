import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { BenefitsLine } from './BenefitsLine';
import { JoinButton } from './join/JoinButton';
import { JoinedModal } from './join/JoinedModal';
import { useJoinMembership } from './join/useJoinMembership';
import { membershipSettings } from './membershipSettings';
import { OutfitMark } from './OutfitMark';
import { useMembership } from './useMembership';
import { useMembershipProduct } from './useMembershipProduct';

const { color, spacing } = HvnStyleTokens;

/** Invites from elsewhere in the shop to the programme's page, or straight into the programme. */
export function MembershipProductCard({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const { isInvited } = useMembership();
  const { cartPicture } = membershipSettings();
  const product = useMembershipProduct();
  const joining = useJoinMembership({
    onAction,
    refreshesBag: false,
    failure: 'add membership to cart error',
  });
  if (!isInvited) return null;
  // It stays below the message that tells of the join.
  if (joining.isInBag && !joining.isJoining && !joining.isDoneShown) return null;

  const open = () =>
    void onAction?.({
      action: 'OPEN_INAPP_PAGE',
      pageId: 'membershipProductDetail',
      params: { fromPDP: true },
    });
  return (
    <View style={styles.card}>
      <GuardedTouchable onPress={open} activeOpacity={0.8} style={styles.story}>
        <OutfitMark />
        <HvnText color="textGray" style={styles.text}>
          {'An exclusive membership program for \ngentlemen with fine taste and even finer style.'}
        </HvnText>
        <BenefitsLine />
        {cartPicture ? <UrlImage uri={cartPicture} resizeMode="cover" style={styles.picture} /> : null}
      </GuardedTouchable>
      <JoinButton joining={joining} />
      <JoinedModal joining={joining} product={product} onAction={onAction} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing.md,
    margin: spacing.md,
    padding: spacing.md,
    borderRadius: 8,
    backgroundColor: color.lightOrange,
  },
  story: { alignItems: 'center', gap: spacing.base },
  text: { textAlign: 'center', lineHeight: 20 },
  picture: { width: '100%', aspectRatio: 3 / 2, borderRadius: 8 },
});
