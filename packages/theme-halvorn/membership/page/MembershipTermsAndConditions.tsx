/*
 * Ends the page with one of two blocks: Exclusives for a member, SignUpBox for someone invited to
 * join. A single useProgramme call feeds both the box's button and the modal, so the two work on
 * the same joining state.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { JoinedModal } from '../join/JoinedModal';
import { useMembership } from '../useMembership';
import { Exclusives } from './Exclusives';
import { SignUpBox } from './SignUpBox';
import { type ProgrammeProps, useProgramme } from './useProgramme';

type TermsProps = ProgrammeProps & Pick<BlockViewProps, 'BlocksView'>;

/** The end of the programme's page: garments for members, and another way to become one. */
export function MembershipTermsAndConditions(props: TermsProps) {
  const { BlocksView, currentAction, onAction, attributes } = props;
  const programme = useProgramme(props);
  const { isMembership, isInvited } = useMembership();
  // isInvited is false while the customer is unknown and for one who can't buy a membership, so
  // neither is shown the box.
  if (!isMembership && !isInvited) return null;
  return (
    <>
      {isMembership ? (
        <Exclusives
          title={attributes.title}
          BlocksView={BlocksView}
          currentAction={currentAction}
          onAction={onAction}
        />
      ) : (
        <SignUpBox joining={programme.joining} onAction={onAction} />
      )}
      <JoinedModal {...programme} />
    </>
  );
}
