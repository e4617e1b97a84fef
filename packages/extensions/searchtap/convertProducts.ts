/*
 * Turns what the search service has found into entries of the shop's product lists, in one of two
 * ways. Either each record is mapped field by field, or only its id is used and the shop is asked
 * for its own record. convertProducts picks the way for a whole page at once, from the caller's
 * wish and the settings, which are read anew on each call.
 */
import type { ListedProduct, ProductListData } from '@plovista/shopify/data/catalogue/productList';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';
import { imageResize } from '@plovista/shopify/hooks/images/imageResize';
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
import { settingsSearchTap } from './settings';

interface FoundVariant {
  admin_graphql_api_id: string;
  title?: string;
  price?: Amount;
  compare_at_price?: Amount;
  inventory_quantity?: number;
  sku?: string;
  image?: string;
  /** Its value of the product's first option, and so on. */
  [option: `option${number}`]: string | undefined;
}

/** A product as the service keeps it. */
export interface FoundProduct {
  id: number | string;
  body_html?: Maybe<string>;
  product_type?: string;
  title?: string;
  vendor?: string;
  handle?: string;
  tags?: string[];
  reviews_average?: number;
  reviews_count?: number;
  isActive?: boolean;
  price?: Amount;
  discounted_price?: Amount;
  compare_at_price?: Amount;
  options?: { name: string; values: string[] }[];
  variants?: FoundVariant[];
  images?: { src: string; alt?: Maybe<string>; height?: number; width?: number }[];
  metafields?: ServiceMetafield[];
  /**
   * Lets chosenMetafields read a field whose name is known only from the settings.
   */
  [field: string]: unknown;
}

/**
 * Pairs names and values by position, counting from 1 at the variant: the option at index 0 takes
 * its value from option1. With a first option named size and option1 'M' this gives size: 'M', and
 * a missing value becomes an empty text.
 */
function getSelectedOptions(variant: FoundVariant, { options }: FoundProduct) {
  if (!options) {
    console.log('Error in getSelectedOptions');
    return undefined;
  }
  return options.map(({ name }, index) => ({ name, value: variant[`option${index + 1}`] ?? '' }));
}

/**
 * A variant without a known quantity counts as sold out, since Number(undefined) is NaN and NaN >
 * 0 is false. Without an earlier price the current one is compared with itself, so a price of 900
 * alone gives 900 twice.
 */
const convertVariant = (variant: FoundVariant, product: FoundProduct) => ({
  id: variant.admin_graphql_api_id,
  title: variant.title,
  sku: variant.sku,
  availableForSale: Number(variant.inventory_quantity) > 0,
  quantityAvailable: variant.inventory_quantity,
  price: price(variant.price),
  compareAtPrice: price(variant.compare_at_price || variant.price),
  selectedOptions: getSelectedOptions(variant, product),
  image: { src: variant.image },
});

const productId = (id: number | string) => `gid://shopify/Product/${id}`;

/** The fields that the shop wants as metafields. */
const chosenMetafields = (product: FoundProduct) =>
  Object.fromEntries(
    (settingsSearchTap.settings?.metafields ?? []).flatMap(({ searchtapkey, shopifykey }) => {
      // An empty text, 0 or false gives no metafield at all, just like a missing field.
      const value = product[searchtapkey];
      return value ? [[shopifykey, { value }]] : [];
    }),
  );

/** A found product as lists hold the shop's own. Its page loads the product itself. */
export function convertSingleProduct(product: FoundProduct, names?: MetafieldNames): ListedProduct {
  const { discounted_price, compare_at_price, reviews_average, reviews_count } = product;
  // Spreading 0 or undefined adds nothing, so a product without reviews lacks those keys. With a
  // price of 900 and a discounted price of 700, the range is 700 and is compared with 900. The
  // metafields come last and win over a field of the same name.
  const node = {
    id: productId(product.id),
    open_product_by_id: true,
    mayBeOld: true,
    description: product.body_html?.trim(),
    productType: product.product_type,
    title: product.title,
    vendor: product.vendor,
    handle: product.handle,
    tags: product.tags,
    ...(reviews_average && { reviews_average_rating: String(reviews_average) }),
    ...(reviews_count && { reviews_count: String(reviews_count) }),
    availableForSale: product.isActive,
    priceRange: priceRange(discounted_price || product.price),
    compareAtPriceRange: priceRange(compare_at_price || product.price || discounted_price),
    options: product.options?.map(({ name, values }) => productOption(name, values)),
    variants: {
      edges: (product.variants ?? []).map((variant) => ({ node: convertVariant(variant, product) })),
    },
    images: {
      pageInfo: onlyPage,
      edges: (product.images ?? []).map(({ src, alt, height = 500, width = 500 }) => ({
        node: { src, url: imageResize(src, { width: 500, height: 500 }), altText: alt, height, width },
      })),
    },
    ...chosenMetafields(product),
    ...namedMetafields(product.metafields, names),
  };
  return { node };
}

/** The shop's own records of what was found. What it sells no more is left out. */
async function loadFromShop(results: FoundProduct[]): Promise<ListedProduct[]> {
  const ids = results.map(({ id }) => productId(id));
  // A rejected request is not caught here but in answerProducts, which then hands on what it
  // received.
  return payloadOf(await askShop<ProductListData>('products', { ids })).products.edges;
}

/** Found products as the entries of a list. */
export async function convertProducts(
  results: FoundProduct[],
  requireFullProductData = false,
): Promise<ListedProduct[]> {
  // Only a real true in the settings counts, not a text that says so.
  const isFull = requireFullProductData || settingsSearchTap.settings?.is_data_from_shopify === true;
  // When nothing was found the shop is not asked with an empty list of ids.
  return isFull && results.length > 0 ? loadFromShop(results) : convertFound(results, convertSingleProduct);
}
