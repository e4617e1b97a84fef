import type { QueryKey } from '@tanstack/react-query';
import * as accessors from '../client/documents/accessors';
import * as documents from '../client/documents/cartDocuments';
import type { CartMutationAnswer } from '../client/documents/types';
import type * as Variables from '../client/documents/variables';
import { runTanstackQueryMutation } from '../client/requests';

const mutation =
  <Asked extends object>(document: string, { getKey }: { getKey(): QueryKey }) =>
  (variables: Asked) =>
    runTanstackQueryMutation<CartMutationAnswer>(document, variables, getKey());

/** The changes of the stored cart, each under the key that screens know it by. */
export const cartRequests = {
  manage: mutation<Variables.CartManageVariables>(
    documents.CartManageDocument,
    accessors.useCartManageMutation,
  ),
  create: mutation<Variables.CartCreateVariables>(
    documents.CartCreateDocument,
    accessors.useCartCreateMutation,
  ),
  updateBuyer: mutation<Variables.CartBuyerIdentityUpdateVariables>(
    documents.CartBuyerIdentityUpdateDocument,
    accessors.useCartBuyerIdentityUpdateMutation,
  ),
  addAddresses: mutation<Variables.CartDeliveryAddressesAddVariables>(
    documents.CartDeliveryAddressesAddDocument,
    accessors.useCartDeliveryAddressesAddMutation,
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
