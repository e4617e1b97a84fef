/*
 * Builds the GraphQL text of the cart query and the cart mutations. Each text goes through
 * `withFragments`, which appends the fragments it spreads. A text has to begin with `query` or
 * `mutation`, one space and the operation name, since the query and mutation keys are read from
 * there. The answers spread `cartResponse`, which uses `$collectionsFirst`, so every operation
 * here declares that variable, with 0 as its default.
 */
import { withFragments } from './fragments';

/**
 * The selection that most steps below share. A refused change comes back in `userErrors` within an
 * otherwise successful answer, so a caller has to look there as well as for a failed request.
 */
const payload = 'cart { ...cartResponse } userErrors { ...cartError }';

/** Stock that ran out is no error to the API; it only warns. */
const payloadWithWarnings = `${payload} warnings { code message target }`;

/**
 * The variable is `$id`, not `$cartId` as in the mutations, so the same variables can't be handed
 * to both.
 */
export const CurrentCartDocument = withFragments(`query CurrentCart($id: ID!, $collectionsFirst: Int = 0) {
  cart(id: $id) { ...cartResponse }
}`);

export const CartCreateDocument = withFragments(`mutation CartCreate(
  $input: CartInput = {}
  $country: CountryCode
  $language: LanguageCode
  $collectionsFirst: Int = 0
) @inContext(country: $country, language: $language) {
  cartCreate(input: $input) {
    cart { ...cartResponse }
    userErrors { code field message }
    warnings { code message target }
  }
}`);

/** Up to seven changes in one request. The API makes them in this order, and the last answer's cart has them all. */
export const CartManageDocument = withFragments(`mutation CartManage(
  $cartId: ID!
  $buyerIdentity: CartBuyerIdentityInput = {}
  $linesToAdd: [CartLineInput!] = []
  $discountCodes: [String!] = []
  $lineIdsToRemove: [ID!] = []
  $linesToUpdate: [CartLineUpdateInput!] = []
  $shouldUpdateBuyerIdentity: Boolean = false
  $shouldAddLines: Boolean = false
  $shouldUpdateDiscountCodes: Boolean = false
  $shouldRemoveLines: Boolean = false
  $shouldUpdateLines: Boolean = false
  $attributes: [AttributeInput!]!
  $shouldUpdateCartAttributes: Boolean = false
  $note: String = ""
  $shouldUpdateCartNote: Boolean = false
  $collectionsFirst: Int = 0
) {
  cartBuyerIdentityUpdate(cartId: $cartId, buyerIdentity: $buyerIdentity) @include(if: $shouldUpdateBuyerIdentity) {
    ${payloadWithWarnings}
  }
  cartLinesAdd(cartId: $cartId, lines: $linesToAdd) @include(if: $shouldAddLines) {
    ${payloadWithWarnings}
  }
  cartDiscountCodesUpdate(cartId: $cartId, discountCodes: $discountCodes) @include(if: $shouldUpdateDiscountCodes) {
    ${payloadWithWarnings}
  }
  cartLinesRemove(cartId: $cartId, lineIds: $lineIdsToRemove) @include(if: $shouldRemoveLines) {
    ${payloadWithWarnings}
  }
  cartLinesUpdate(cartId: $cartId, lines: $linesToUpdate) @include(if: $shouldUpdateLines) {
    ${payloadWithWarnings}
  }
  cartAttributesUpdate(cartId: $cartId, attributes: $attributes) @include(if: $shouldUpdateCartAttributes) {
    ${payloadWithWarnings}
  }
  cartNoteUpdate(cartId: $cartId, note: $note) @include(if: $shouldUpdateCartNote) {
    ${payloadWithWarnings}
  }
}`);

/** With `$lite`, the cart is answered with its id and checkout address only. */
export const CartBuyerIdentityUpdateDocument = withFragments(`mutation cartBuyerIdentityUpdate(
  $cartId: ID!
  $buyerIdentity: CartBuyerIdentityInput!
  $collectionsFirst: Int = 0
  $lite: Boolean = false
) {
  cartBuyerIdentityUpdate(cartId: $cartId, buyerIdentity: $buyerIdentity) {
    cart {
      ...cartResponse @skip(if: $lite)
      checkoutUrl @include(if: $lite)
      id @include(if: $lite)
    }
    userErrors { ...cartError }
  }
}`);

