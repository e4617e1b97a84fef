import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { JoinButton } from '../join/JoinButton';
import { JoinedModal } from '../join/JoinedModal';
import { useJoinMembership } from '../join/useJoinMembership';
import { membershipSettings } from '../membershipSettings';
import { useMembershipProduct } from '../useMembershipProduct';
import { useBagOffer } from './bagOffer';

const { color, spacing } = HvnStyleTokens;

/** The bag's offer of the membership in a few words. Page descriptions know it by its misspelt name. */
export function MembershipDiscount({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  const { saving } = useBagOffer();
  const { amount } = membershipSettings();
  const product = useMembershipProduct();
  const joining = useJoinMembership({ onAction, failure: 'membership add to cart error' });
  if (joining.isDoneShown) {
    return <JoinedModal joining={joining} product={product} onAction={onAction} fromCart />;
  }
  if (!(saving > 0)) return null;
  return (
    <View style={styles.box}>
      <HvnText style={styles.text}>
        {'Enjoy additional '}
        <HvnText face="medium" color="textOrange">{`₹${saving}`}</HvnText>
        {` by joining our membership programme @ ${amount}/year now!`}
      </HvnText>
      <JoinButton joining={joining} look="plain" title="ADD TO BAG" />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    margin: spacing.md,
    paddingTop: spacing.md,
    paddingHorizontal: spacing.md,
    borderWidth: 1,
    borderColor: color.textOrange,
    borderRadius: 10,
    backgroundColor: '#FCF9F1',
  },
  text: { lineHeight: 20 },
});
