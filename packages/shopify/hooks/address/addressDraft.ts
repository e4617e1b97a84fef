import { getUser, isLoggedIn } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { useEffect, useState } from 'react';
import type { DefaultValues } from 'react-hook-form';
import type { AddressForm } from './addressSchema';

/** What stood in the form that the end of a login has closed. */
let draft: { customerId: string; id?: string; values: AddressForm } | undefined;

const isLeft = (id?: string): boolean =>
  draft !== undefined && draft.customerId === getUser()?.id && draft.id === id;

/** What the form for this address begins with: what its customer was writing when their login ended, or what is given. */
export function useAddressStart(id: string | undefined, given?: DefaultValues<AddressForm>) {
  const [start] = useState(() => (isLeft(id) ? draft?.values : given));
  return start;
}

/** Keeps what is in the form, if it is the end of a login that closes it. */
export function useAddressDraft(id: string | undefined, getValues: () => AddressForm): void {
  useEffect(() => {
    draft = undefined;
    const customerId = getUser()?.id;
    return () => {
      const hasEnded = !isLoggedIn() && appStorageApi().getState().formerCustomerId === customerId;
      if (customerId && hasEnded) draft = { customerId, id, values: getValues() };
    };
  }, [id, getValues]);
}
