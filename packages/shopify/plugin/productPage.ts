import { addFilter } from '@plovista/core/hooks/bus';
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import type { BlockRecord } from '@plovista/core/types';
import type { ShopifySettings } from './settings';

const skuBlock: BlockRecord = {
  name: 'plovista/text',
  clientId: 'custom-sku-block',
  attributes: {
    content: 'SKU - {{pageState.variant.node.sku}}',
    category: 'highlighter1',
    status: 'demiDark',
    splitOnRtlString: ' ',
    style: { backgroundColor: '#FFFFFF', textAlign: 'left' },
  },
};

/** Has the product page name the vendor and the SKU, where the shop wants that. */
export function addWidgetinProductDetailPage({ show_vendor_pdp, showSKUonPDP }: ShopifySettings): void {
  if (show_vendor_pdp === '1')
    addFilter('inapp-page-data-response', 'vendor-block', (page, { pageId }) => {
      const product =
        pageId === 'productDetail' && page.blocks?.find(({ clientId }) => clientId === 'product-data');
      if (product) product.attributes = { ...product.attributes, brandName: '{{blockItem.node.vendor}}' };
      return page;
    });
  if (showSKUonPDP === '1')
    addBlocksToPage(
      'productDetail',
      [skuBlock],
      { before: 'slot-before-product-counter', at: -1 },
      { namespace: 'vendor-block' },
    );
}
