import type { BlockTable } from '@plovista/core/types';
import { AddAddressButton } from './AddAddressButton';

/** Fields of forms in the retailer’s look. */
export const formBlocks: BlockTable = {
  'halvorn/add-address-button': () => AddAddressButton,
};
