import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { shopifySource } from '@plovista/shopify/data/requests/shopifySource';
import { fillScreen } from '@plovista/shopify/pages/fillScreen';

const block = (name: string, attributes?: object): BlockRecord => ({
  name,
  clientId: name,
  attributes: { data: '{{blockData}}', ...attributes },
});

/** A page of the programme. What its data holds is for themes with views of their own. */
const page = (...blocks: BlockRecord[]): InAppPageRecord => ({
  type: 'normal',
  title: 'Marivo insider',
  attributes: { showLoadingTillData: true, renderType: 'normal', ...fillScreen() },
  dataSource: shopifySource('searchProduct', 'data.data.products.edges', {
    responseType: 'replace',
    attributes: { params: 'product_type:membership' },
    dependencies: { pageState: ['searchKey'] },
  }),
  blocks,
});

export const membershipPages: Record<string, InAppPageRecord> = {
  MarivoInsiderPage: page(block('plovista/marivo-insider'), block('plovista/marivo-insider-footer')),
  MarivoInsiderCartPage: page(block('plovista/marivo-insider', { type: 'cart_popup' })),
};
