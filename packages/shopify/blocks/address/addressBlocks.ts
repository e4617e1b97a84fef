import type { BlockView } from '@plovista/core/types';
import { AddressChooserModalWrapper } from './AddressChooserModalWrapper';
import { EditAddressBlock } from './EditAddressBlock';
import { ShopifyAddressListener } from './ShopifyAddressListener';

/** Where orders go. */
export const addressBlocks: Record<string, BlockView> = {
  'plovista/shopify-address-listener': ShopifyAddressListener,
  'shopify/address-chooser-modal-wrapper': AddressChooserModalWrapper,
  'shopify/edit-address': EditAddressBlock,
};
