/*
 * Types the variables that the accessors take and send with each document. Single changes to an
 * existing cart reuse the API's own argument types and add `collectionsFirst`; the others are
 * written out to match the `$` names in the GraphQL text. An optional member is one for which the
 * text has a default or accepts null.
 */
import type * as Api from '@shopify/hydrogen-react/storefront-api-types';

/** What the fixed documents are asked with. */

interface Collections {
  /** How many of each line's product collections to answer; none by default. */
  collectionsFirst?: number;
}

export type CurrentCartVariables = Collections & { id: string };

export type CartCreateVariables = Collections & {
  input?: Api.CartInput;
  country?: Api.CountryCode;
  language?: Api.LanguageCode;
};

/** A change is made only when its `should…` is true. `attributes` is always asked for. */
export type CartManageVariables = Collections & {
  cartId: string;
  /**
   * Required because the text declares it non-null and without a default; `[]` will do when the
   * attributes aren't to change.
   */
  attributes: Api.AttributeInput[];
  shouldUpdateCartAttributes?: boolean;
  buyerIdentity?: Api.CartBuyerIdentityInput;
  shouldUpdateBuyerIdentity?: boolean;
  linesToAdd?: Api.CartLineInput[];
  shouldAddLines?: boolean;
  discountCodes?: string[];
  shouldUpdateDiscountCodes?: boolean;
  lineIdsToRemove?: string[];
  shouldRemoveLines?: boolean;
  linesToUpdate?: Api.CartLineUpdateInput[];
  shouldUpdateLines?: boolean;
  note?: string;
  shouldUpdateCartNote?: boolean;
};

/**
 * With `lite`, the answered cart has no lines or totals, so it can't take the place of a stored
 * cart.
 */
export type CartBuyerIdentityUpdateVariables = Collections &
  Api.MutationCartBuyerIdentityUpdateArgs & { lite?: boolean };
export type CartLinesAddVariables = Collections & Api.MutationCartLinesAddArgs;
export type CartLinesUpdateVariables = Collections & Api.MutationCartLinesUpdateArgs;
export type CartLinesRemoveVariables = Collections & Api.MutationCartLinesRemoveArgs;
export type CartDeliveryAddressesAddVariables = Collections & Api.MutationCartDeliveryAddressesAddArgs;
export type CartDeliveryAddressesUpdateVariables = Collections & Api.MutationCartDeliveryAddressesUpdateArgs;
export type CartDeliveryAddressesRemoveVariables = Collections & Api.MutationCartDeliveryAddressesRemoveArgs;
export type CartDiscountCodesUpdateVariables = Collections & Api.MutationCartDiscountCodesUpdateArgs;
export type CartGiftCardCodesUpdateVariables = Collections & Api.MutationCartGiftCardCodesUpdateArgs;
export type CartGiftCardCodesRemoveVariables = Collections & Api.MutationCartGiftCardCodesRemoveArgs;

/**
 * Members left out take the text's defaults, such as 800 for `imageWidth` and 20 for `first`.
 */
export interface ProductByCollectionHandleVariables {
  handle: string;
  imageWidth?: number;
  after?: string;
  first?: number;
  filters?: Api.ProductFilter[];
  sortKey?: Api.ProductCollectionSortKeys;
}

export interface GetCurrentUserVariables {
  /**
   * The name matters: `checkLogin` finds the token by looking for a variable whose name ends in
   * `accessToken`, in upper or lower case.
   */
  customerAccessToken: string;
  identifiers: Api.HasMetafieldsIdentifier[];
}
