import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useEffect } from 'react';
import type { AddedToBagModalProps } from '../../bag/AddedToBagModal';
import { membershipVariantOf } from '../join/joinMembership';
import { useJoinMembership } from '../join/useJoinMembership';
import { useMembershipProduct } from '../useMembershipProduct';

/** What the parts of the programme's page get, also where the bag shows them in a sheet. */
export interface ProgrammeProps
  extends Pick<
    BlockViewProps<NonNullable<AddedToBagModalProps['attributes']>>,
    'attributes' | 'onAction' | 'currentAction'
  > {
  /** The sheet over the bag, whose page holds the bag and no product. */
  fromCart?: boolean;
  /** Closes that sheet once the membership is in the bag. */
  onModalClose?: (result: unknown) => void | Promise<void>;
}

/** How the programme's page sells the membership: as its own product, or as the shop's when it was opened without one. */
export function useProgramme({
  attributes,
  onAction,
  currentAction,
  fromCart = false,
  onModalClose,
}: ProgrammeProps) {
  const { product: shown } = useProductDetail({});
  const isFixed = fromCart || currentAction?.params?.fromPDP === true;
  const product = !isFixed && shown?.node ? shown : undefined;
  const membership = useMembershipProduct();
  const joining = useJoinMembership({ onAction, product, onJoined: fromCart ? onModalClose : undefined });

  // The page's other blocks read the picture and the price of what is chosen.
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  useEffect(() => {
    if (product) setPageStateVar('variant', membershipVariantOf(product));
  }, [product, setPageStateVar]);

  return { joining, onAction, product: product ?? membership, attributes: product ? attributes : undefined };
}
