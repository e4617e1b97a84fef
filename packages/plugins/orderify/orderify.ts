import { addFilter } from '@plovista/core/hooks/bus';
import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';

const editBar = (store: string): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId: 'orderify-action-bar',
  attributes: {
    title: 'Edit Order',
    // An order that could not be loaded has no number.
    __display: '{{Boolean(blockItem.node)}}',
    plovistaAction: {
      action: 'OPEN_WEBVIEW',
      params: {
        url: `${serviceUrl('orderEditor')}/order-editor/${store}/{{shopifyIdHelper(blockItem.node.id, true)}}`,
      },
    },
  },
});

/** Leads from the page of an order to where the customer can change it. */
export const orderify: PluginRecord = {
  id: 'orderify',
  name: 'Orderify',
  activate: () =>
    addFilter('inapp-page-data-response', 'response-data', (page, { pageId }) => {
      if (pageId !== 'orderDetail') return page;
      const store = getExtensionConfig('shopify', 'shopifyStoreDomain', '');
      return store ? insertBlocks(page, [editBar(store)], { after: 'order-detail-header' }) : page;
    }),
};
