/*
 * Maps the app's events to Klaviyo metrics. An entry of the table is either a description, whose
 * properties the caller works out and records, or a function that does its own recording because
 * it must ask the shop first, choose among metrics or send several. Parameters arrive as texts,
 * while the context still holds the shop's own objects. A property left undefined is dropped by
 * `recordEvent`, so the functions here return undefined freely and use an empty text where the
 * property should stay.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import type { Collection } from '@shopify/hydrogen-react/storefront-api-types';
import { bagViewed, checkoutStarted, recordPurchase } from './bagMetrics';
import type { EventContext, Product } from './eventContext';
import { recordEvent } from './recordEvent';
import { idText, source, type Texts, variantTitle, wholePrice } from './texts';

type Describe = (params: Texts, context: EventContext) => UnknownRecord | undefined;

interface Metric {
  /** Klaviyo knows it by this name after "App ". */
  name: string;
  /** Nothing means that there is nothing to record. */
  properties?: Describe;
  /** What filters get besides: the event's context unless it says otherwise. */
  about?: 'params' | 'nothing';
}

/** What is more than one metric with a few properties. */
type Recorder = (params: Texts, context: EventContext) => unknown;

/**
 * The empty text keeps `ProductURL` in the metric for a product without a page online.
 */
const urlOf = (product?: Product) => product?.onlineStoreUrl ?? '';
const firstVariant = (product?: Product) => product?.variants?.edges[0]?.node;
/**
 * Each title gets a leading space, so 'Linen' becomes ' Linen', and collections without a title
 * are skipped. A product that comes without collections gives undefined, and the property is left
 * out.
 */
const categoriesOf = (product?: Product) =>
  product?.collections?.edges.flatMap(({ node }) => (node.title ? [` ${node.title}`] : []));

/**
 * `Quantity` is '1' whatever the event says. `Price` loses its decimals without rounding: 1299.5
 * becomes '1299'.
 */
const productAdded: Describe = (params, { product }) => ({
  Name: params.item_name,
  currency: params.currency,
  ProductID: idText(params.item_id),
  Price: wholePrice(params.price),
  Quantity: '1',
  Source: source(),
  VariationID: idText(params.variant_id),
  Brand: params.item_brand,
  ProductType: product?.productType,
  VariationTitle: variantTitle(params.item_variant),
  ProductURL: urlOf(product),
  ImageURL: firstVariant(product)?.image?.url,
  Categories: categoriesOf(product),
});

/** A line of the bag that has changed, by what the bag says of it. */
const lineChanged: Describe = (params, { variant }) => {
  // The variant may come as itself or wrapped in a list entry, so both places are tried. Price and
  // currency are taken from the variant here, not from the parameters.
  const price = variant?.price ?? variant?.node?.price;
  return {
    currency: price?.currencyCode,
    ProductID: idText(params.item_id),
    Price: wholePrice(price?.amount),
    Quantity: '1',
    Source: source(),
    VariationTitle: params.item_variant,
    VariationID: idText(params.variant_id),
    ImageURL: (variant?.image ?? variant?.node?.image)?.url,
    Brand: params.item_brand,
  };
};

/**
 * Builds the description for both wishlist metrics, which differ only in the key of the price:
 * `ProductPrice` when added, `Price` when removed.
 */
const wish =
  (priceKey: 'Price' | 'ProductPrice'): Describe =>
  (params, { product }) => ({
    ProductURL: urlOf(product),
    Name: params.item_name,
    currency: params.currency,
    ProductID: idText(params.item_id),
    [priceKey]: wholePrice(params.price),
    Quantity: '1',
    Source: source(),
    VariationTitle: params.item_variant,
    VariationID: idText(params.variant_id),
    Brand: params.item_brand,
  });

/**
 * Stock, title, picture and currency are those of the first variant, whichever one the shopper has
 * in view. The price comes from the event's parameters.
 */
const productViewed: Describe = (params, { product }) => {
  const variant = firstVariant(product);
  // The later check for a number, rather than for truth, lets a stock of 0 be reported as '0'
  // while null is left out.
  const { totalInventory } = product ?? {};
  return {
    Name: params.item_name,
    ProductID: params.item_id,
    Brand: params.item_brand,
    Available: variant?.availableForSale === undefined ? undefined : String(variant.availableForSale),
    Price: wholePrice(params.price),
    TotalVariants: product?.variants && String(product.variants.edges.length),
    totalInventory: typeof totalInventory === 'number' ? String(totalInventory) : undefined,
    VariantTitle: variantTitle(variant?.title),
    VariantID: variant?.id.replace('gid://shopify/ProductVariant/', ''),
    ProductURL: urlOf(product),
    ImageURL: variant?.image?.url,
    ProductType: product?.productType,
    Currency: variant?.price?.currencyCode,
    Categories: categoriesOf(product),
    Source: source(),
  };
};

/**
 * `||` also passes over an empty first name. A customer with only a `displayName` of 'Ada' is
 * reported with the `FirstName` 'Ada'.
 */
