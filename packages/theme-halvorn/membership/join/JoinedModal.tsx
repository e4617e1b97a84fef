import { AddedToBagModal, type AddedToBagModalProps } from '../../bag/AddedToBagModal';
import type { Joining } from './useJoinMembership';

interface JoinedModalProps
  extends Pick<AddedToBagModalProps, 'product' | 'attributes' | 'onAction' | 'fromCart'> {
  joining: Joining;
}

/** Tells that the membership is in the bag. */
export const JoinedModal = ({ joining, ...props }: JoinedModalProps) => (
  <AddedToBagModal {...props} showModal={joining.isDoneShown} hideModal={joining.closeDone} />
);