/**
 * Asks for no `warnings`, unlike `CartManage`, so that field is absent from this answer.
 */
export const CartLinesAddDocument = withFragments(`mutation CartLinesAdd(
  $cartId: ID!
  $lines: [CartLineInput!]!
  $collectionsFirst: Int = 0
) {
  cartLinesAdd(cartId: $cartId, lines: $lines) { ${payload} }
}`);

/**
 * Entries name cart lines by the `id` answered in `lines.nodes`, not by their variant.
 */
export const CartLinesUpdateDocument = withFragments(`mutation CartLinesUpdate(
  $cartId: ID!
  $lines: [CartLineUpdateInput!]!
  $collectionsFirst: Int = 0
) {
  cartLinesUpdate(cartId: $cartId, lines: $lines) { ${payload} }
}`);

/**
 * This operation name starts in lower case, so the mutation key is `['cartLinesRemove']`, whereas
 * adding lines has `['CartLinesAdd']`.
 */
export const CartLinesRemoveDocument = withFragments(`mutation cartLinesRemove(
  $cartId: ID!
  $lineIds: [ID!]!
  $collectionsFirst: Int = 0
) {
  cartLinesRemove(cartId: $cartId, lineIds: $lineIds) { ${payload} }
}`);

/**
 * The answered cart lists the addresses under `delivery.addresses`; the ids found there are what
 * updating and removing them need.
 */
export const CartDeliveryAddressesAddDocument = withFragments(`mutation cartDeliveryAddressesAdd(
  $addresses: [CartSelectableAddressInput!]!
  $cartId: ID!
  $collectionsFirst: Int = 0
) {
  cartDeliveryAddressesAdd(addresses: $addresses, cartId: $cartId) { ${payload} }
}`);

export const CartDeliveryAddressesUpdateDocument = withFragments(`mutation cartDeliveryAddressesUpdate(
  $addresses: [CartSelectableAddressUpdateInput!]!
  $cartId: ID!
  $collectionsFirst: Int = 0
) {
  cartDeliveryAddressesUpdate(addresses: $addresses, cartId: $cartId) { ${payload} }
}`);

export const CartDeliveryAddressesRemoveDocument = withFragments(`mutation cartDeliveryAddressesRemove(
  $addressIds: [ID!]!
  $cartId: ID!
  $collectionsFirst: Int = 0
) {
  cartDeliveryAddressesRemove(addressIds: $addressIds, cartId: $cartId) { ${payload} }
}`);

/**
 * The list has no default here, so a caller has to pass `[]` outright, whereas `CartManage` falls
 * back to it.
 */
export const CartDiscountCodesUpdateDocument = withFragments(`mutation cartDiscountCodesUpdate(
  $cartId: ID!
  $discountCodes: [String!]!
  $collectionsFirst: Int = 0
) {
  cartDiscountCodesUpdate(cartId: $cartId, discountCodes: $discountCodes) { ${payload} }
}`);

/**
 * Takes the codes themselves. The cart answers only the last characters of a card, so the codes
 * can't be read back from it.
 */
export const CartGiftCardCodesUpdateDocument = withFragments(`mutation cartGiftCardCodesUpdate(
  $cartId: ID!
  $giftCardCodes: [String!]!
  $collectionsFirst: Int = 0
) {
  cartGiftCardCodesUpdate(cartId: $cartId, giftCardCodes: $giftCardCodes) { ${payload} }
}`);

/**
 * Cards are named by their `id` in `appliedGiftCards`, not by code.
 */
export const CartGiftCardCodesRemoveDocument = withFragments(`mutation cartGiftCardCodesRemove(
  $appliedGiftCardIds: [ID!]!
  $cartId: ID!
  $collectionsFirst: Int = 0
) {
  cartGiftCardCodesRemove(appliedGiftCardIds: $appliedGiftCardIds, cartId: $cartId) { ${payload} }
}`);
