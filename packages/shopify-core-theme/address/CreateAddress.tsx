import type { BlockViewProps } from '@plovista/app/types';
import { isLoggedIn } from '@plovista/core/services/user';
import { getLocalAddress } from '@plovista/shopify/data/customer/guestAddress';
import isEmpty from 'lodash/isEmpty';
import { useEffect, useState } from 'react';
import { AddressForm } from './AddressForm';
import { addressOfAction, type EditedAddress, readAddress } from './editedAddress';

/** The form for a new address, or for the one that the page was opened with. */
export function CreateAddress({ currentAction }: Pick<BlockViewProps, 'currentAction'>) {
  const [address, setAddress] = useState<EditedAddress | undefined>(() => {
    const given = addressOfAction(currentAction);
    return isEmpty(given) && !isLoggedIn() ? undefined : given;
  });
  const isKnown = address !== undefined;
  useEffect(() => {
    if (isKnown) return;
    // A guest has one address, and sees it nowhere else.
    getLocalAddress().then(
      (kept) => setAddress(readAddress(kept)),
      () => setAddress({}),
    );
  }, [isKnown]);
  return address ? <AddressForm address={address} /> : null;
}
