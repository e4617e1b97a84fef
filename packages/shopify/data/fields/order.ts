import { applyFilters } from '@plovista/core/hooks/bus';
import { leaves, money, moneyFields, resizedUrl } from './common';
import type { FieldTree } from './fieldTree';

const application = () => leaves('allocationMethod', 'targetSelection', 'targetType');

const moneyValue = (): FieldTree => ({ __on: { __typeName: 'MoneyV2', ...money() } });

const discountValue = (): FieldTree => ({
  __on: [
    { __typeName: 'MoneyV2', ...money() },
    { __typeName: 'PricingPercentageValue', percentage: true },
  ],
});

const discountApplications = (): FieldTree => ({
  __args: { first: 100 },
  edges: {
    node: {
      ...application(),
      __on: [
        {
          __typeName: 'AutomaticDiscountApplication',
          ...application(),
          title: true,
          value: discountValue(),
        },
        {
          __typeName: 'DiscountCodeApplication',
          ...application(),
          ...leaves('applicable', 'code'),
          value: discountValue(),
        },
        {
          __typeName: 'ManualDiscountApplication',
          description: true,
          value: discountValue(),
          title: true,
        },
        { __typeName: 'ScriptDiscountApplication', title: true, value: discountValue() },
      ],
    },
  },
});

const lineDiscount = (): FieldTree => ({
  __on: [
    { __typeName: 'ScriptDiscountApplication', title: true, value: moneyValue() },
    { __typeName: 'ManualDiscountApplication', description: true, value: moneyValue(), title: true },
    { __typeName: 'DiscountCodeApplication', code: true, value: moneyValue() },
    { __typeName: 'AutomaticDiscountApplication', title: true, value: moneyValue() },
  ],
});

const address = () =>
  leaves('firstName', 'lastName', 'address1', 'address2', 'phone', 'city', 'country', 'zip');

const tracking = (): FieldTree => ({
  trackingCompany: true,
  trackingInfo: { __args: { first: 10 }, ...leaves('number', 'url') },
});

const linePrices = () => moneyFields('originalTotalPrice', 'discountedTotalPrice');

const lineImage = (): FieldTree => ({ url: resizedUrl({ maxHeight: 300 }) });

const orderProductFieldTree = () => leaves('id', 'vendor', 'productType');

const orderFieldTree = (product: FieldTree): FieldTree => ({
  ...leaves('orderNumber', 'name', 'id', 'processedAt', 'financialStatus', 'cancelReason'),
  ...leaves('fulfillmentStatus', 'email', 'currencyCode'),
  customAttributes: leaves('key', 'value'),
  ...moneyFields('totalShippingPrice', 'subtotalPrice', 'totalTax', 'totalPrice'),
  billingAddress: address(),
  shippingAddress: { id: true, ...address() },
  successfulFulfillments: {
    __args: { first: 250 },
    ...tracking(),
    fulfillmentLineItems: {
      __args: { first: 50 },
      nodes: {
        quantity: true,
        lineItem: {
          ...leaves('title', 'currentQuantity', 'quantity'),
          ...linePrices(),
          variant: { id: true, image: lineImage(), product: { ...product } },
        },
      },
    },
  },
  discountApplications: discountApplications(),
  lineItems: {
    __args: { first: 200 },
    edges: {
      node: {
        ...leaves('currentQuantity', 'quantity', 'title'),
        customAttributes: leaves('key', 'value'),
        ...linePrices(),
        discountAllocations: { allocatedAmount: money(), discountApplication: lineDiscount() },
        variant: {
          ...leaves('id', 'title', 'sku'),
          ...moneyFields('price', 'compareAtPrice'),
          image: lineImage(),
          product: { ...product },
        },
      },
    },
  },
});

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-gql-order-product-extra-fields': (fields: FieldTree) => FieldTree;
    'shopify-gql-order-item-extra-fields': (fields: FieldTree) => FieldTree;
  }
}

/** All that is read of an order, with what plug-ins and themes have added to it and to the products in it. */
export function orderFields(): FieldTree {
  const product = applyFilters('shopify-gql-order-product-extra-fields', orderProductFieldTree());
  return applyFilters('shopify-gql-order-item-extra-fields', orderFieldTree(product));
}

/** The short selection of an order, which nothing extends. */
export const orderSummaryFields: FieldTree = {
  ...leaves('name', 'orderNumber', 'id', 'processedAt', 'financialStatus', 'cancelReason'),
  ...leaves('fulfillmentStatus', 'currencyCode'),
  shippingAddress: leaves('id', 'firstName', 'lastName', 'address1', 'address2', 'city', 'country', 'zip'),
  totalPrice: money(),
  successfulFulfillments: {
    ...tracking(),
    fulfillmentLineItems: {
      __args: { first: 50 },
      nodes: { lineItem: { variant: { id: true, product: orderProductFieldTree() } } },
    },
  },
  lineItems: {
    __args: { first: 200 },
    edges: {
      node: {
        ...leaves('currentQuantity', 'quantity', 'title'),
        ...linePrices(),
        customAttributes: leaves('key', 'value'),
        variant: {
          ...leaves('title', 'sku'),
          price: money(),
          image: lineImage(),
          product: orderProductFieldTree(),
        },
      },
    },
  },
};
