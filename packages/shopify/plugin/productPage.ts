import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';

const skuBlock = (): BlockRecord => ({
  name: 'plovista/text',
  clientId: 'custom-sku-block',
  attributes: {
    content: 'SKU - {{pageState.variant.node.sku}}',
    category: 'highlighter1',
    status: 'demiDark',
    splitOnRtlString: ' ',
    style: { backgroundColor: '#FFFFFF', textAlign: 'left' },
  },
});

/** Has the product page name the vendor and the SKU, where the shop wants that. */
export function addWidgetinProductDetailPage(settings: UnknownRecord): void {
  const complete = (page: InAppPageRecord, { pageId }: { pageId: string }) => {
    const { blocks } = page;
    if (pageId !== 'productDetail' || !blocks) return page;
    const find = (id: string) => blocks.findIndex(({ clientId }) => clientId === id);

    const product = blocks[find('product-data')];
    if (settings.show_vendor_pdp === '1' && product)
      product.attributes = { ...product.attributes, brandName: '{{blockItem.node.vendor}}' };

    // Without that place, it comes before the last block.
    if (settings.showSKUonPDP === '1' && find('custom-sku-block') < 0)
      blocks.splice(find('slot-before-product-counter'), 0, skuBlock());
    return page;
  };
  addFilter('inapp-page-data-response', 'vendor-block', complete);
}
