/*
 * Composes the GraphQL fragments for carts, products, filters and errors from strings, and gives
 * the documents `withFragments` to attach them. Pieces such as `money` and `discountAllocations`
 * are pasted in as text while the module loads, whereas named fragments stay separate and are
 * spread by name. `readDefinitions` takes in the list of named ones, and `withFragments` draws on
 * that list for those that a text spreads.
 */
import { readDefinitions, spreadFragments } from '../../fields/fragments';

/**
 * The fixed documents ask for version 2025-01 of the API. A constant holds the text of an operation or fragment
 * together with every fragment that it spreads.
 */

const money = '{ amount currencyCode }';

const cartAppliedGiftCard = `fragment CartAppliedGiftCardFragment on AppliedGiftCard {
  amountUsedV2 ${money}
  balanceV2 ${money}
  id
  lastCharacters
  presentmentAmountUsed ${money}
  balance ${money}
  amountUsed ${money}
}`;

/**
 * Shared by the two variant fragments, which differ only in the image they ask for.
 * `VariantFields` mirrors the other field names by hand.
 */
const variantFields = (image: string) => `
  availableForSale
  quantityAvailable
  sku
  id
  title
  selectedOptions { name value }
  image { ${image} }
  price ${money}
  compareAtPrice ${money}
`;

/**
 * The alias `thumbnail` is the key under which `CartVariant` has the image, here at most 200
 * pixels wide.
 */
const cartProductVariant = `fragment CartProductVariantFragment on ProductVariant {${variantFields(
  'thumbnail: url(transform: { maxWidth: 200 })',
)}}`;

/**
 * `src: url url(...)` is two fields: `src` answers the image without a transform, and `url` the
 * one scaled to at most 540 pixels wide.
 */
const simpleProductVariant = `fragment SimpleProductVariantFragment on ProductVariant {${variantFields(
  'src: url url(transform: { maxWidth: 540 })',
)}}`;

const priceRange = `{
    maxVariantPrice ${money}
    minVariantPrice ${money}
  }`;

/**
 * Aliases such as `originalSrc` and `src` are needed because GraphQL refuses the same field with
 * different arguments under one response name. Media, variants and images each stop at 250;
 * `pageInfo` tells whether there are more variants or images, but isn't asked for on media.
 */
const simpleProduct = `fragment SimpleProductFragment on Product {
  id
  title
  tags
  handle
  totalInventory
  onlineStoreUrl
  productType
  vendor
  availableForSale
  media(first: 250) {
    edges {
      node {
        mediaContentType
        ... on Video {
          id
          mediaContentType
          sources { url height format width }
          previewImage { originalSrc: url(transform: {}) }
        }
        ... on MediaImage {
          id
          mediaContentType
          image {
            height
            id
            originalSrc: url(transform: {})
            width
            url(transform: { maxHeight: 500 })
          }
        }
      }
    }
  }
  priceRange ${priceRange}
  compareAtPriceRange ${priceRange}
  options { id name values }
  plovista_hide_product_status: metafield(namespace: "plovista", key: "hide_product_status") { value }
  variants(first: 250) {
    pageInfo { hasNextPage hasPreviousPage }
    edges { node { ...SimpleProductVariantFragment } }
  }
  images(first: 250) {
    pageInfo { hasNextPage hasPreviousPage }
    edges {
      node {
        altText
        src: url(transform: {})
        height
        width
        url(transform: { maxWidth: 540 })
      }
    }
  }
}`;

const cartError = 'fragment cartError on CartUserError { code field message }';

const shopifyFilters = `fragment ShopifyFilters on Filter {
  id
  label
  type
  values { count id input label }
}`;

/**
 * `value` is either a sum or a percentage, told apart by `__typename`: ten percent off comes as `{
 * __typename: 'PricingPercentageValue', percentage: 10 }`, with no `amount`.
 */
const discountApplication = `discountApplication {
    targetType
    value {
      ... on MoneyV2 { __typename amount currencyCode }
      ... on PricingPercentageValue { __typename percentage }
    }
    allocationMethod
    targetSelection
  }`;

/**
 * Pasted into both the cart and its lines. `code` comes only with a discount by code, `title` only
 * with the other two kinds. `discountedAmount` is asked for again in each branch but arrives once,
 * as GraphQL merges equal fields.
 */
