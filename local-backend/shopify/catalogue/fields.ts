/*
 * Computes the values of catalogue fields that need more than a plain read of a stored record.
 * Most functions in the table take the record, the field's arguments and the context, whose url
 * and shop supply addresses, collections and the opening time. Lists of records go through page,
 * and product lists are first narrowed by filters and then sorted. Amounts stay in paise until
 * money turns them into the form that is handed out. Nothing here changes a record, so fields can
 * be read in any order.
 */
import type {
  ImageTransformInput,
  ProductFilter,
  SelectedOptionInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import { gid, numberOf } from '../ids';
import { money, type Paise } from '../money';
import { type PageArgs, page } from '../paging';
import type { Context } from '../shop';
import { filtersOf, narrow } from './filters';
import { hasMetafields, metaobjectField } from './metafields';
import { mediaList } from './pictures';
import {
  type Collection,
  isForSale,
  type MediaImage,
  type Metaobject,
  type Picture,
  type Product,
  prices,
  type Variant,
  type Video,
} from './records';
import { sorted } from './sorting';

export interface ListArgs extends PageArgs {
  sortKey?: string | null;
}

/** A list of products with what it can be narrowed by. */
export function productPage(
  products: readonly Product[],
  filters: readonly ProductFilter[] | null | undefined,
  { sortKey, ...args }: ListArgs,
) {
  // Narrowing and sorting come before paging, so that a page is cut from the final list and not
  // from the raw one.
  return {
    ...page(sorted(narrow(products, filters), sortKey), args),
    // Both names give the same answer. They are functions, so the counting runs only when one of
    // them is called, and they get the whole list, because filtersOf has to count choices that the
    // current filters hide.
    filters: () => filtersOf(products, filters),
    productFilters: () => filtersOf(products, filters),
  };
}

/**
 * A closing paragraph tag becomes a space before the other tags go, or the last word of one
 * paragraph would stick to the first of the next: "<p>Soft wool.</p><p>Warm.</p>" gives "Soft
 * wool. Warm."
 */
export const plainText = (html: string) =>
  html
    .replace(/<\/p>/g, ' ')
    .replace(/<[^>]+>/g, '')
    .replace(/\s+/g, ' ')
    .trim();

/**
 * The ellipsis counts towards the length, hence the minus one: "Linen shirt" cut to 7 keeps "Linen
 * ", loses the trailing space and ends as "Linen…". Without a length, or when the text fits, it
 * comes back unchanged.
 */
export const cut = (text: string, length?: number | null) =>
  length != null && text.length > length ? `${text.slice(0, Math.max(0, length - 1)).trimEnd()}…` : text;

/**
 * Goes into every address that fileUrl builds, so a new number changes all of them at once.
 */
const version = 7;

/** A file's address, for a rendition no larger than asked for. */
export function fileUrl(
  file: string,
  url: string,
  { maxWidth, maxHeight, crop }: ImageTransformInput = {},
): string {
  const query = new URLSearchParams({ v: String(version) });
  // A width or height of null or zero is left out of the query.
  if (maxWidth) query.set('width', String(maxWidth));
  if (maxHeight) query.set('height', String(maxHeight));
  if (crop) query.set('crop', crop.toLowerCase());
  return `${url}/cdn/shop/files/${file}?${query}`;
}

/**
 * Every film gets the same single source with fixed dimensions; only the address depends on the
 * file.
 */
export const filmSources = (file: string, url: string) => [
  {
    url: `${url}/cdn/shop/videos/${file}`,
    mimeType: 'video/mp4',
    format: 'mp4',
    width: 512,
    height: 640,
  },
];

const original = ({ file }: Picture, _args: unknown, { url }: Context) => fileUrl(file, url);

/**
 * Math.min and Math.max of nothing are infinite, so an empty list gives a range from 0 to 0
 * instead.
 */
const range = (amounts: readonly Paise[]) => ({
  minVariantPrice: money(amounts.length ? Math.min(...amounts) : 0),
  maxVariantPrice: money(amounts.length ? Math.max(...amounts) : 0),
});

/**
 * Names and values must match exactly, including case. A partial choice fits every variant that
 * agrees with it, and an empty one fits any variant.
 */
const optionsMatch = ({ selectedOptions }: Variant, wanted: readonly SelectedOptionInput[]) =>
  wanted.every(({ name, value }) =>
    selectedOptions.some((option) => option.name === name && option.value === value),
  );

interface Chosen {
  selectedOptions?: SelectedOptionInput[] | null;
}

const price = (variant: Variant) => money(variant.price);
const compareAtPrice = (variant: Variant) =>
  variant.compareAtPrice === undefined ? null : money(variant.compareAtPrice);

export const catalogueTypes = {
  Image: {
    // A missing or null transform gives the same address as src; transformedSrc takes the sizes as
    // its own arguments instead.
    url: ({ file }: Picture, { transform }: { transform?: ImageTransformInput | null }, { url }: Context) =>
      fileUrl(file, url, transform ?? {}),
    transformedSrc: ({ file }: Picture, transform: ImageTransformInput, { url }: Context) =>
      fileUrl(file, url, transform),
    src: original,
    originalSrc: original,
  },
  MediaImage: {
    alt: ({ image }: MediaImage) => image.altText,
    mediaContentType: () => 'IMAGE',
    previewImage: ({ image }: MediaImage) => image,
  },
  Video: {
    mediaContentType: () => 'VIDEO',
    sources: ({ file }: Video, _args: unknown, { url }: Context) => filmSources(file, url),
  },
  Product: {
    ...hasMetafields,
    availableForSale: isForSale,
    isGiftCard: ({ productType }: Product) => productType === 'Gift Card',
    totalInventory: ({ variants }: Product) => variants.reduce((total, { stock }) => total + stock, 0),
    description: ({ descriptionHtml }: Product, { truncateAt }: { truncateAt?: number | null }) =>
      cut(plainText(descriptionHtml), truncateAt),
    onlineStoreUrl: ({ handle }: Product, _args: unknown, { url }: Context) => `${url}/products/${handle}`,
    // Records hold only the time of creation, which therefore serves for both fields.
    publishedAt: ({ createdAt }: Product) => createdAt,
    updatedAt: ({ createdAt }: Product) => createdAt,
    featuredImage: ({ images }: Product) => images[0] ?? null,
    images: ({ images }: Product, args: PageArgs) => page(images, args),
    media: (product: Product, args: PageArgs) => page(mediaList(product), args),
    // The null of an absent argument becomes undefined, because slice would read null as 0 and
    // return no options.
    options: ({ options }: Product, { first }: { first?: number | null }) =>
      options.slice(0, first ?? undefined),
    priceRange: (product: Product) => range(prices(product)),
    // Variants without an earlier price are left out, so they don't pull the minimum down; if no
    // variant has one, both ends are 0.
    compareAtPriceRange: ({ variants }: Product) =>
      range(variants.flatMap((variant) => variant.compareAtPrice ?? [])),
    variants: ({ variants }: Product, args: PageArgs) => page(variants, args),
    variantsCount: ({ variants }: Product) => ({ count: variants.length, precision: 'EXACT' }),
    // With no options given, the empty choice matches and the first variant is returned; null
    // means that nothing fits.
    variantBySelectedOptions: ({ variants }: Product, { selectedOptions }: Chosen) =>
      variants.find((variant) => optionsMatch(variant, selectedOptions ?? [])) ?? null,
    // Tries the exact choice first, even if it is sold out, then the first variant with stock,
    // then simply the first. An empty choice must skip the first step, since it would match any
    // variant whatever its stock.
    selectedOrFirstAvailableVariant: ({ variants }: Product, { selectedOptions }: Chosen) =>
      (selectedOptions?.length && variants.find((variant) => optionsMatch(variant, selectedOptions))) ||
      variants.find(({ stock }) => stock > 0) ||
      variants[0],
    // Membership is tested by object identity, so collections have to hold the same product
    // objects as the shop, not copies.
    collections: (product: Product, args: PageArgs, { shop }: Context) =>
      page(
        shop.collections.filter(({ products }) => products.includes(product)),
        args,
      ),
    seo: ({ title, descriptionHtml }: Product) => ({
      title,
      description: cut(plainText(descriptionHtml), 160),
    }),
  },
  ProductOption: {
    // Option values are stored as bare names, so an id is derived from the option's id and the
    // name; the same name under another option is hashed from a different text.
    optionValues: ({ id, values }: Product['options'][number]) =>
      values.map((name) => ({ id: gid('ProductOptionValue', numberOf(`${id} ${name}`)), name })),
  },
  ProductVariant: {
    availableForSale: ({ stock }: Variant) => stock > 0,
    currentlyNotInStock: ({ stock }: Variant) => stock <= 0,
    quantityAvailable: ({ stock }: Variant) => stock,
    price,
    priceV2: price,
    compareAtPrice,
    compareAtPriceV2: compareAtPrice,
    taxable: () => true,
    quantityRule: () => ({ minimum: 1, increment: 1 }),
  },
  Collection: {
    ...hasMetafields,
    description: ({ description }: Collection, { truncateAt }: { truncateAt?: number | null }) =>
      cut(description, truncateAt),
    descriptionHtml: ({ description }: Collection) => `<p>${description}</p>`,
    onlineStoreUrl: ({ handle }: Collection, _args: unknown, { url }: Context) =>
      `${url}/collections/${handle}`,
    updatedAt: (_collection: Collection, _args: unknown, { shop }: Context) => shop.openedAt,
    // The filters are split off here; the sort key and paging arguments travel on together to
    // productPage.
    products: (
      { products }: Collection,
      { filters, ...args }: ListArgs & { filters?: ProductFilter[] | null },
    ) => productPage(products, filters, args),
    seo: ({ title, description }: Collection) => ({ title, description }),
  },
  Metaobject: {
    updatedAt: (_metaobject: Metaobject, _args: unknown, { shop }: Context) => shop.openedAt,
    // Gives null for a key that the metaobject doesn't have, whereas fields lists just the keys
    // that are present.
    field: ({ values }: Metaobject, { key }: { key: string }, context: Context) =>
      metaobjectField(values, key, context),
    fields: ({ values }: Metaobject, _args: unknown, context: Context) =>
      Object.keys(values).map((key) => metaobjectField(values, key, context)),
  },
};
