/*
 * Turns products as the filter service keeps them into the shape in which the shop's own come,
 * with gids, edges and price ranges. convertSingleProduct builds the whole node and leaves
 * variants, images and media to a converter each, while shared helpers see to prices, options and
 * metafields. The plug-in's settings are read during the conversion, so they must be stored before
 * the first product comes in.
 */
import { configuredUrl } from '@plovista/platform/endpoints';
import type { ListedProduct } from '@plovista/shopify/data/catalogue/productList';
import sumBy from 'lodash/sumBy';
import upperFirst from 'lodash/upperFirst';
import {
  type Amount,
  convertFound,
  type Maybe,
  type MetafieldNames,
  namedMetafields,
  onlyPage,
  price,
  priceRange,
  productOption,
  type ServiceMetafield,
} from '../foundProducts';
import { settingsBoostCommerce } from './settings';

export interface ServiceImage {
  id?: number | string;
  src?: string;
  alt?: Maybe<string>;
  height?: number;
  width?: number;
}

interface ServiceVariant {
  id: number | string;
  title?: string;
  price?: Amount;
  compare_at_price?: Amount;
  inventory_quantity?: number;
  /**
   * One variant with this set is enough for the whole product to count as for sale.
   */
  available?: boolean;
  sku?: string;
  image?: Maybe<string>;
  /** As in "size:42". */
  merged_options?: string[];
}

interface ServiceMedium {
  id?: number | string;
  image?: Maybe<{ originalSrc?: string }>;
  mediaContentType?: string;
  sources?: { url?: string; width?: number; height?: number }[];
  preview?: Maybe<{ image?: Maybe<{ originalSrc?: string }> }>;
}

/** A product as the service keeps it. */
export interface ServiceProduct {
  id: number | string;
  body_html?: Maybe<string>;
  product_type?: string;
  title?: string;
  vendor?: string;
  handle?: string;
  original_tags?: string[];
  collections?: object[];
  price_min?: Amount;
  price_max?: Amount;
  compare_at_price_min?: Amount;
  compare_at_price_max?: Amount;
  options_with_values?: { name: string; values?: { title: string }[] }[];
  variants?: ServiceVariant[];
  /**
   * The first of them also serves the variants that have no picture of their own.
   */
  images_info?: ServiceImage[];
  media?: ServiceMedium[];
  metafields?: ServiceMetafield[];
}

/**
 * Wraps each item as { node }, and gives an empty list for null or undefined, so readers of edges
 * need no check.
 */
const edgesOf = <Item, Node>(items: Maybe<Item[]> | undefined, convert: (item: Item) => Node) =>
  (items ?? []).map((item) => ({ node: convert(item) }));

/** The value may hold colons of its own. */
function selectedOption(text: string) {
  // 'size:42' becomes Size and 42, and 'ratio:16:9' becomes Ratio and 16:9, because the parts
  // after the first colon are joined again. Text without a colon gets an empty value.
  const [name = '', ...value] = text.split(':');
  return { name: upperFirst(name), value: value.join(':') };
}

/**
 * The compare-at price keeps only its amount, unlike the price, which goes in as the helper
 * returns it. An empty image counts as none and gives way to firstImage.
 */
const convertVariant = (variant: ServiceVariant, firstImage = '') => {
  const image = variant.image || firstImage;
  return {
    id: `gid://shopify/ProductVariant/${variant.id}`,
    title: variant.title,
    sku: variant.sku,
    availableForSale: variant.available,
    quantityAvailable: variant.inventory_quantity,
    price: price(variant.price),
    compareAtPrice: { amount: price(variant.compare_at_price).amount },
    image: { src: image, url: image },
    selectedOptions: (variant.merged_options ?? []).map(selectedOption),
  };
};

/**
 * The one address goes under several names, both inside image and beside it, so that readers of
 * either shape find it.
 */
const convertImage = ({ id, src, alt, height, width }: ServiceImage) => ({
  image: {
    id: `gid://shopify/MediaImage/${id}`,
    height,
    width,
    originalSrc: src,
    url: src,
    thumbnail: src,
  },
  src,
  url: src,
  altText: alt,
  height,
  width,
});

/**
 * Unlike convertImage, this passes the service's id on without a gid prefix. A medium without a
 * picture or preview keeps its entry, with undefined addresses.
 */
function convertMedium({ id, image, mediaContentType, sources, preview }: ServiceMedium) {
  const src = image?.originalSrc;
  const previewSrc = preview?.image?.originalSrc;
  return {
    image: { id, originalSrc: src, url: src, thumbnail: src },
    mediaContentType,
    sources,
    previewImage: { thumbnail: previewSrc, originalSrc: previewSrc },
  };
}

/**
 * Takes the shop's domain from the settings at each call, so a later change of settings shows in
 * the next product converted.
 */
const webAddress = (handle: string): string =>
  `${configuredUrl('shopify', `https://${settingsBoostCommerce.settings?.shop}`)}/products/${handle}`;

/** A product as lists hold the shop's own, complete enough for its page. */
export function convertSingleProduct(product: ServiceProduct, names?: MetafieldNames): ListedProduct {
  const { handle, variants, images_info: images } = product;
  const description = product.body_html?.trim();
  // Metafields are spread in last, so one that is named like a field above, such as title, would
  // replace it. Variants with stocks of 3, undefined and 2 make a totalInventory of 5, and a
  // product without variants has 0 and is not for sale.
  const node = {
    open_product_by_id: settingsBoostCommerce.settings?.enable_pdp_product_by_id ?? false,
    mayBeOld: true,
    id: `gid://shopify/Product/${product.id}`,
    description,
    descriptionHtml: description,
    productType: product.product_type,
    title: product.title,
    vendor: product.vendor,
    handle,
    tags: product.original_tags,
    collections: { edges: edgesOf(product.collections, (collection) => collection) },
    onlineStoreUrl: handle ? webAddress(handle) : '',
    // The service does not say these two, and pages ask for them.
    availableForSale: variants?.some(({ available }) => available) ?? false,
    totalInventory: sumBy(variants, ({ inventory_quantity = 0 }) => inventory_quantity),
    priceRange: priceRange(product.price_min, product.price_max),
    compareAtPriceRange: priceRange(product.compare_at_price_min, product.compare_at_price_max),
    options: (product.options_with_values ?? []).map(({ name, values = [] }) =>
      productOption(
        name,
        values.map(({ title }) => title),
      ),
    ),
    variants: { edges: edgesOf(variants, (variant) => convertVariant(variant, images?.[0]?.src)) },
    images: { pageInfo: onlyPage, edges: edgesOf(images, convertImage) },
    media: { pageInfo: onlyPage, edges: edgesOf(product.media, convertMedium) },
    ...namedMetafields(product.metafields, names),
  };
  return { node };
}

export const convertProducts = (products: ServiceProduct[]): ListedProduct[] =>
  convertFound(products, convertSingleProduct);