const customerDetails: Describe = (_params, { customer }) => ({
  Email: customer?.email,
  FirstName: customer?.firstName || customer?.displayName,
  LastName: customer?.lastName,
  Phone: customer?.phone,
  Status: 'success',
  Source: source(),
  CustomerID: idText(customer?.id),
});

/**
 * Shared by the search page's event and the inline one, so a change here affects both.
 */
const searched: Metric = {
  name: 'Product Searched',
  properties: ({ query }) => ({ SearchString: query, Source: source() }),
  about: 'params',
};

/** The list tells too little of its collection, so that is asked for. Without an answer nothing is recorded. */
export async function sendCollectionView(_params: Texts, context: EventContext): Promise<void> {
  // The title is kept from the event and used below, since only the link and the description are
  // taken from the answer.
  const { id: collectionId, title } = context.data?.collection ?? {};
  if (!collectionId) return;
  try {
    const data = await runShopifyMethod<{ collection?: Collection | null }>('collection', { collectionId });
    if (!data?.collection) return;
    const { onlineStoreUrl, description } = data.collection;
    const properties = {
      CategoryName: title ?? '',
      CategoryURL: onlineStoreUrl ?? '',
      CategoryDescription: description,
    };
    await recordEvent('Category Viewed', properties, context);
  } catch (error) {
    // The caller does not wait for this promise, so a failed request has to be caught here or it
    // would become an unhandled rejection.
    console.log('klaviyo createEvent error ', error);
  }
}

/** Takes the filter as it is, or its JSON text. One that can't be written is not reported. */
export async function logFilterClick({ filterItem }: UnknownRecord): Promise<void> {
  let text: string | undefined;
  try {
    // By way of `track` the filter is a text already, for example '{"tag":"Linen"}'. Other callers
    // may pass the object itself. `JSON.stringify` throws on circular data and gives undefined for
    // undefined, and both end without a metric.
    text = typeof filterItem === 'string' ? filterItem : JSON.stringify(filterItem);
  } catch {
    return;
  }
  if (text) await recordEvent('FilterClick', { filter_click_item: text });
}

/**
 * Of all the actions only these two are recorded. Any other returns undefined and sends nothing.
 */
const recordAction: Recorder = ({ action, bannerName }) => {
  if (action === 'TOGGLE_DRAWER') return recordEvent('NavbarClicks', { category_name: bannerName ?? '' });
  if (action === 'OPEN_MY_ACCOUNT') return recordEvent('User Icon Click', {});
  return undefined;
};

/** The app's events by name, and the metrics that they are to Klaviyo. Any other keeps its name. */
export const metrics: Record<string, Metric | Recorder> = {
  product_viewed: { name: 'Viewed Product', properties: productViewed },
  product_added_to_cart: { name: 'Added to Cart', properties: productAdded },
  remove_from_cart: {
    name: 'Removed from Cart',
    // `lineChanged` returns no `Name`, so the spread can't overwrite this one.
    properties: (params, context) => ({ Name: context.product?.title, ...lineChanged(params, context) }),
  },
  update_cart: {
    name: 'Update Cart',
    // Here `Name` is the variant's title, such as 'M', while a removal reports the product's.
    properties: (params, context) => ({
      Name: context.variant?.title ?? context.variant?.node?.title,
      ...lineChanged(params, context),
    }),
  },
  product_added_to_wishlist: { name: 'Added to Wishlist', properties: wish('ProductPrice') },
  product_removed_from_wishlist: { name: 'Removed from Wishlist', properties: wish('Price') },

  view_item_list: sendCollectionView,
  product_search: searched,
  product_search_inline: searched,

  view_cart: { name: 'View Cart', properties: (_params, bag) => bagViewed(bag) },
  'cart.applycoupon': {
    name: 'Coupon Applied',
    properties: ({ couponCode }) => ({ couponCode }),
    about: 'nothing',
  },
  checkout_started: { name: 'Checkout Started', properties: (_params, context) => checkoutStarted(context) },
  // One purchase becomes several metrics, one for each line and one for the whole order, which a
  // single description could not express.
  checkout_completed: (_params, context) => recordPurchase(context),

  user_register: { name: 'Customer Registered', properties: customerDetails, about: 'params' },
  user_login: { name: 'Customer Logged In', properties: customerDetails, about: 'params' },
  user_logout: { name: 'Customer Logged Out' },

  plovista_block_click: {
    name: 'Plovista Block Clicked',
    // A missing label is sent as an empty text, whereas a missing `blockId` is left out.
    properties: ({ blockLabel, blockId }) => ({ banner_name: blockLabel ?? '', blockId }),
    about: 'params',
  },
  actionHandler: recordAction,
  filterApply: logFilterClick,
  sortApply: {
    name: 'SortClick',
    properties: ({ label, value }) => ({ label, value }),
    about: 'nothing',
  },
  shareProduct: {
    name: 'ShareProduct',
    properties: ({ product_name }) => ({ Name: product_name }),
    about: 'nothing',
  },

  app_installed: { name: 'Installed', about: 'nothing' },
  app_updated: { name: 'Updated', about: 'nothing' },
};
