import type { BlockRecord } from '@plovista/core/types';

/** A block that is drawn once for each entry of a list in the page's order. */
const repeatOver = (list: string, block: BlockRecord): BlockRecord => ({
  ...block,
  dependencies: { pageState: ['productStatus', 'metaData'] },
  attributes: {
    dataSource: {
      repeatable: 'Yes',
      source: 'variables',
      repeatItem: 'DataVariable',
      attributes: { params: `{{blockData.node.${list}}}` },
    },
  },
});

export const parcelList = repeatOver('successfulFulfillments', {
  name: 'shopify/fulfillment-single-line-item',
  clientId: 'order-fulfill-line-item',
});

export const lineList = repeatOver('lineItems.edges', {
  name: 'shopify/single-order-line-item',
  clientId: 'order-detail-product-card',
});
