import type { OnAction } from '@plovista/app/types';
import { addressRules, listFaults } from '../../actions/address/addressRules';
import { messageAction } from '../../actions/showMessage';
import type { AddressLike } from './addressRecord';

/** Whether an address can be saved. If not, the shopper reads everything that is wrong with it. */
export async function validateMailingAddress({
  address,
  onAction,
}: {
  address: AddressLike;
  onAction?: OnAction;
}): Promise<boolean> {
  const faults = listFaults(address, addressRules);
  if (faults.length === 0) return true;
  await onAction?.(messageAction(faults.join(' \n')));
  return false;
}
