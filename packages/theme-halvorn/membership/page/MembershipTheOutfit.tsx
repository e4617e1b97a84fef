/*
 * Draws the head of the page: the mark, a picture area and, for those known not to be members, a
 * short invitation. The picture area also holds the spinner while the membership state is awaited,
 * and the failure text with a retry when no answer came. The join button and the modal below it
 * share the joining state of one useProgramme call.
 */
import { StateButton } from '@plovista/app/ui/StateButton';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { JoinButton } from '../join/JoinButton';
import { JoinedModal } from '../join/JoinedModal';
import { membershipSettings } from '../membershipSettings';
import { OutfitMark } from '../OutfitMark';
import { useMembership } from '../useMembership';
import { memberCardOverlap } from './memberCardOverlap';
import { type ProgrammeProps, useProgramme } from './useProgramme';

const { color, spacing } = HvnStyleTokens;

/** The top of the programme's page, with the way to become a member. */
export function MembershipTheOutfit(props: ProgrammeProps) {
  const programme = useProgramme(props);
  const { memberPicture, joinPicture } = membershipSettings();
  // hasFailed means unknown with no fetch under way. Pressing RETRY starts a fetch, which turns it
  // false again, and the spinner takes the place of the failure text.
  const { isMembership, isRenewable, isInvited, isUnknown, hasFailed, refetch } = useMembership();
  // An unknown customer counts as no member here and would get joinPicture, so the drawing below
  // also waits for isUnknown to end.
  const picture = isMembership ? memberPicture : joinPicture;
  // A member's foot leaves room for the card that reaches over it: 104 plus spacing.md when
  // renewal is offered, 64 plus spacing.md when not. Without a card to make room for, 28 is
  // enough.
  const foot = isMembership ? memberCardOverlap(isRenewable) + spacing.md : 28;
  return (
    <View style={[styles.block, isMembership && styles.member, { paddingBottom: foot }]}>
      <OutfitMark />
      <View style={[styles.picture, { height: isMembership ? 300 : 264 }]}>
        {picture && !isUnknown ? (
          <UrlImage uri={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />
        ) : null}
        {isUnknown && !hasFailed && <ActivityIndicator size="small" color={color.textOrange} />}
        {hasFailed && (
          <>
            <HvnText role="alert">{somethingWentWrong}</HvnText>
            <StateButton onPress={() => void refetch()}>RETRY</StateButton>
          </>
        )}
      </View>
      {!isMembership && !isUnknown && (
        <View style={styles.invitation}>
          <HvnText size="md" color="textGray" style={styles.text}>
            An exclusive membership program for gentlemen with fine taste and even finer style.
          </HvnText>
          {isInvited && <JoinButton joining={programme.joining} />}
        </View>
      )}
      <JoinedModal {...programme} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: spacing.lg, paddingTop: spacing.lg, backgroundColor: color.white },
  member: { backgroundColor: color.lightYellow },
  picture: {
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.base,
    backgroundColor: color.lightYellow,
  },
  invitation: { alignSelf: 'stretch', gap: spacing.md, paddingHorizontal: spacing.md },
  text: { textAlign: 'center', lineHeight: 24 },
});
