/*
 * Describes the answers by picking fields from the Storefront API types of hydrogen-react and
 * adding by hand what the documents alias or nest. The cart types build on the product types: a
 * `ShopifyCart` holds lines, a line its variant, and the variant its whole product. Nothing
 * derives these types from the GraphQL texts, so a field renamed in one has to be renamed in the
 * other as well.
 */
import type * as Api from '@shopify/hydrogen-react/storefront-api-types';

/** What the fixed documents answer: the API's own types, cut down to the fields that are read. */

type Nodes<T> = { nodes: T[] };
type Edges<T> = { edges: { node: T }[] };
/**
 * Null where the product has no such metafield.
 */
type MetafieldValue = Pick<Api.Metafield, 'value'> | null;

/**
 * Leaves out the image, whose selected fields differ: a cart line's variant has `thumbnail`, a
 * product's own variants have `src` and `url`.
 */
type VariantFields = Pick<
  Api.ProductVariant,
  | 'availableForSale'
  | 'quantityAvailable'
  | 'sku'
  | 'id'
  | 'title'
  | 'selectedOptions'
  | 'price'
  | 'compareAtPrice'
>;

export interface SimpleProduct
  extends Pick<
    Api.Product,
    | 'id'
    | 'title'
    | 'tags'
    | 'handle'
    | 'totalInventory'
    | 'onlineStoreUrl'
    | 'productType'
    | 'vendor'
    | 'availableForSale'
    | 'priceRange'
    | 'compareAtPriceRange'
  > {
  /**
   * Only `mediaContentType` is there for every kind. A video brings `sources` and `previewImage`,
   * a picture brings `image`, so a reader has to narrow the unknown fields first.
   */
  media: Edges<Pick<Api.Media, 'mediaContentType'> & Record<string, unknown>>;
  options: Pick<Api.ProductOption, 'id' | 'name' | 'values'>[];
  plovista_hide_product_status?: MetafieldValue;
  variants: Edges<VariantFields & { image?: { src: string; url: string } | null }>;
  images: Edges<Pick<Api.Image, 'altText' | 'height' | 'width' | 'url'> & { src: string }>;
}

/**
 * The product as a cart line brings it. `collections` has no entries unless `collectionsFirst` was
 * above 0.
 */
export interface CartProduct extends SimpleProduct {
  collections: Edges<Pick<Api.Collection, 'id' | 'handle'>>;
  custom_product_tat?: MetafieldValue;
  global_meta_custom_attributes?: MetafieldValue;
  global_meta_PrimaryFabricCode?: MetafieldValue;
}

export interface CartVariant extends VariantFields {
  image?: { thumbnail: string } | null;
  product: CartProduct;
}

/**
 * One shape for all three kinds of allocation, with `__typename` to tell them apart.
 */
interface Discount extends Pick<Api.CartDiscountAllocation, 'discountedAmount' | 'targetType'> {
  __typename: string;
  discountApplication: Pick<
    Api.CartDiscountApplication,
    'targetType' | 'value' | 'allocationMethod' | 'targetSelection'
  >;
  /** On automatic and custom discounts. */
  title?: string;
  /** On discounts by code. */
  code?: string;
}

export interface ShopifyCartLine extends Pick<Api.CartLine, 'id' | 'quantity' | 'attributes'> {
  cost: Pick<
    Api.CartLineCost,
    'amountPerQuantity' | 'compareAtAmountPerQuantity' | 'subtotalAmount' | 'totalAmount'
  >;
  estimatedCost: Pick<
    Api.CartLineEstimatedCost,
    'amount' | 'compareAtAmount' | 'subtotalAmount' | 'totalAmount'
  >;
  discountAllocations: Discount[];
  merchandise: CartVariant;
}

/** The cart as the app stores it. */
export interface ShopifyCart
  extends Pick<
    Api.Cart,
    | 'appliedGiftCards'
    | 'id'
    | 'note'
    | 'createdAt'
    | 'updatedAt'
    | 'checkoutUrl'
    | 'totalQuantity'
    | 'attributes'
  > {
  delivery: { addresses: { id: string; selected: boolean; address: Partial<Api.CartDeliveryAddress> }[] };
  deliveryGroups: Nodes<{ selectedDeliveryOption?: Partial<Api.CartDeliveryOption> | null }>;
  estimatedCost: Omit<Api.CartEstimatedCost, '__typename'>;
  lines: Nodes<ShopifyCartLine>;
  discountCodes: Pick<Api.CartDiscountCode, 'code' | 'applicable'>[];
  discountAllocations: Discount[];
  buyerIdentity: Pick<Api.CartBuyerIdentity, 'countryCode' | 'email' | 'phone'>;
}

/** What one step of a cart mutation answers. */
export interface CartPayload {
  cart?: ShopifyCart | null;
  userErrors: Pick<Api.CartUserError, 'code' | 'field' | 'message'>[];
  /** Asked for only where lines can be added: `CartManage` and `CartCreate`. */
  warnings?: Pick<Api.CartWarning, 'code' | 'message' | 'target'>[];
}

/**
 * The names are the mutation fields as the documents write them, which makes them the keys of the
 * answer. A step newly added to a document needs its name here, too, before its payload can be
 * read.
 */
export type CartStep =
  | 'cartCreate'
  | 'cartBuyerIdentityUpdate'
  | 'cartLinesAdd'
  | 'cartDiscountCodesUpdate'
  | 'cartLinesRemove'
  | 'cartLinesUpdate'
  | 'cartAttributesUpdate'
  | 'cartNoteUpdate'
  | 'cartDeliveryAddressesAdd'
  | 'cartDeliveryAddressesUpdate'
  | 'cartDeliveryAddressesRemove'
  | 'cartGiftCardCodesUpdate'
  | 'cartGiftCardCodesRemove';

/** The steps that a cart mutation has made, in their order. One that it left out is absent. */
export type CartMutationAnswer = Partial<Record<CartStep, CartPayload>>;

/** The cart is null once the shop no longer knows it. */
export interface CurrentCart {
  cart: ShopifyCart | null;
}

export interface CountryList {
  localization: Pick<Api.Localization, 'availableCountries' | 'country'>;
}

export interface CurrentUser {
  customer:
    | (Pick<Api.Customer, 'id' | 'firstName' | 'email' | 'tags' | 'phone' | 'numberOfOrders'> & {
        /**
         * An identifier without a stored metafield yields null in the list, so entries have to be
         * checked before they are read.
         */
        metafields: (Pick<Api.Metafield, 'namespace' | 'key' | 'value'> | null)[];
      })
    | null;
}

export interface CollectionByHandle {
  /**
   * Null when the shop has no collection to show under the handle.
   */
  collection:
    | (Pick<Api.Collection, 'id' | 'title'> & {
        image?: Pick<Api.Image, 'url'> | null;
        products: {
          /**
           * `endCursor` is what the next request sends as `after`, as long as `hasNextPage` is
           * true.
           */
          pageInfo: Pick<Api.PageInfo, 'hasNextPage' | 'hasPreviousPage' | 'endCursor'>;
          edges: { cursor: string; node: SimpleProduct }[];
          filters: Pick<Api.Filter, 'id' | 'label' | 'type' | 'values'>[];
        };
      })
    | null;
}
