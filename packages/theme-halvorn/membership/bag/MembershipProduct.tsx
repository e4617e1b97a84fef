import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { JoinButton } from '../join/JoinButton';
import { JoinedModal } from '../join/JoinedModal';
import { useJoinMembership } from '../join/useJoinMembership';
import { membershipSettings } from '../membershipSettings';
import { useMembershipProduct } from '../useMembershipProduct';
import { useBagOffer } from './bagOffer';

const { color, spacing } = HvnStyleTokens;

/** Offers the membership to whoever would save with it on what is in the bag. */
export function MembershipProduct({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const { width } = useWindowDimensions();
  const { saving } = useBagOffer();
  const { amount, cartPicture } = membershipSettings();
  const product = useMembershipProduct();
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const joining = useJoinMembership({ onAction, delay: 0, failure: 'add membership to cart error' });
  if (joining.isDoneShown) {
    return <JoinedModal joining={joining} product={product} onAction={onAction} fromCart />;
  }
  if (!(saving > 0)) return null;

  return (
    <View style={styles.block}>
      <HvnText role="heading" face="medium" size="md">
        Membership Benefit
      </HvnText>
      <View style={styles.card}>
        {cartPicture ? (
          <UrlImage
            uri={cartPicture}
            resizeMode="contain"
            style={{ width: width / 1.86, height: width / 2.52 }}
          />
        ) : null}
        <HvnText style={styles.text}>
          {'Enjoy additional '}
          <HvnText face="medium" size="md" color="textOrange">
            {`₹${saving} discount`}
          </HvnText>
          {' by joining our membership programme '}
        </HvnText>
        <JoinButton joining={joining} look="outlined" title={`ADD MEMBERSHIP @ ${amount}/YR`} />
        <GuardedTouchable
          onPress={() => setPageStateVar('showMembershipDetailsModal', true)}
          style={styles.details}
        >
          <HvnText face="medium" size="small" color="primary">
            VIEW DETAILS
          </HvnText>
        </GuardedTouchable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, padding: spacing.md },
  card: {
    alignItems: 'center',
    gap: spacing.base,
    paddingHorizontal: spacing.md,
    paddingTop: spacing.md,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#B27D14BF',
    borderRadius: 10,
    backgroundColor: color.lightOrange,
  },
  text: { textAlign: 'center', lineHeight: 22 },
  details: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.md },
});
