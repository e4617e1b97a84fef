import { applyFilters } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { Order } from '@shopify/hydrogen-react/storefront-api-types';
import mapValues from 'lodash/mapValues';
import { mutation, query } from '../client/operation';
import type { StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { checkoutFields, checkoutFragments } from '../fields/checkout';
import { leaves, money } from '../fields/common';
import { type Arguments, type FieldTree, variable } from '../fields/fieldTree';
import { orderSummaryFields } from '../fields/order';
import { type Checkout, type CheckoutData, checkoutAnswer } from './checkout';
import { manageCheckout, validateCart } from './manageCheckout';

declare module '@plovista/core/state/appStorage' {
  interface StoredSettings {
    disable_user_currency_in_cart?: unknown;
  }
}

function send(client: StorefrontClient, name: string, args: Arguments, answer = checkoutAnswer) {
  const fields = { [name]: { __args: args, ...answer } };
  return client.gqlQuery<CheckoutData>(mutation({ name, fields, fragments: checkoutFragments() }));
}

interface NewCheckout {
  lineItems?: object[];
  customAttributes?: object[];
}

const checkoutCreate = (client: StorefrontClient, { lineItems, customAttributes }: NewCheckout = {}) =>
  send(client, 'checkoutCreate', {
    input: variable('CheckoutCreateInput!', { lineItems, customAttributes }),
  });

interface Details {
  checkoutId?: string;
  attributes?: object[];
  note?: string;
}

const checkoutSetAttributes = (
  client: StorefrontClient,
  { checkoutId, attributes: customAttributes, note }: Details = {},
) =>
  send(client, 'checkoutAttributesUpdateV2', {
    checkoutId: variable('ID!', checkoutId),
    input: variable('CheckoutAttributesUpdateV2Input!', {
      allowPartialAddresses: true,
      customAttributes,
      note,
    }),
  });

/** A method that takes {checkoutId} and further parameters, which go to the API under their own names. */
const change =
  <Input extends string = never>(name: string, types: Record<Input, string>, answer?: FieldTree) =>
  (client: StorefrontClient, params: { checkoutId?: string } & Partial<Record<Input, unknown>> = {}) => {
    const inputs = mapValues(types, (type, input) => variable(type, params[input as Input]));
    return send(client, name, { checkoutId: variable('ID!', params.checkoutId), ...inputs }, answer);
  };

const checkoutNode = (id: string, fields: FieldTree): FieldTree => ({
  node: { __args: { id: variable('ID!', id) }, __on: { __typeName: 'Checkout', ...fields } },
});

async function checkoutById(client: StorefrontClient, id: string) {
  const { settings } = appStorageApi().getState();
  const country = settings?.disable_user_currency_in_cart ? undefined : client.country;
  const body = query({ name: 'getCheckoutById', country, fields: checkoutNode(id, checkoutFields()) });
  const response = await client.gqlQuery<CheckoutData>(body);
  const { data } = response.data;
  if (data?.node)
    data.node = (await applyFilters('shopify-checkout-cart-page-response', data.node)) as Checkout;
  return validateCart(client, response, true);
}

interface RatesData {
  node: { availableShippingRates: { ready: boolean; shippingRates: object[] | null } | null } | null;
}

const maxTries = 20;

/** The shop takes a while to work the rates out. Without any by then, the last answer stands. */
async function availableShippingRates(
  client: StorefrontClient,
  id: string,
): Promise<StorefrontResponse<RatesData>> {
  const rates = { ready: true, shippingRates: { ...leaves('handle', 'title'), price: money() } };
  const fields = checkoutNode(id, { ...leaves('id', 'webUrl'), availableShippingRates: rates });
  const body = query({ name: 'getAvailableShippingRates', country: client.country, fields });
  for (let tries = 1; ; tries++) {
    const response = await client.gqlQuery<RatesData>(body);
    const { data, errors } = response.data;
    if (data?.node?.availableShippingRates?.ready || errors || tries === maxTries) return response;
    await new Promise((resolve) => setTimeout(resolve, 500));
  }
}

/** The order that a checkout has become. */
function order(client: StorefrontClient, { checkoutId = '' }: { checkoutId?: string } = {}) {
  const fields = checkoutNode(checkoutId, { id: true, order: orderSummaryFields });
  const body = query({ name: 'getOrder', country: client.country, fields });
  return client.gqlQuery<{ node: { id: string; order: Order | null } | null }>(body);
}

export const legacyCheckoutMethods = {
  checkoutCreate,
  checkoutSetAttributes,
  checkoutLineItemsAdd: change('checkoutLineItemsAdd', { lineItems: '[CheckoutLineItemInput!]!' }),
  checkoutLineItemsUpdate: change('checkoutLineItemsUpdate', {
    lineItems: '[CheckoutLineItemUpdateInput!]!',
  }),
  checkoutLineItemsRemove: change('checkoutLineItemsRemove', { lineItemIds: '[ID!]!' }),
  checkoutShippingAddressUpdateV2: change('checkoutShippingAddressUpdateV2', {
    shippingAddress: 'MailingAddressInput!',
  }),
  checkoutEmailUpdateV2: change('checkoutEmailUpdateV2', { email: 'String!' }),
  checkoutDiscountCodeApplyV2: change('checkoutDiscountCodeApplyV2', { discountCode: 'String!' }),
  checkoutDiscountCodeRemove: change('checkoutDiscountCodeRemove', {}),
  checkoutGiftCardsAppend: change('checkoutGiftCardsAppend', { giftCardCodes: '[String!]!' }),
  checkoutCustomerAssociateV2: change('checkoutCustomerAssociateV2', { customerAccessToken: 'String!' }),
  checkoutShippingLineUpdate: change(
    'checkoutShippingLineUpdate',
    { shippingRateHandle: 'String!' },
    { checkout: { id: true }, checkoutUserErrors: leaves('code', 'field', 'message') },
  ),
  manageCheckout,
  /** Who calls it by name hands in a context, which says nothing about the answer. */
  validateCart: (client: StorefrontClient, response: StorefrontResponse<CheckoutData>, isGetCart?: unknown) =>
    validateCart(client, response, isGetCart === true),
  checkoutById,
  availableShippingRates,
  order,
};
