/*
 * Binds the document constants to React Query hooks: a plain and a paged hook for each query, and
 * one hook for each cart mutation. The factories run once, when the module loads. A document is
 * only a string, so its answer and variable types come from the type arguments alone, and nothing
 * here checks that they fit. Each hook also carries a `getKey`, which gives code outside
 * components the same key that the hook uses.
 */
import * as cart from './cartDocuments';
import { createMutationAccessor, createPagedAccessor, createQueryAccessor } from './createAccessors';
import * as shop from './shopDocuments';
import type { CartMutationAnswer, CollectionByHandle, CountryList, CurrentCart, CurrentUser } from './types';
import type * as Variables from './variables';

/**
 * Allows no variable at all. Still, leaving the argument out and passing `{}` give different keys,
 * `['CountryList']` and `['CountryList', {}]`, and so separate cache entries.
 */
type None = Record<string, never>;

export const useCurrentCartQuery = createQueryAccessor<CurrentCart, Variables.CurrentCartVariables>(
  cart.CurrentCartDocument,
);
export const useProductByCollectionHandleQuery = createQueryAccessor<
  CollectionByHandle,
  Variables.ProductByCollectionHandleVariables
>(shop.ProductByCollectionHandleDocument);
export const useCountryListQuery = createQueryAccessor<CountryList, None>(shop.CountryListDocument);
export const useGetCurrentUserQuery = createQueryAccessor<CurrentUser, Variables.GetCurrentUserVariables>(
  shop.GetCurrentUserDocument,
);

/**
 * Has a key of its own, such as `['CurrentCart.infinite', { id }]`, because paged data is kept as
 * a list of pages and could not share an entry with the plain query.
 */
export const useInfiniteCurrentCartQuery = createPagedAccessor<CurrentCart, Variables.CurrentCartVariables>(
  cart.CurrentCartDocument,
);
/**
 * `getNextPageParam` in the options has to return variables, not a bare cursor: `{ after:
 * endCursor }` is laid over the rest and asks for the next page.
 */
export const useInfiniteProductByCollectionHandleQuery = createPagedAccessor<
  CollectionByHandle,
  Variables.ProductByCollectionHandleVariables
>(shop.ProductByCollectionHandleDocument);
export const useInfiniteCountryListQuery = createPagedAccessor<CountryList, None>(shop.CountryListDocument);
export const useInfiniteGetCurrentUserQuery = createPagedAccessor<
  CurrentUser,
  Variables.GetCurrentUserVariables
>(shop.GetCurrentUserDocument);

/**
 * Fixes the answer type, so each hook below names only its variables. The hooks write nothing to
 * the query cache themselves; what becomes of the answered cart is up to the caller's options.
 */
const cartMutation = <Asked extends object>(document: string) =>
  createMutationAccessor<CartMutationAnswer, Asked>(document);

export const useCartBuyerIdentityUpdateMutation = cartMutation<Variables.CartBuyerIdentityUpdateVariables>(
  cart.CartBuyerIdentityUpdateDocument,
);
export const useCartLinesAddMutation = cartMutation<Variables.CartLinesAddVariables>(
  cart.CartLinesAddDocument,
);
export const useCartDeliveryAddressesAddMutation = cartMutation<Variables.CartDeliveryAddressesAddVariables>(
  cart.CartDeliveryAddressesAddDocument,
);
export const useCartDeliveryAddressesUpdateMutation =
  cartMutation<Variables.CartDeliveryAddressesUpdateVariables>(cart.CartDeliveryAddressesUpdateDocument);
export const useCartDeliveryAddressesRemoveMutation =
  cartMutation<Variables.CartDeliveryAddressesRemoveVariables>(cart.CartDeliveryAddressesRemoveDocument);
export const useCartGiftCardCodesRemoveMutation = cartMutation<Variables.CartGiftCardCodesRemoveVariables>(
  cart.CartGiftCardCodesRemoveDocument,
);
export const useCartGiftCardCodesUpdateMutation = cartMutation<Variables.CartGiftCardCodesUpdateVariables>(
  cart.CartGiftCardCodesUpdateDocument,
);
export const useCartCreateMutation = cartMutation<Variables.CartCreateVariables>(cart.CartCreateDocument);
export const useCartDiscountCodesUpdateMutation = cartMutation<Variables.CartDiscountCodesUpdateVariables>(
  cart.CartDiscountCodesUpdateDocument,
);
export const useCartManageMutation = cartMutation<Variables.CartManageVariables>(cart.CartManageDocument);
export const useCartLinesRemoveMutation = cartMutation<Variables.CartLinesRemoveVariables>(
  cart.CartLinesRemoveDocument,
);
export const useCartLinesUpdateMutation = cartMutation<Variables.CartLinesUpdateVariables>(
  cart.CartLinesUpdateDocument,
);
