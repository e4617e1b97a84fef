import { applyFilters } from '@plovista/core/hooks/bus';
import { readPatience } from '@plovista/platform/http';
import type { QueryKey } from '@tanstack/react-query';
import * as accessors from '../../client/documents/accessors';
import * as documents from '../../client/documents/cartDocuments';
import type { CartMutationAnswer } from '../../client/documents/types';
import type * as Variables from '../../client/documents/variables';
import { runTanstackQueryMutation } from '../../client/requests';
import { withOwnWarnings } from './cartAnswers';
import { asWhole } from './cartQueue';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** How many collections of each product in the cart are to be known. The largest number serves everybody. */
    'shopify-cart-product-collections-query-limit': (count: number) => number;
  }
}

/** Part of every request that answers the cart, or rules about collections would find none in it. */
export const askedCollections = () => ({
  collectionsFirst: applyFilters('shopify-cart-product-collections-query-limit', 0),
});

const mutation =
  <Asked extends object>(document: string, { getKey }: { getKey(): QueryKey }, patience?: number) =>
  (variables: Asked) => {
    const asked = { ...variables, ...askedCollections() };
    return asWhole(runTanstackQueryMutation<CartMutationAnswer>(document, asked, getKey(), patience));
  };

/** Made once more, what changes only the cart's attributes changes nothing. The shopper may be waiting for his own turn. */
const changesOnlyAttributes = (variables: Variables.CartManageVariables): boolean =>
  Object.entries(variables).every(([name, value]) => value !== true || name === 'shouldUpdateCartAttributes');

const manage = (variables: Variables.CartManageVariables) =>
  mutation<Variables.CartManageVariables>(
    documents.CartManageDocument,
    accessors.useCartManageMutation,
    changesOnlyAttributes(variables) ? readPatience : undefined,
  )(variables);

/**
 * The changes of the stored cart, each under the key that screens know it by. A checkout waits for them, also for those
 * that are sent beside the queue: a gift card that is on its way would not be taken off.
 */
export const cartRequests = {
  manage: async (variables: Variables.CartManageVariables) =>
    withOwnWarnings(await manage(variables), variables),
  create: mutation<Variables.CartCreateVariables>(
    documents.CartCreateDocument,
    accessors.useCartCreateMutation,
  ),
  // Made once more, this and `removeAddresses` change nothing, so that nobody has to wait for them as long as for others.
  updateBuyer: mutation<Variables.CartBuyerIdentityUpdateVariables>(
    documents.CartBuyerIdentityUpdateDocument,
    accessors.useCartBuyerIdentityUpdateMutation,
    readPatience,
  ),
  addAddresses: mutation<Variables.CartDeliveryAddressesAddVariables>(
    documents.CartDeliveryAddressesAddDocument,
    accessors.useCartDeliveryAddressesAddMutation,
  ),
  removeAddresses: mutation<Variables.CartDeliveryAddressesRemoveVariables>(
    documents.CartDeliveryAddressesRemoveDocument,
    accessors.useCartDeliveryAddressesRemoveMutation,
    readPatience,
  ),
  updateDiscountCodes: mutation<Variables.CartDiscountCodesUpdateVariables>(
    documents.CartDiscountCodesUpdateDocument,
    accessors.useCartDiscountCodesUpdateMutation,
  ),
  updateGiftCards: mutation<Variables.CartGiftCardCodesUpdateVariables>(
    documents.CartGiftCardCodesUpdateDocument,
    accessors.useCartGiftCardCodesUpdateMutation,
  ),
  removeGiftCards: mutation<Variables.CartGiftCardCodesRemoveVariables>(
    documents.CartGiftCardCodesRemoveDocument,
    accessors.useCartGiftCardCodesRemoveMutation,
  ),
};
