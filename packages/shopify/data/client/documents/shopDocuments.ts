/*
 * Holds the GraphQL texts of the queries that aren't about a cart: a collection's products page by
 * page, the available countries, and the customer behind an access token. Only the first spreads
 * fragments and so needs `withFragments`.
 */
import { withFragments } from './fragments';

/**
 * Only `$handle` is required. `$after` takes the `endCursor` of the page before; without it and
 * `$first`, the answer is the first 20 products.
 */
export const ProductByCollectionHandleDocument = withFragments(`query ProductByCollectionHandle(
  $imageWidth: Int = 800
  $handle: String!
  $after: String
  $first: Int = 20
  $filters: [ProductFilter!] = {}
  $sortKey: ProductCollectionSortKeys
) {
  collection(handle: $handle) {
    id
    title
    image { url(transform: { maxWidth: $imageWidth }) }
    products(first: $first, after: $after, filters: $filters, sortKey: $sortKey) {
      pageInfo { hasNextPage hasPreviousPage endCursor }
      edges { cursor node { ...SimpleProductFragment } }
      filters { ...ShopifyFilters }
    }
  }
}`);

const country = '{ currency { isoCode name symbol } isoCode name unitSystem }';

export const CountryListDocument = `query CountryList {
  localization { availableCountries ${country} country ${country} }
}`;

/**
 * `checkLogin` looks for `customer` under that very name and takes a null there, when no errors
 * come with it, for a login that the shop no longer knows. An alias would hide it.
 */
export const GetCurrentUserDocument = `query GetCurrentUser(
  $customerAccessToken: String!
  $identifiers: [HasMetafieldsIdentifier!]!
) {
  customer(customerAccessToken: $customerAccessToken) {
    id
    firstName
    email
    tags
    phone
    numberOfOrders
    metafields(identifiers: $identifiers) { namespace key value }
  }
}`;
