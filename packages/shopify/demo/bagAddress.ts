import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';

const addressBar: BlockRecord = {
  name: 'shopify/address-chooser-modal-wrapper',
  clientId: 'demo-address',
  attributes: {},
};

/** Lets customers choose in the bag where it goes, as a plug-in puts a block on one of the shop's pages. */
export function registerDemoBagAddress(): void {
  addFilter('inapp-page-data-response', 'demo', (page: InAppPageRecord, { pageId }: { pageId: string }) => {
    if (pageId !== 'cartPageCheckout') return page;
    const blocks = (page.blocks ?? []).flatMap((block) =>
      block.clientId === 'cart-summary-table' ? [addressBar, block] : [block],
    );
    return { ...page, blocks };
  });
}
