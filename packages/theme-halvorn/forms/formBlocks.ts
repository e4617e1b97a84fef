import type { BlockTable } from '@plovista/core/types';
import { AddAddressButton } from './AddAddressButton';
import { AddressChooser } from './AddressChooser';
import { HvnPhoneInput } from './HvnPhoneInput';
import { HvnSelect } from './HvnSelect';
import { MarketingConsent } from './MarketingConsent';

/** Fields of forms in the retailer’s look. */
export const formBlocks: BlockTable = {
  'plovista/phone-input': () => HvnPhoneInput,
  'plovista/select': () => HvnSelect,
  'plovista/check-box-input': () => MarketingConsent,
  'plovista/address-chooser': () => AddressChooser,
  'halvorn/add-address-button': () => AddAddressButton,
};