const discountAllocations = `discountAllocations {
  discountedAmount ${money}
  ... on CartAutomaticDiscountAllocation {
    __typename
    ${discountApplication}
    discountedAmount ${money}
    title
    targetType
  }
  ... on CartCodeDiscountAllocation {
    __typename
    code
    ${discountApplication}
    discountedAmount ${money}
    targetType
  }
  ... on CartCustomDiscountAllocation {
    __typename
    discountedAmount ${money}
    title
    ${discountApplication}
    targetType
  }
}`;

/** The stored cart. Each line brings its whole product, so that a cart screen asks for nothing more. */
const cartResponse = `fragment cartResponse on Cart {
  appliedGiftCards { ...CartAppliedGiftCardFragment }
  delivery {
    addresses {
      address {
        ... on CartDeliveryAddress {
          address1
          address2
          zip
          provinceCode
          phone
          name
          longitude
          latitude
          lastName
          formattedArea
          firstName
          countryCode
          company
          city
        }
      }
      selected
      id
    }
  }
  deliveryGroups(first: 10) {
    nodes {
      selectedDeliveryOption {
        code
        deliveryMethodType
        description
        estimatedCost ${money}
        handle
        title
      }
    }
  }
  id
  note
  createdAt
  checkoutUrl
  totalQuantity
  updatedAt
  estimatedCost {
    checkoutChargeAmount ${money}
    subtotalAmount ${money}
    totalAmount ${money}
    totalDutyAmount ${money}
    totalTaxAmount ${money}
  }
  attributes { value key }
  lines(first: 250) {
    nodes {
      id
      attributes { key value }
      cost {
        amountPerQuantity ${money}
        compareAtAmountPerQuantity ${money}
        subtotalAmount ${money}
        totalAmount ${money}
      }
      ${discountAllocations}
      estimatedCost {
        amount ${money}
        compareAtAmount ${money}
        subtotalAmount ${money}
        totalAmount ${money}
      }
      quantity
      merchandise {
        ... on ProductVariant {
          ...CartProductVariantFragment
          product {
            ...SimpleProductFragment
            collections(first: $collectionsFirst) { edges { node { id handle } } }
            custom_product_tat: metafield(key: "product_tat", namespace: "custom") { value }
            global_meta_custom_attributes: metafield(key: "meta_custom_attributes", namespace: "global") { value }
            global_meta_PrimaryFabricCode: metafield(key: "meta_PrimaryFabricCode", namespace: "global") { value }
          }
          quantityAvailable
        }
      }
    }
  }
  discountCodes { code applicable }
  ${discountAllocations}
  buyerIdentity { countryCode email phone }
}`;

/**
 * Has to list every fragment that a document spreads, and has to stand above the calls of
 * `withFragments` further down, which read it while the module loads.
 */
const definitions = readDefinitions([
  cartAppliedGiftCard,
  cartProductVariant,
  simpleProductVariant,
  simpleProduct,
  cartError,
  shopifyFilters,
  cartResponse,
]);

/**
 * The text stays first because the operation name, and with it the query key, is matched at the
 * very start of the document.
 */
export const withFragments = (text: string): string =>
  [text, ...spreadFragments(text, definitions)].join('\n');

/**
 * Spreads no other fragment, so the bare text is complete.
 */
export const CartAppliedGiftCardFragmentFragmentDoc = cartAppliedGiftCard;
export const CartProductVariantFragmentFragmentDoc = cartProductVariant;
export const SimpleProductVariantFragmentFragmentDoc = simpleProductVariant;
/**
 * Needs `SimpleProductVariantFragment` along with it, which its `variants` spread.
 */
export const SimpleProductFragmentFragmentDoc = withFragments(simpleProduct);
/**
 * Needs four more fragments: the gift card, the cart variant, the simple product and, through that
 * product, the simple variant. It also uses `$collectionsFirst`, which any operation that spreads
 * it has to declare.
 */
export const CartResponseFragmentDoc = withFragments(cartResponse);
export const CartErrorFragmentDoc = cartError;
export const ShopifyFiltersFragmentDoc = shopifyFilters;
