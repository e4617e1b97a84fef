import { applyFilters } from '@plovista/core/hooks/bus';
import { leaves, metafield, money, moneyFields, resizedUrl } from './common';
import { type FieldTree, selectionText } from './fieldTree';

/**
 * The older checkout. Version 2025-01 of the API no longer has it; shops on an older version of their own still do.
 */

const application = () => leaves('allocationMethod', 'targetSelection', 'targetType');

/** The parts of a discount that depend on its kind. */
const kinds = (): FieldTree[] => [
  { __typeName: 'ScriptDiscountApplication', __typename: true, title: true },
  { __typeName: 'AutomaticDiscountApplication', __typename: true, title: true },
  { __typeName: 'ManualDiscountApplication', __typename: true, ...leaves('description', 'title') },
  { __typeName: 'DiscountCodeApplication', __typename: true, ...leaves('applicable', 'code') },
];

const discountValue = (): FieldTree => ({
  __on: [
    { __typeName: 'MoneyV2', __typename: true, ...money() },
    { __typeName: 'PricingPercentageValue', __typename: true, percentage: true },
  ],
});

const discount = (): FieldTree => ({ ...application(), value: discountValue(), __on: kinds() });

export const checkoutVariantFieldTree = (): FieldTree => ({
  variant: {
    ...leaves('id', 'sku', 'quantityAvailable', 'title'),
    image: { url: resizedUrl({ maxWidth: 250 }) },
    ...moneyFields('compareAtPrice', 'price'),
    product: {
      ...leaves('title', 'id', 'onlineStoreUrl', 'vendor', 'handle', 'productType', 'tags'),
      product_sku: metafield('my_fields', 'sku'),
    },
  },
});

const customAttributes = () => leaves('key', 'value');

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-gql-checkout-varient-extra-fields': (fields: FieldTree) => FieldTree;
  }
}

const lineItem = (): FieldTree => ({
  ...leaves('id', 'title', 'quantity'),
  customAttributes: customAttributes(),
  unitPrice: money(),
  ...applyFilters('shopify-gql-checkout-varient-extra-fields', checkoutVariantFieldTree()),
  discountAllocations: { allocatedAmount: money(), discountApplication: discount() },
});

export const checkoutFields = (): FieldTree => ({
  ...leaves('id', 'webUrl', 'createdAt', 'requiresShipping', 'email', 'note'),
  customAttributes: customAttributes(),
  order: {
    ...leaves('name', 'id', 'orderNumber', 'phone', 'email'),
    shippingAddress: leaves('firstName', 'lastName', 'name', 'phone'),
  },
  shippingLine: { ...leaves('handle', 'title'), price: money() },
  shippingAddress: {
    ...leaves('address1', 'address2', 'city', 'company', 'country', 'countryCodeV2', 'firstName', 'id'),
    ...leaves('lastName', 'latitude', 'longitude', 'name', 'phone', 'province', 'provinceCode', 'zip'),
  },
  lineItems: { __args: { first: 250 }, edges: { node: lineItem() } },
  discountApplications: { __args: { first: 100 }, edges: { node: discount() } },
  appliedGiftCards: {
    ...leaves('id', 'lastCharacters'),
    ...moneyFields('amountUsed', 'presentmentAmountUsed', 'balance'),
  },
  ...moneyFields('lineItemsSubtotalPrice', 'subtotalPrice', 'totalPrice'),
});

export const checkoutFieldText = (): string => selectionText(checkoutFields());

export const checkoutFragments = (): string[] => [
  `fragment CheckoutFragment on Checkout { ${checkoutFieldText()} }`,
  'fragment CheckoutErrorsFragment on CheckoutUserError { code field message }',
];
