import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { shopifySource } from '../data/requests/shopifySource';
import { fillScreen } from './fillScreen';

const orderScreen = () => ({ showLoadingTillData: true, ...fillScreen() });

const order = 'blockItem.node';
const newest = 'blockData[0].node';
// A line outlives its variant.
const variant = `lodash.get(${order}, 'variant.title', 'Default Title')`;

const orderHeader = (attributes: UnknownRecord): UnknownRecord => ({
  topNotice: '{{[]}}',
  can_repeat_order: '{{false}}',
  canCancelOrder: '{{false}}',
  orderDate: `{{momentJS(${order}.processedAt,'MMM Do YY')}}`,
  ...attributes,
});

/** The pages of a customer's orders. */
export const orderPages: Record<string, InAppPageRecord> = {
  OrderList: {
    title: 'Orders',
    attributes: { ...orderScreen(), renderType: 'normal' },
    blocks: [{ name: 'shopify/order-list', clientId: 'order-list-card', attributes: {} }],
  },

  orderDetail: {
    title: ' ',
    attributes: orderScreen(),
    blocks: [
      {
        name: 'shopify/order-detail-header',
        clientId: 'order-detail-header',
        attributes: orderHeader({
          data: '{{blockData}}',
          orderId: `{{${order}.name.replace('#','')}}`,
          status: `{{${order}.fulfillmentStatus}}`,
          paymentMethod: `{{${order}.financialStatus}}`,
          orderFulfillment: `{{${order}.successfulFulfillments}}`,
          numberOfItems: `{{${order}.lineItems.edges.length}}`,
        }),
      },
      { name: 'shopify/fulfillment-status', clientId: 'order-detail-fulfillment-status', attributes: {} },
      { name: 'shopify/order-line-items', attributes: {} },
      { name: 'shopify/shipping-address', clientId: 'order-detail-shipping-address', attributes: {} },
      { name: 'shopify/order-detail-price-table', attributes: {} },
    ],
  },

  orderCompleteDetail: {
    title: 'Order Details',
    attributes: orderScreen(),
    dataSource: shopifySource('recentOrder', 'data.data.customer.orders.edges', {
      attributes: { params: '{{currentAction.params}}' },
    }),
    blocks: [
      {
        name: 'plovista/order-detail-header',
        clientId: 'ProductListPage',
        attributes: orderHeader({
          data: '{{blockData[0]}}',
          orderId: `{{${newest}.name.replace('#','')}}`,
          orderDate: `{{momentJS(${newest}.processedAt,'MMM Do YY')}}`,
          status: 'processing',
          paymentMethod: 'payment',
          numberOfItems: `{{${newest}.lineItems.edges.length}}`,
        }),
      },
      {
        name: 'plovista/card',
        clientId: 'ProductListPage',
        attributes: {
          hasPages: false,
          type: 'type-2',
          featureImg: `{{${order}.variant.image.url}}`,
          title: `{{${order}.title}}{{${variant} === 'Default Title' ? '' : ' (' + ${variant} + ')'}}`,
          excerpt: `{{currencyHelper(${order}.variant.price.amount,${order}.variant.price.currencyCode)}} x {{${order}.quantity}}`,
          data: '{{blockItem[0]}}',
          dataSource: {
            source: 'variables',
            repeatable: 'Yes',
            repeatItem: 'DataVariable',
            attributes: { params: `{{${newest}.lineItems.edges}}` },
          },
        },
      },
      {
        name: 'plovista/table-cell',
        attributes: {
          title: 'Total Amount',
          value: `{{currencyHelper(${newest}.totalPrice.amount,${newest}.totalPrice.currencyCode)}}`,
        },
      },
    ],
  },
};
