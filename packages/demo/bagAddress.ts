import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';

/** Lets customers choose in the bag where it goes, as a plug-in puts a block on one of the shop's pages. */
export function registerDemoBagAddress(): void {
  const addressBar = {
    name: 'shopify/address-chooser-modal-wrapper',
    clientId: 'demo-address',
    attributes: {},
  };
  addBlocksToPage('cartPageCheckout', [addressBar], { before: 'cart-summary-table' });
}
