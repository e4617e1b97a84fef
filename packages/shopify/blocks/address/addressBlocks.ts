import type { BlockTable } from '@plovista/core/types';
import { AddressChooserModalWrapper } from './AddressChooserModalWrapper';
import { EditAddressBlock } from './EditAddressBlock';
import { ShopifyAddressListener } from './ShopifyAddressListener';

/** Where orders go. */
export const addressBlocks: BlockTable = {
  'plovista/shopify-address-listener': () => ShopifyAddressListener,
  'shopify/address-chooser-modal-wrapper': () => AddressChooserModalWrapper,
  'shopify/edit-address': () => EditAddressBlock,
};
